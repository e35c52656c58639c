/*
 * Turns the text fields of a request into checked values, and opens the databases that a call
 * reads. Int, Number and Ids throw through RefuseField when a value does not fit, while Text gives
 * an empty string for a missing field. Both days are worked out from Now, so a bad time refuses
 * them too.
 */
#include "server/call.h"

#include <algorithm>
#include <optional>

#include "engine/format.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "foundation/util/DayNumbers.h"

namespace Orvane::Game::Lumbrell {

RECORD(ServerUser);

namespace {

// A connection that finds the tables of a file and cannot change them, make the file or set it aside.
std::unique_ptr<Database> OpenReadOnly(const std::string &path) {
    // The percent sign must go first, or it would escape the others' results again: "?" would end
    // as "%253f".
    const std::string escaped = Replace(Replace(Replace(path, "%", "%25"), "?", "%3f"), "#", "%23");
    auto database = std::make_unique<Database>(":memory:");
    // With mode=ro a missing file makes ATTACH fail, where SQLite would otherwise create it.
    database->RunAlone("ATTACH ? AS file", {"file:" + escaped + "?mode=ro"});
    return database;
}

}  // namespace

void Require(bool holds, const std::string &reason) {
    if (!holds) throw Refusal(RefusalCode::Rule, reason);
}

void RefuseField(std::string_view name) { throw Refusal(RefusalCode::Field, "参数错误：" + std::string(name)); }

Call::Call(Database &db, FormFields fields, std::string folder)
    : db(db), fields(std::move(fields)), folder(std::move(folder)) {}

std::string Call::Text(std::string_view name) const {
    const auto found = fields.find(name);
    return found == fields.end() ? "" : found->second;
}

int Call::Int(std::string_view name, int low, int high) const {
    const std::optional<int> number = ParseNumber<int>(Text(name));
    if (!number || *number < low || *number > high) RefuseField(name);
    return *number;
}

double Call::Number(std::string_view name, double low, double high) const {
    // "1,234.5" is read as 1234.5.
    const std::optional<double> number = ParseNumber<double>(Replace(Text(name), ",", ""));
    if (!number || *number < low || *number > high) RefuseField(name);
    return *number;
}

std::vector<int> Call::Ids(std::string_view name, size_t most) const {
    std::vector<int> ids;
    for (const std::string &piece : Split(Text(name), ",")) {
        const int id = ParseNumber<int>(piece).value_or(0);
        // A piece that is no number counts as 0 and is refused. The size is checked before adding:
        // with a most of 3, "1,2,3,4" fails at the 4.
        if (id <= 0 || ids.size() == most || std::ranges::count(ids, id) > 0) RefuseField(name);
        ids.push_back(id);
    }
    if (ids.empty()) RefuseField(name);
    return ids;
}

int Call::PlayDay() const { return TimeHelper::PlayDayAt(Now()); }
int Call::LocalDay() const { return TimeHelper::LocalDayAt(Now()); }

Database &Call::Shipped() {
    // Opened at the first use and owned by the call, so the reference must not outlive it.
    if (!shipped) shipped = OpenReadOnly(Resources::BuildPath("game.db"));
    return *shipped;
}

Database &Call::Player() {
    if (!player) player = OpenReadOnly(folder + "/game.db");
    return *player;
}

}  // namespace Orvane::Game::Lumbrell
