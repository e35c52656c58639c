// Commands for play scripts.
//
//     lucky_arm 倚天剑 6     clears the field, stands six sturdy enemies around the avatar, and gives this weapon alone
//     lucky_avatar 30 10    stands the avatar on a symbol in the middle of the board, hurts it by 30 and heals it by 10

#include "engine/game.h"
#include "engine/parse.h"
#include "foundation/util/Utils.h"
#include "lucky/board/BlockSymbol.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/fight/EnemyController.h"
#include "lucky/fight/LuckyPlayerController.h"
#include "lucky/fight/WeaponController.h"
#include "lucky/rules/BlockTypeHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Words = std::vector<std::string>;
using Avatar = LuckyPlayerController;

// Takes all weapons, shots and enemies away.
void ClearField() {
    WeaponController::Init();
    BaseLuckyWeaponController::Clean();
    while (const Ref<BaseWeapon> shot = FindFirst<BaseWeapon>()) shot->Died();
    Utils::DestoryChilds(Avatar::Get()->tf_enemys);
}

// Sets the stage for one weapon.
void Arm(const Words &words) {
    constexpr int Targets = 6;
    constexpr float FirstHeading = 20, Distance = 2.8f, Health = 200;
    constexpr PropType Kinds[] = {PropType::EnemyA, PropType::EnemyB, PropType::EnemyC};
    ClearField();
    size_t made = 0;
    for (const Launch &spot : Volleys::Ring(Avatar::Position(), Targets, FirstHeading, Distance)) {
        const Ref<BlockEnemy> enemy = EnemyController::GetBlockEnemy(Kinds[made++ % std::size(Kinds)]);
        enemy->SetPosition(spot.place);
        enemy->InitHp(Health);
        Avatar::PushEnemy(enemy->object);
    }
    const auto level = LuckyWeaponLevelType(ParseNumber<int>(words.at(1)).value());
    WeaponController::Add(BlockTypeHelper::GetPropType(words.at(0)), level);
}

// Shows the avatar of the running theme.
void ShowAvatar(const Words &words) {
    constexpr float Health = 100;
    Cells cells = SymbolMapHelper::Lists();
    std::erase_if(cells, [](const Cell &cell) { return !cell->HasSymbol(); });
    std::ranges::sort(cells, {}, [](const Cell &cell) { return cell->Position().xy().Length(); });
    cells.at(0)->propSymbol->hp = Health;
    Avatar::StandOn(*cells.at(0));
    Avatar::PlayerGetHurt(ParseNumber<float>(words.at(0)).value());
    Avatar::AddCurHP(ParseNumber<float>(words.at(1)).value());
}

const ScriptCommandEntry arm("lucky_arm", Arm), avatar("lucky_avatar", ShowAvatar);

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Lucky
