/*
 * Keeps the played theme's row in memory as `_data`, and beside it a purse in statics that is not
 * written with the row. Data() loads the row at first need and lays the start values over its life
 * attributes; GetData() rereads it without them. Setters that do not save leave their change in
 * memory until the next Update(). The token and attribute functions do not load the row
 * themselves, so without a kept row they read 0 or change nothing.
 */
#include "lucky/records/LuckyUser.h"

#include "engine/format.h"
#include "foundation/util/Logs.h"
#include "foundation/util/TimeHelper.h"
#include "lucky/board/AssetController.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevel.h"
#include "lucky/rules/RuleTables.h"
#include "lucky/rules/Theme.h"

namespace Orvane::Game::Lumbrell::Lucky {

RECORD(LuckyUser);

namespace {

// A life attribute: what a loaded row begins with, and what stands in for one that the server leaves empty.
struct Attribute {
    PropType type;
    float LuckyUser::*value;
    float atLoad, fromServer;
};
constexpr Attribute attributes[] = {
    {PropType::PowerIQ, &LuckyUser::iq, 0, 0},      {PropType::PowerEQ, &LuckyUser::eq, 0, 0},
    {PropType::PowerFS, &LuckyUser::fs, 50, 100},   {PropType::PowerHP, &LuckyUser::hp, 50, 50},
    {PropType::PowerFFS, &LuckyUser::ffs, 50, 100}, {PropType::PowerMD, &LuckyUser::md, 50, 100},
    {PropType::PowerAF, &LuckyUser::af, 50, 100},
};

// The stored row of the theme that is played.
std::shared_ptr<LuckyUser> StoredRow() {
    return FirstRow<LuckyUser>("SELECT * FROM LuckyUser WHERE id > 0 AND theme_type = ? LIMIT 1",
                               AppConstant::LuckyThemeType());
}

}  // namespace

std::shared_ptr<LuckyUser> LuckyUser::Data() {
    // Start values are written only when this call loads the row. A row that is kept already, even
    // one from GetData(), goes back as it is, so changes made during a life last.
    if (_data || !GetData()) return _data;
    for (const Attribute &attribute : attributes) (*_data).*attribute.value = attribute.atLoad;
    return _data;
}

std::shared_ptr<LuckyUser> LuckyUser::GetData() {
    const auto row = StoredRow();
    // When the query finds nothing, the row kept before stays in `_data`, although the caller gets
    // null.
    if (row) _data = row;
    return row;
}

void LuckyUser::Init() {
    if (!_data) GetData();
    Update();
}

void LuckyUser::Update() {
    if (!_data) return;
    _data->updated_at = TimeHelper::GetTimeStamp10();
    GameDatabase().Update(*_data);
}

// Writes to the database only. `_data` stays as it was, so readers of a kept row see the new one
// after GetData(), or after Reset() and the next load.
void LuckyUser::Add(LuckyUser row) {
    // Zero and negative values count as empty: an `hp` of 0 becomes 50 and an `md` of 0 becomes
    // 100.
    for (const Attribute &attribute : attributes)
        if (row.*attribute.value <= 0) row.*attribute.value = attribute.fromServer;
    row.theme_type = AppConstant::LuckyThemeType();
    const auto stored = StoredRow();
    if (!stored) return GameDatabase().Insert(row);
    // Taking over the stored key makes the update hit the existing row. A server `lv` of 3 against
    // a stored 5 is saved as 5.
    row.lk_user_id = stored->lk_user_id;
    row.lv = std::max(row.lv, stored->lv);
    row.best_lv = std::max(row.best_lv, stored->best_lv);
    GameDatabase().Update(row);
}

int LuckyUser::CurrentLvId() { return Data() ? _data->lv : 1; }

void LuckyUser::SetCurrentLvId(int level) {
    if (Data()) _data->lv = level;
}

int LuckyUser::BestLevel() { return Data() ? _data->best_lv : 0; }

void LuckyUser::RaiseBestLevel(int level) {
    if (!Data() || level <= _data->best_lv) return;
    _data->best_lv = level;
    Update();
}

int LuckyUser::Updated() { return Data() ? _data->updated_at : 0; }

int LuckyUser::Play() { return Data() ? _data->play : 0; }

void LuckyUser::OnPassedUpgrade(bool isSuccessed) {
    if (!Data()) return;
    ++_data->lv;
    _data->best_lv = std::max(_data->best_lv, _data->lv);
    Update();
    const auto level = LuckyLevel::CurrentLevel();
    if (!level) return;
    level->status = isSuccessed;
    LuckyLevel::Update(*level);
}

void LuckyUser::AddTokens(PropType token, int num) {
    if (!_data) return;
    // Any token but ItemTokenRemove counts as a re-select token. A negative `num` takes tokens
    // away, and this function checks no lower limit.
    int &count = token == PropType::ItemTokenRemove ? _data->removeNum : _data->reselectNum;
    count = Sum(count, num);
}

void LuckyUser::InitNum() {
    if (_data) _data->removeNum = _data->reselectNum = 0;
}

float LuckyUser::Power(PropType power) {
    for (const Attribute &attribute : attributes)
        if (_data && attribute.type == power) return (*_data).*attribute.value;
    return 0;
}

void LuckyUser::SetPower(PropType power, float value) {
    for (const Attribute &attribute : attributes)
        if (_data && attribute.type == power) (*_data).*attribute.value = value;
}

void LuckyUser::UpdatePower(PropType power, float value) {
    SetPower(power, Power(power) + value);
    Update();
}

void LuckyUser::AddMoney(int amount) {
    if (amount == 0) return;
    _money = Sum(_money, amount);
    MoneyTotal = Sum(MoneyTotal, amount);
    // The costs of one life would leave the ingot a debt that no classical play makes up for.
    if (!IsMoneyTheme()) AssetController::AddAsset(PropType::MoneyCoin, amount);
    Logs::Log(Format("Money={0}", _money));
}

// `amount` is added to the purse while `total` replaces the old one, so a second call would add
// the gold twice.
void LuckyUser::RestoreMoney(int amount, int total) {
    _money = Sum(_money, amount);
    MoneyTotal = total;
}

// Only the purse shrinks: after earning 30 and spending 10 it holds 20, while `MoneyTotal` stays
// 30. The subtraction runs in double, where it cannot overflow as it could in int.
void LuckyUser::UseMoney(int amount) { _money = ToInt(double(_money) - amount); }

int LuckyUser::TotalMoney() { return Sum(_money, MoneyTempValue); }

void LuckyUser::CleanMoney() { MoneyTempValue = _money = MoneyTotal = 0; }

}  // namespace Orvane::Game::Lumbrell::Lucky
