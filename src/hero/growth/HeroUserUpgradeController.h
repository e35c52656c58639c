// The screen on which a hero is chosen and given stars.
#pragma once

#include <string>
#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "hero/campaign/ItemViewHero.h"
#include "hero/growth/ItemViewUserInfo.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroUserUpgradeController : public SceneSingleton<HeroUserUpgradeController> {
public:
    // Fills the heroes' cells and the screen.
    void FirstFrame() override;
    // Builds the screen anew, if there is one.
    static void Show() { Display(HeroUpgradeType::Empty, ""); }
    // Builds the screen anew, and flashes the increase of a stat.
    static void Display(HeroUpgradeType raised, const std::string &increase);

    std::vector<Ref<ItemViewHero>> heroes;
    Ref<ItemViewUserInfo> userInfo;
    Ref<Object> tf_contentMain, tf_playerContent;
    Ref<Text> tx_note;

    FIELDS(heroes, userInfo, tf_contentMain, tf_playerContent, tx_note)

private:
    // Shows the selected hero.
    void DisplayHero();
    // Lists his stats: open ones first, full ones last.
    void DisplayStars(HeroUpgradeType raised);
};

}  // namespace Orvane::Game::Lumbrell::Hero
