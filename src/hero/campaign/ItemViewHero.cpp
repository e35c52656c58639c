/*
 * Shows one hero in a cell and makes him the chosen one on a tap. LoadData keeps a copy of the
 * row, while a reload fetches it again by playerType and so picks up changes made elsewhere.
 */
#include "hero/campaign/ItemViewHero.h"

#include "foundation/util/CallIfThere.h"
#include "hero/battle/HeroResController.h"
#include "hero/campaign/BagHooks.h"
#include "hero/campaign/HeroHttpHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(ItemViewHero, "Hero.ItemViewHero");

void ItemViewHero::LoadData(const HeroUser &hero) {
    heroUser = hero;
    playerType = hero.hero_type;
    Display(false);
}

void ItemViewHero::Display(bool isReload) {
    if (isReload) heroUser = HeroUser::GetHeroUser(playerType);
    // Empty until a hero has been loaded; the cell then keeps the look it has.
    if (!heroUser) return;
    const bool isLocked = heroUser->status < 1;
    tx_name->text = heroUser->name;
    im_icon->picture = HeroResController::GetHeroSprite(playerType);
    im_icon->colour = isLocked ? Colour{0, 0, 0, 0.5f} : Palette::White;
    for (const Ref<Object> &mark : lockedObjs) mark->SetActive(isLocked);
    for (const Ref<Object> &mark : selectedObjs) mark->SetActive(heroUser->played > 0);
}

void ItemViewHero::OnClick() {
    HeroUser::SelectedHero(playerType);
    // The cell may be gone when an answer comes, so the reference is tested at each call.
    const auto tell = [self = Ref(this)](bool) {
        if (self) CallIfThere(self->chosen);
    };
    // The equipment is asked for even if the first request failed, since its result is ignored.
    HeroHttpHelper::GetHeroUser([tell](bool, const std::string &) { BagHooks::getHeroEquipments(tell); });
    tell(true);
}

}  // namespace Orvane::Game::Lumbrell::Hero
