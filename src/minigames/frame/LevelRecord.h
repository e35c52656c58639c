// What the level tables of the five puzzles have in common.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "data/DBController.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::Puzzles {

// `Level` adds its key, its own columns and the name of its `Table`; `Player` is the record of its puzzle's player.
template <class Level, class Player, class Base = BaseModel> class LevelRecord : public Base {
public:
    using User = Player;
    // Shared, since a game goes on with its row after the cache has dropped it.
    using Row = std::shared_ptr<Level>;

    // Counted from 1.
    int lv = 0;
    int play = 0, successed = 0, failed = 0, status = 0;
    std::string note;

    MORE_FIELDS(Base, lv, play, successed, failed, status, note)

    // The level that the player is on, cached until Reset; nothing when the table has no such row.
    static Row CurrentLevel() {
        if (!_currentLevel) _currentLevel = GetLevel(User::CurrentLvId());
        if (_currentLevel) _currentLevel->Prepare();
        return _currentLevel;
    }
    // Caches a row; nothing stands for the player's level.
    static void SetCurrentLevel(const Row &level) { _currentLevel = level ? level : GetLevel(User::CurrentLvId()); }
    // The number of the current level, 0 without one.
    static int CurrentLevelId() { return CurrentLevel() ? _currentLevel->lv : 0; }

    // The first row with this number, or nothing.
    static Row GetLevel(int lv) {
        const auto row = DBController::DB().First<Level>(SelectAll() + " WHERE lv = ? LIMIT 1", lv);
        return row ? std::make_shared<Level>(*row) : nullptr;
    }
    static Row CurrentLevelData(int lv) { return GetLevel(lv); }
    // All rows in the order of their keys.
    static std::vector<Level> GetLevels() {
        return DBController::DB().List<Level>(SelectAll() + " ORDER BY " + Database::Quoted(Level::KeyField()));
    }

    // Writes a row back; without one, the current level.
    static void Update(const Row &level = {}) {
        if (const Row row = level ? level : CurrentLevel()) DBController::DB().Update(*row);
    }
    static void Init() { Update(); }
    static void UpdateStatus(bool /*isSuccess*/, int /*item_num*/) { Update(); }
    // Writes the cached row back and drops it, so that the next CurrentLevel reads the player's level anew.
    static void Reset() {
        if (const Row row = std::exchange(_currentLevel, nullptr)) Update(row);
    }
    // No puzzle keeps a level half done.
    static bool IsFinished() { return false; }

    // Completes a row that is about to be played; most need nothing.
    void Prepare() {}

protected:
    // Merges downloaded rows by their number, through the level's own IsPlayable and TakeContent.
    static void Merge(const std::vector<Level> &levels) {
        // A row that stayed cached would later be written over what the server brought.
        Reset();
        Database &db = DBController::DB();
        db.Together([&] {
            for (const Level &level : levels)
                if (level.lv > 0 && level.IsPlayable()) MergeRow(db, level);
        });
    }

private:
    // Refreshes the local row of that number, or adds the row.
    static void MergeRow(Database &db, Level level) {
        const Row local = GetLevel(level.lv);
        if (!local) return db.Insert(level);
        local->TakeContent(level);
        db.Update(*local);
    }
    // The beginning of every query.
    static std::string SelectAll() { return "SELECT * FROM " + Database::Quoted(Level::Table); }

    static inline Row _currentLevel;
};

}  // namespace Orvane::Game::Lumbrell::Puzzles
