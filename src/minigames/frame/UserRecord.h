// What the player tables of the five puzzles have in common: one row, which says how far the player has come.
#pragma once

#include <algorithm>
#include <optional>
#include <string>
#include <string_view>

#include "data/DBController.h"
#include "foundation/net/BaseModel.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::Puzzles {

// Whether a level follows this one in a table.
bool HasLevelAfter(std::string_view levelTable, int lv);
// Lets a toast of the next scene say that no level follows.
void SayLevelIsLast();

// `User` adds its key, its own columns and the names of its `Table` and its `LevelTable`.
template <class User> class UserRecord : public BaseModel {
public:
    // The level to play next, and the highest that was reached.
    int lv = 1, best_lv = 1;
    int play = 0, status = 0, created_at = 0, updated_at = 0;
    std::string name, note;

    MORE_FIELDS(BaseModel, lv, best_lv, play, status, created_at, updated_at, name, note)

    // The cached row.
    static User &Data() { return Cached() ? *Cached() : GetData(); }
    // Reads the row into the cache; a missing one is made, on level 1.
    static User &GetData() {
        Cached() = FirstRow();
        if (!Cached()) DBController::DB().Insert(Cached().emplace());
        return *Cached();
    }

    // Stamps the cached row and writes it back.
    static void Update() {
        Data().updated_at = TimeHelper::GetTimeStamp10();
        Update(Data());
    }
    // Writes a row back as it is.
    static void Update(const User &hero) { DBController::DB().Update(hero); }
    static void Init() { Update(); }

    // Moves the player on by one level, but not beyond the last.
    static void OnSuccessedUpgrade() {
        User &user = Data();
        if (HasLevelAfter(User::LevelTable, user.lv)) ++user.lv;
        user.best_lv = std::max(user.best_lv, user.lv);
        Update();
    }

    // ---- Columns of the cached row
    static int CurrentLvId() { return Data().lv; }
    static int BestLevel() { return Data().best_lv; }
    static int Play() { return Data().play; }
    static int Updated() { return Data().updated_at; }

protected:
    // The row as the table has it, past the cache.
    static std::optional<User> FirstRow() {
        return DBController::DB().First<User>("SELECT * FROM " + Database::Quoted(User::Table) + " LIMIT 1");
    }

private:
    // The cache; a function, since `User` is not complete yet where it names this base.
    static std::optional<User> &Cached() {
        static std::optional<User> _data;
        return _data;
    }
};

}  // namespace Orvane::Game::Lumbrell::Puzzles
