// Devices and guests: activation, sign-in, finished levels, the hero's tasks.
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "server/endpoint.h"
#include "server/sessions.h"

namespace Orvane::Game::Lumbrell {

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

// Notes what a device says of itself.
BaseModel ActivateDevice(Call &call) {
    const std::string dno = call.Text("dno");
    ServerDevice device =
        call.db.First<ServerDevice>("SELECT * FROM ServerDevice WHERE dno = ?", dno).value_or(ServerDevice());
    device.dno = dno;
    device.idfa = call.Text("idfa");
    device.imei = call.Text("imei");
    device.model = call.Text("mod");
    device.system = call.Text("pf_ver");
    device.rooted = call.Int("rooted");
    device.emulator = call.Int("emulator");
    device.active_at = call.Now();
    if (!call.db.Update(device)) call.db.Insert(device);
    return {};
}
const AddEndpoint activate("devices/active", "idfa imei rooted emulator", ActivateDevice, Access::Anyone);

// A known device gets its guest back, with a new session.
EmpUser Login(Call &call) {
    if (call.Text("register_type") != "tourist") throw Refusal(RefusalCode::Field, "不支持的登录方式！");
    const std::string dno = call.Text("dno");
    ServerUser user = call.db.First<ServerUser>("SELECT * FROM ServerUser WHERE dno = ?", dno).value_or(ServerUser());
    if (!user.id) {
        user.dno = dno;
        user.invitation = call.Text("c_sid");
        user.created_at = call.Now();
        call.db.Insert(user);
    }
    user.login_at = call.Now();
    call.db.Update(user);
    EmpUser reply;
    reply.id = user.id;
    reply.sid = OpenSession(call, user);
    return reply;
}
const AddEndpoint login("users/login", "register_type c_sid", Login, Access::Anyone);

// Keeps the highest level of a kind of game.
BaseModel ReportLevel(Call &call) {
    const int type = call.Int("type");
    const int lv = call.Int("lv", 0);
    const auto known =
        call.db.First<ServerLevel>("SELECT * FROM ServerLevel WHERE user_id = ? AND type = ?", call.user.id, type);
    if (known && lv <= known->lv) return {};
    ServerLevel level{known ? known->id : 0, call.user.id, type, lv, call.Now()};
    if (!call.db.Update(level)) call.db.Insert(level);
    return {};
}
const AddEndpoint reportLevel("users/report_lv", "type lv", ReportLevel);

// Task sets are unlocked once and keep that moment.
ActiveTask ActivateTask(Call &call) {
    const std::string type = call.Text("type");
    if (type != "seven" && type != "today") RefuseField("type");
    int &at = type == "seven" ? call.user.active_seven_task_at : call.user.active_today_task_at;
    if (!at) at = call.Now();
    call.db.Update(call.user);
    ActiveTask reply;
    reply.active_seven_task_at = call.user.active_seven_task_at;
    reply.active_today_task_at = call.user.active_today_task_at;
    return reply;
}
const AddEndpoint activateTask("hero/active_task", "type", ActivateTask);

// Whatever stands in this list replaces what the player owns, and the purse belongs to the device.
EmpResources GetResources(Call &) { return {}; }
const AddEndpoint getResources("hero/get_resources", "", GetResources);

}  // namespace

}  // namespace Orvane::Game::Lumbrell
