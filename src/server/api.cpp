#include "server/api.h"

#include <algorithm>
#include <optional>

#include "engine/format.h"
#include "engine/hash.h"
#include "engine/log.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "engine/time.h"
#include "server/answers.h"
#include "server/sessions.h"

namespace Orvane::Game::Lumbrell {

namespace {

// Signed with every request.
constexpr std::string_view CommonFields = "pf pf_ver man mod sid verc ver ckey dno net fr code oaid tz h";
constexpr int SecretBytes = 20;

// A response that is no reply of an endpoint.
HttpResponse Plain(int status, const std::string &text = "") { return {text, status, "text/plain"}; }

// The fields of a posted form; nothing when it is broken or names a field twice, which could be signed with one value
// and read with the other.
std::optional<FormFields> PostedFields(const HttpRequest &request) {
    Form form;
    if (request.method != "POST" || !ReadForm(request.contentType, request.body, form)) return {};
    FormFields fields(form.begin(), form.end());
    if (fields.size() != form.size()) return {};
    return fields;
}

// Each request has random numbers of its own, so the order in which requests arrive changes nothing. The time is mixed
// in because a game that starts again with the same seed sends the same seeds.
void SeedRandomNumbers(const HttpRequest &request, const Call &call) {
    const std::string seed = request.Header(RequestSeedHeader);
    Random::Seed(std::hash<std::string>()(seed.empty() ? call.secret : seed + " " + std::to_string(call.Now())));
}

// Lets an endpoint work; a refusal undoes what it has written.
std::string Work(const Endpoint &endpoint, Call &call) {
    std::string answer;
    try {
        call.db.Together([&] { answer = endpoint.answer(call); });
    } catch (const Refusal &refusal) { answer = Refused(refusal.code, refusal.what(), call.Text("tz")); }
    return answer;
}

// Stands in for the package of a newer version.
HttpResponse Package() {
    constexpr size_t UsualBytes = 200000, MostDigits = 8;
    const auto bytes = OfferedVersion().find("package_bytes");
    const size_t size =
        bytes == OfferedVersion().end() ? UsualBytes : std::stoul("0" + bytes->second.substr(0, MostDigits));
    return {std::string(size, '.'), 200, "application/octet-stream"};
}

// The user agreement or the privacy policy.
HttpResponse Page(const std::string &path) {
    for (const std::string page : {"protocoluser3.html", "protocolPrivacy3.html"}) {
        if (path != "/lumbrell/" + page) continue;
        if (const auto text = Resources::ReadFile(Resources::ProjectPath("src/server/pages/" + page)))
            return {*text, 200, "text/html; charset=utf-8"};
    }
    return Plain(404);
}

}  // namespace

std::string Signature(const FormFields &fields, const std::string &channelKey) {
    std::string text;
    for (const auto &[name, value] : fields)
        if (name != "h") text += (text.empty() ? "" : "&") + name + "=" + value;
    return Md5(Md5(text) + channelKey + channelKey);
}

Api::Api(const std::string &folder)
    : folder(folder), token(SecretHex(SecretBytes)), salt(SecretHex(SecretBytes)),
      db(std::make_unique<Database>(folder + "/server.db")) {
    for (const RecordClass *record : AllRecords()) db->MakeTable(*record);
    db->Execute("CREATE UNIQUE INDEX IF NOT EXISTS ServerUserByDevice ON ServerUser (dno)");
    db->Commit();
}

void Api::Give(const std::string &endpoint, const Order &order) {
    if (order.answer.empty()) orders.erase(endpoint);
    else orders[endpoint] = order;
}

bool Api::IsSigned(const FormFields &fields) const {
    const std::string &key = fields.at("ckey");
    if (key.empty() || !SameSecret(Signature(fields, key), fields.at("h"))) return false;
    // Read anew each time: the game may get another key while it runs.
    const std::vector<std::string> keys = Split(Resources::ReadFile(folder + "/server.keys").value_or(""), "\n");
    return std::ranges::any_of(keys, [&](const std::string &known) { return SameSecret(Trimmed(known), key); });
}

HttpResponse Api::Answer(const HttpRequest &request) {
    constexpr std::string_view Prefix = "/api/";
    if (request.path == "/control") return Control(request);
    const bool forEndpoint = request.path.starts_with(Prefix);
    if (request.method != (forEndpoint ? "POST" : "GET")) return Plain(405);
    if (forEndpoint) return Obey(request.path.substr(Prefix.size()), request);
    return request.path == "/package" ? Package() : Page(request.path);
}

HttpResponse Api::Obey(const std::string &path, const HttpRequest &request) {
    const auto found = orders.contains(path) ? orders.find(path) : orders.find("*");
    if (found == orders.end()) return Post(path, request);
    auto &[answer, text, times] = found->second;
    if (answer == "fail") return Plain(500, text);
    if (answer == "nonsense") return {text.empty() ? "<html><body>{\"error_code\":" : text};
    if (answer == "refuse") return {Refused(RefusalCode::Ordered, text.empty() ? "服务器维护中，请稍后再来！" : text)};
    // The work is done, but its answer is lost.
    Post(path, request);
    if (--times <= 0) orders.erase(found);
    return Plain(500);
}

HttpResponse Api::Post(const std::string &path, const HttpRequest &request) {
    const std::optional<FormFields> fields = PostedFields(request);
    if (!fields) return Plain(400);
    const std::string time = fields->contains("tz") ? fields->at("tz") : "";
    std::string answer;
    try {
        db->Together([&] { answer = Serve(path, *fields, request); });
    } catch (const Refusal &refusal) {
        answer = Refused(refusal.code, refusal.what(), time);
    } catch (const std::exception &error) {
        Log::Error(path + ": " + error.what());
        answer = Refused(RefusalCode::Broken, "服务器出错，请稍后再试！", time);
    }
    db->Commit();
    return {answer};
}

std::string Api::Serve(const std::string &path, FormFields fields, const HttpRequest &request) {
    const Endpoint *const endpoint = FindEndpoint(path);
    if (!endpoint) throw Refusal(RefusalCode::UnknownEndpoint, "服务器没有这项功能！");
    // A field without a value is not sent, but signed as an empty one.
    for (const std::string &name : Split(std::string(CommonFields) + " " + endpoint->fields, " "))
        if (!name.empty()) fields.try_emplace(name);
    if (!IsSigned(fields)) throw Refusal(RefusalCode::Signature, "签名错误！");

    Call call(*db, std::move(fields), folder);
    if (!call.Has("dno")) RefuseField("dno");
    const std::string number = request.Header(RequestNumberHeader);
    call.base = base;
    call.secret = Sha256(salt + (number.empty() ? SecretHex(SecretBytes) : RequestIdentity(call, path, number)));
    SeedRandomNumbers(request, call);
    // These answers are not kept, since that of a login holds a session id.
    if (endpoint->access == Access::Anyone) return Work(*endpoint, call);
    call.user = SignedInUser(call);
    const auto work = [&] { return Work(*endpoint, call); };
    return number.empty() ? work() : AnswerOnce(call, path, number, work);
}

HttpResponse Api::Control(const HttpRequest &request) {
    std::optional<FormFields> posted = PostedFields(request);
    if (!posted) return Plain(400);
    FormFields &fields = *posted;
    if (!SameSecret(fields["token"], token)) return Plain(403);
    fields.erase("token");
    if (!fields.contains("endpoint")) {
        OfferedVersion() = fields;
        return Plain(200, "ok");
    }
    constexpr std::string_view Answers[] = {"", "refuse", "nonsense", "fail", "lose"};
    if (std::ranges::count(Answers, fields["answer"]) == 0) return Plain(400, "unknown answer");
    Give(fields["endpoint"], {fields["answer"], fields["text"], ParseNumber<int>(fields["text"]).value_or(1)});
    return Plain(200, "ok");
}

}  // namespace Orvane::Game::Lumbrell
