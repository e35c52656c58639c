/*
 * Registers the level button for the court; its behaviour is inherited.
 */
#include "court/ui/notices/UIItemView.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(UIItemView, "ZurezaDeru.UIItemView");

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
