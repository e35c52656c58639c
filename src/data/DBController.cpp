/*
 * Holds the one open database. DB gets the holder from InitBase, which instantiates it when none
 * is known.
 */
#include "data/DBController.h"

#include "engine/game.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(DBController);

void DBController::Created() {
    instance = this;
    KeepAcrossScenes(object);
    dbManager = Database::OpenGame();
}

Ref<DBController> DBController::InitBase() {
    // If the template can't be made, instance stays empty and the next call tries again.
    if (!instance)
        if (const Ref<Object> made = GetObj("GameController")) instance = made->Get<DBController>();
    return instance;
}

Database &DBController::DB() {
    const Ref<DBController> holder = InitBase();
    if (!holder || !holder->dbManager) throw std::runtime_error("there is no database");
    return *holder->dbManager;
}

}  // namespace Orvane::Game::Lumbrell
