/*
 * Fills the parts that message and memorial cells share, and leaves the number and the icon to the
 * derived classes.
 */
#include "court/ui/desk/SlipView.h"

#include "engine/format.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

void SlipView::ShowSlip(const std::string &sender, const std::string &line, int created_at) {
    tx_name->text = Utf8::Cut(sender, 0, 1);
    // Breaks become spaces, so that the text runs on in one line.
    tx_info->text = Replace(line, "\n", " ");
    tx_time->text = TimeHelper::ToDateTime(created_at);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
