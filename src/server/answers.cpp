/*
 * Gives a numbered request one answer, however often it arrives. AnswerOnce looks for the hash
 * from RequestIdentity among the user's rows, and runs the work only when there is none.
 * RecallAnswer takes the same way with a refusal as its work, so a request and its recall both get
 * whatever was stored first.
 */
#include "server/answers.h"

#include "engine/hash.h"
#include "engine/parse.h"
#include "foundation/net/Recall.h"
#include "server/endpoint.h"

namespace Orvane::Game::Lumbrell {

namespace {

struct ServerAnswer {
    int id = 0, user_id = 0;
    std::string path, request, answer;
    FIELDS(id, user_id, path, request, answer)
    KEY(id)
    INDEXED(request)
};
RECORD(ServerAnswer);

// What an earlier request was answered with. One that has not arrived is refused from now on.
Recall RecallAnswer(Call &call) {
    if (!FindEndpoint(call.Text("api"))) throw Refusal(RefusalCode::UnknownEndpoint, "服务器没有这项功能！");
    if (!call.Has("number")) RefuseField("number");
    Recall reply;
    reply.answer = AnswerOnce(call, call.Text("api"), call.Text("number"),
                              [&call] { return Refused(RefusalCode::Rule, "请求已经作废！", call.Text("tz")); });
    return reply;
}
const AddEndpoint recall(Recall::Api, "api number", RecallAnswer);

}  // namespace

std::string RequestIdentity(const Call &call, const std::string &path, const std::string &number) {
    return Sha256(path + " " + call.Text("dno") + " " + number);
}

std::string AnswerOnce(Call &call, const std::string &path, const std::string &number,
                       const std::function<std::string()> &work) {
    const std::string request = RequestIdentity(call, path, number);
    const auto first = call.db.First<ServerAnswer>("SELECT * FROM ServerAnswer WHERE request = ? AND user_id = ?",
                                                   request, call.user.id);
    if (first) return first->answer;
    // The work runs before the insert, so an exception from it leaves no row and a re-send tries
    // again.
    ServerAnswer kept{0, call.user.id, path, request, work()};
    call.db.Insert(kept);
    // SQLite takes LIMIT -1 as no limit, so the newest 20 rows are skipped and the rest go: a 21st
    // answer removes the one with the lowest id.
    call.db.Execute("DELETE FROM ServerAnswer WHERE id IN "
                    "(SELECT id FROM ServerAnswer WHERE user_id = ? AND path = ? ORDER BY id DESC LIMIT -1 OFFSET ?)",
                    call.user.id, path, KeptAnswers);
    return kept.answer;
}

std::string Refused(RefusalCode code, const std::string &reason, std::string_view time) {
    BaseModel reply;
    reply.error_code = int(code);
    reply.error_reason = reason;
    // A time that is missing or unreadable becomes 0, where Call::Now would throw.
    reply.now_at = ParseNumber<int>(time).value_or(0);
    return Json::Write(reply);
}

}  // namespace Orvane::Game::Lumbrell
