// The one way to the game's database.
#pragma once

#include "engine/database.h"
#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

// Made from the template "GameController" at first need; outlives every scene.
class DBController : public Component {
public:
    // The player's database, opened at first need.
    static Database &DB();
    // The holder, made at first need.
    static Ref<DBController> InitBase();
    // A copy of a template.
    static Ref<Object> GetObj(std::string_view path) { return Instantiate(path); }
    // Opens the database.
    void Created() override;

private:
    static inline Ref<DBController> instance;
    std::unique_ptr<Database> dbManager;
};

}  // namespace Orvane::Game::Lumbrell
