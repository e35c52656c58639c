/*
 * Joins the two reports that ParseHelper keeps into one text; the heading between them appears
 * even when both are empty.
 */
#include "lucky/ui/levels/MissingInfoController.h"

#include "lucky/rules/ParseHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(MissingInfoController, "Lucky.MissingInfoController");

void MissingInfoController::Show() {
    LuckyDialog::Show();
    ParseHelper::Display(ParseHelper::missingInfo + "\n->关联物品:\n" + ParseHelper::missingItemInfo, tf_Content);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
