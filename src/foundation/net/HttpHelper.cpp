/*
 * Makes the calls that activate the device, sign the player in, fetch the purse and send reports.
 * Those whose reply changes the game's state use Call, which decodes it and separates refusals;
 * the reports use HttpMethod and take any accepted reply. Signing in stores the session that later
 * requests carry among their common fields.
 */
#include "foundation/net/HttpHelper.h"

#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell {

namespace {

// Development mode's field, then those of the call.
HttpFields Fields(HttpFields call) {
    // The debug field comes first, so it wins over one of the same name in the call.
    HttpFields fields = BaseHttpHelper::DebugFields();
    fields.insert(fields.end(), call.begin(), call.end());
    return fields;
}

// The form of a report on a level.
HttpFields LevelFields(int type, int lv) {
    return Fields({{"type", std::to_string(type)}, {"lv", std::to_string(lv)}});
}

}  // namespace

void HttpHelper::DeviceActive(HttpResult callback) {
    // The callback must be callable, as both handlers run it unchecked. A request that is given up
    // reaches neither and only leaves error_reason.
    const HttpFields fields = Fields({{"idfa", EmpUser::IDFA()},
                                      {"imei", EmpUser::IMEI()},
                                      {"rooted", std::to_string(EmpUser::ROOT())},
                                      {"emulator", std::to_string(EmpUser::EMULATOR())}});
    Call<BaseModel>(
        "devices/active", fields,
        [callback](BaseModel &, const std::string &) {
            EmpUser::SetIsActive();
            callback(true, "激活成功！");
        },
        [callback](const std::string &reason) { callback(false, reason); });
}

void HttpHelper::GetResources(std::function<void(const std::string &)> callback) {
    Call<EmpResources>(
        "hero/get_resources", DebugFields(),
        [callback](EmpResources &reply, const std::string &text) {
            // The purse is filled before the flag is set and the callback runs, so both speak of
            // the new contents. A refusal leaves purse and flag alone and gives the same callback
            // the reason.
            EmpResources::Update(reply);
            EmpResource::IsUpdated = true;
            if (callback) callback(text);
        },
        callback);
}

void HttpHelper::UsersReportLV(int type, int lv, HttpResult callback) {
    // The text is not decoded here: a refusal by error_code also arrives as true, with its text.
    HttpMethod("users/repotr_lv", LevelFields(type, lv), [callback](const std::string &text) { callback(true, text); });
}

void HttpUserHelper::UserRegisterOrLogin(HttpResult callback) {
    const std::string code = invitationCode();
    Call<EmpUser>(
        "users/login", Fields({{"register_type", "tourist"}, {"c_sid", code}}),
        [callback](EmpUser &reply, const std::string &text) {
            // Takes only the session and the id from the reply, so the rest of the stored user is
            // kept. They must be in place before the callback, whose requests already need the
            // session.
            EmpUser &user = EmpUser::Data();
            user.sid = reply.sid;
            user.id = reply.id;
            user.play_d = TimeHelper::PlayDay();
            EmpUser::Update();
            callback(true, text);
        },
        [callback](const std::string &reason) { callback(false, reason); });
}

void HttpUserHelper::UsersReportLV(int type, int lv, std::function<void(const std::string &)>) {
    // The callback is run unchecked on an accepted reply, so this passes a lambda that does
    // nothing instead of an empty function.
    HttpMethod("users/report_lv", LevelFields(type, lv), [](const std::string &) {});
}

void HttpUserHelper::UserReport(HttpResult callback) {
    HttpMethod("users/report", Fields({{"sim", std::to_string(EmpUser::Data().sim)}}),
               [callback](const std::string &) { callback(true, "msg"); });
}

}  // namespace Orvane::Game::Lumbrell
