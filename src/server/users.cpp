// Devices and guests: activation, sign-in, finished levels, the hero's tasks.
#include "engine/hash.h"
#include "engine/json.h"
#include "server/api.h"

namespace {

struct ServerDevice {
    int id = 0;
    std::string dno, idfa, imei, model, system;
    int rooted = 0, emulator = 0, active_at = 0;
    FIELDS(id, dno, idfa, imei, model, system, rooted, emulator, active_at)
    KEY(id)
};
RECORD(ServerDevice);

// The highest level that a player has reported for a kind of game.
struct ServerLevel {
    int id = 0, user_id = 0, type = 0, lv = 0, updated_at = 0;
    FIELDS(id, user_id, type, lv, updated_at)
    KEY(id)
};
RECORD(ServerLevel);

std::string ActivateDevice(Call &call) {
    const std::string dno = call.Text("dno");
    ServerDevice device =
        call.db.First<ServerDevice>("SELECT * FROM ServerDevice WHERE dno = ?", dno).value_or(ServerDevice());
    device.dno = dno;
    device.idfa = call.Text("idfa"), device.imei = call.Text("imei");
    device.model = call.Text("mod"), device.system = call.Text("pf_ver");
    device.rooted = int(call.Int("rooted")), device.emulator = int(call.Int("emulator"));
    device.active_at = call.Now();
    if (device.id) call.db.Update(device);
    else call.db.Insert(device);
    return Json::Write(Envelope());
}
const AddEndpoint activate({"devices/active", "idfa imei rooted:int emulator:int", false, ActivateDevice});

struct LoginReply : Envelope {
    int id = 0;
    std::string sid;
    MORE_FIELDS(Envelope, id, sid)
};

// A known device gets its guest back, with a new session.
std::string Login(Call &call) {
    if (call.Text("register_type") != "tourist") throw Refusal(RefusalCode::Field, "不支持的登录方式！");
    const std::string dno = call.Text("dno");
    ServerUser user = call.db.First<ServerUser>("SELECT * FROM ServerUser WHERE dno = ?", dno).value_or(ServerUser());
    if (!user.id) {
        user.dno = dno;
        user.invitation = call.Text("c_sid");
        user.created_at = call.Now();
        call.db.Insert(user);
    }
    LoginReply reply;
    reply.id = user.id;
    reply.sid = SecretHex(20);
    user.session = Sha256(reply.sid);
    user.login_at = call.Now();
    call.db.Update(user);
    return Json::Write(reply);
}
const AddEndpoint login({"users/login", "register_type c_sid", false, Login});

std::string ReportLevel(Call &call) {
    const int type = int(call.Int("type")), lv = int(call.Int("lv"));
    auto level =
        call.db.First<ServerLevel>("SELECT * FROM ServerLevel WHERE user_id = ? AND type = ?", call.user.id, type);
    if (!level) {
        ServerLevel first;
        first.user_id = call.user.id, first.type = type, first.lv = lv, first.updated_at = call.Now();
        call.db.Insert(first);
    } else if (lv > level->lv) {
        level->lv = lv, level->updated_at = call.Now();
        call.db.Update(*level);
    }
    return Json::Write(Envelope());
}
const AddEndpoint reportLevel({"users/report_lv", "type:int lv:int", true, ReportLevel});

struct TaskReply : Envelope {
    int active_seven_task_at = 0, active_today_task_at = 0;
    MORE_FIELDS(Envelope, active_seven_task_at, active_today_task_at)
};

// Task sets are unlocked once and keep that moment.
std::string ActivateTask(Call &call) {
    const std::string type = call.Text("type");
    if (type != "seven" && type != "today") throw Refusal(RefusalCode::Field, "参数错误：type");
    int &at = type == "seven" ? call.user.active_seven_task_at : call.user.active_today_task_at;
    if (!at) at = call.Now();
    call.db.Update(call.user);
    TaskReply reply;
    reply.active_seven_task_at = call.user.active_seven_task_at;
    reply.active_today_task_at = call.user.active_today_task_at;
    return Json::Write(reply);
}
const AddEndpoint activateTask({"hero/active_task", "type", true, ActivateTask});

struct ResourceRow {
    int prop_type = 0;
    int64_t num = 0;
    int updated_at = 0;
    FIELDS(prop_type, num, updated_at)
};
struct ResourcesReply : Envelope {
    std::vector<ResourceRow> lists;
    MORE_FIELDS(Envelope, lists)
};

// Whatever stands in this list replaces what the player owns, and the purse belongs to the device.
std::string GetResources(Call &) { return Json::Write(ResourcesReply()); }
const AddEndpoint getResources({"hero/get_resources", "", true, GetResources});

}  // namespace
