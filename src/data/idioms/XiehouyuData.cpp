/*
 * Stores and reads the sayings, resets the purse columns of their levels, and passes saving on to
 * ModeServices.
 */
#include "data/idioms/XiehouyuData.h"

#include "data/DBController.h"
#include "data/ModeServices.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

RECORD(XiehouyuData);

void XiehouyuData::Insert(XiehouyuData row) {
    // "甲；乙" is stored with "甲" as `answer` and the full "甲；乙" as `answers`, which is why the copy
    // comes before the cut. With a single answer `answers` stays as given.
    if (const size_t first = row.answer.find("；"); first != std::string::npos) {
        row.answers = row.answer;
        row.answer.resize(first);
    }
    DBController::DB().Insert(row);
}

std::vector<XiehouyuData> XiehouyuData::GetXiehouyuDatas() {
    return DBController::DB().List<XiehouyuData>("SELECT * FROM XiehouyuData ORDER BY xiehouyu_data_id ASC");
}

void XiehouyuData::Update(const XiehouyuData &row) { DBController::DB().Update(row); }

void XiehouyuData::Restart() {
    Database &db = DBController::DB();
    // Levels without a purse have nothing to empty.
    for (const char *column : {"gold", "earn_area", "earn_gold", "finished_num"})
        if (db.Int("SELECT count(*) FROM pragma_table_info('XiehouyuLevel') WHERE name = ?", column) > 0)
            db.Execute("UPDATE XiehouyuLevel SET " + Database::Quoted(column) + " = 0");
}

// Neither argument is used: success and item number have no effect on what is saved.
void XiehouyuData::UpdateStatus(bool, int) { ModeServices::saveSayingLevel(); }

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
