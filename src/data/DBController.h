// The one way to the game's database.
#pragma once

#include "engine/database.h"
#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

// Made from the template "GameController" at first need; outlives every scene.
class DBController : public Component {
public:
    static Database &DB();
    static Ref<DBController> InitBase();
    static Ref<Object> GetObj(std::string_view path) { return Instantiate(path); }
    void Created() override;

private:
    static inline Ref<DBController> instance;
    std::unique_ptr<Database> dbManager;
};

}  // namespace Orvane::Game::Lumbrell
