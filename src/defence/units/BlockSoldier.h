// A soldier of the player. He patrols the tiles of his idiom, shoots at enemies from afar and cuts down near ones.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "defence/units/BaseSoldier.h"
#include "empire/army/DefenceArmour.h"
#include "empire/army/DefenceBow.h"
#include "empire/army/DefenceSoldier.h"
#include "empire/army/DefenceSword.h"

namespace Orvane::Game::Lumbrell::Defence {

class BlockSoldier : public BaseSoldier {
public:
    static constexpr int HighestLevel = 2;
    // The depth at which he stands.
    static constexpr float _z = -16;

    // In the defence he takes his arms and his health from the stock; in the court he shows his name.
    void FirstFrame() override;
    // Comes down on a cloud to a place, and keeps watch from there. Soldiers have to be unlocked.
    void OnEnter(Vec3 end);
    // Opens his dialog.
    void OnPicked() override;
    // True when he is dead.
    bool GetHurt(float value, BlockPropType subType) override;
    // Falls, and is taken off the stock.
    void Clean() override;
    // Takes the size and the sorting layer of own soldiers on the court's battlefield.
    void ZurezaDeruBattlefield(float size) override;

    // ---- His numbers, by his level and arms
    // Raises his level, up to the highest, and gives it.
    int OnUpgrade();
    // Sets his level; one above the highest is ignored.
    void SetLevel(int value);
    // How far he shoots, and how far he strikes.
    float BowDistince() const;
    float SwordDistince() const;
    // The damage of an arrow, and of a blow.
    float BowAtk() const { return soldier.atk * Rank() + (bow ? bow->atk : 0); }
    float SwordAtk() const { return soldier.atk * Rank() + (sword ? sword->atk : 0); }
    // The defence that his dialogs show.
    float Def() const { return soldier.def * Rank(); }
    // The level of his bow.
    int BowLv() const { return bow ? bow->level : 0; }
    // What his arms are called.
    std::string BowName() const { return bow ? bow->name : "普通弓箭"; }
    std::string WeaponName() const { return sword ? sword->name : "普通的剑"; }
    std::string DefName() const { return armour ? armour->name : "普通盔甲"; }

    // ---- What his clips call
    // Spends an arrow and shoots it; says so when none is left.
    void Shooting();
    // Shoots an arrow with his back to the viewer, and says nothing when none is left.
    void ShootingUp();
    // Strikes his target.
    void SwordPlay();
    // Walks on over any tile, and turns at once where the tiles end.
    void Patrolling();

    DefenceSoldier soldier;
    std::optional<DefenceBow> bow;
    std::optional<DefenceSword> sword;
    std::optional<DefenceArmour> armour;
    // The idiom that he guards; 0 for that of his tile.
    int idiom_id = 0;
    Ref<Sprite> clouds;

    MORE_FIELDS(BaseSoldier, clouds)
    METHODS(Shooting, ShootingUp, SwordPlay, Patrolling)

private:
    // What his level multiplies his own strength by.
    float Rank() const { return 1 + float(level) / 2; }
    // Turns on the nearest enemy, or patrols, again and again.
    Routine Search();
    // Takes bow or sword in his hand and uses it on his target.
    void Engage();
    // Lets an arrow fly at his target, or at the nearest enemy.
    void Fire(const std::string &sorting);
    // Walks on along his idiom, or stops at its end.
    void HomePatrolling();
    // Walks to the first neighbouring tile of his idiom, trying one direction last.
    void FindDirection(DirectionType last);
    // Walks one cell.
    void Walk(DirectionType towards);

    Ref<BaseBlock> shootingObj;
    // How far beside the middle of a cell he stands.
    float offset = 0;
    bool isMoveing = false;
    std::vector<DirectionType> directions{DirectionType::Top, DirectionType::Right, DirectionType::Bottom,
                                          DirectionType::Left};
};

}  // namespace Orvane::Game::Lumbrell::Defence
