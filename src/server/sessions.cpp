/*
 * Ties later calls to a login: OpenSession hands out an id and stores its hash, and SignedInUser
 * hashes the id that a call brings and looks for it together with the device.
 */
#include "server/sessions.h"

#include "engine/hash.h"

namespace Orvane::Game::Lumbrell {

namespace {

constexpr size_t SidLength = 40;

struct ServerSession {
    int id = 0, user_id = 0;
    std::string hash;
    FIELDS(id, user_id, hash)
    KEY(id)
    INDEXED(hash)
};
RECORD(ServerSession);

}  // namespace

std::string OpenSession(Call &call, const ServerUser &user) {
    // Cut from the call's secret, so the same secret gives the same hash and adds no second row.
    const std::string sid = call.secret.substr(0, SidLength);
    ServerSession session{0, user.id, Sha256(sid)};
    if (call.db.Int("SELECT count(*) FROM ServerSession WHERE hash = ?", session.hash) == 0) call.db.Insert(session);
    // SQLite takes OFFSET only after a LIMIT, and -1 means none: of 101 rows the newest 100 are
    // skipped and the oldest goes.
    call.db.Execute("DELETE FROM ServerSession WHERE id IN "
                    "(SELECT id FROM ServerSession WHERE user_id = ? ORDER BY id DESC LIMIT -1 OFFSET ?)",
                    user.id, KeptSessions);
    return sid;
}

ServerUser SignedInUser(Call &call) {
    const auto user = call.db.First<ServerUser>(
        "SELECT * FROM ServerUser WHERE dno = ? AND id IN (SELECT user_id FROM ServerSession WHERE hash = ?)",
        call.Text("dno"), Sha256(call.Text("sid")));
    if (!user) throw Refusal(RefusalCode::UnknownSession, "登录已失效，请重新进入！");
    return *user;
}

}  // namespace Orvane::Game::Lumbrell
