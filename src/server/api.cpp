#include "server/api.h"

#include <charconv>
#include <optional>

#include "engine/format.h"
#include "engine/hash.h"
#include "engine/json.h"
#include "engine/log.h"
#include "engine/resources.h"

RECORD(ServerUser);

namespace {

// Sent with every request.
constexpr const char *CommonFields =
    "pf pf_ver man mod sid verc:int ver ckey dno net fr code oaid lat? lon? tz:int debug?";

std::map<std::string, Endpoint> &Endpoints() {
    static std::map<std::string, Endpoint> endpoints;
    return endpoints;
}

std::string Refuse(RefusalCode code, const std::string &reason) { return Json::Write(Envelope{int(code), reason}); }

bool IsWhole(const std::string &text) {
    int64_t number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    return error == std::errc{} && end == text.data() + text.size();
}

// One word of a field list.
struct Expected {
    std::string name;
    bool optional, whole;
};
std::vector<Expected> ReadExpected(const std::string &list) {
    std::vector<Expected> expected;
    for (std::string word : Split(list, " ")) {
        if (word.empty()) continue;
        const bool optional = word.back() == '?';
        if (optional) word.pop_back();
        const bool whole = word.ends_with(":int");
        expected.push_back({whole ? word.substr(0, word.size() - 4) : word, optional, whole});
    }
    return expected;
}

}  // namespace

AddEndpoint::AddEndpoint(Endpoint endpoint) {
    const std::string path = endpoint.path;
    if (!Endpoints().emplace(path, std::move(endpoint)).second) Log::Error("two endpoints " + path);
}

std::string Call::Text(std::string_view name) const {
    const auto found = fields.find(std::string(name));
    return found == fields.end() ? "" : found->second;
}

int64_t Call::Int(std::string_view name) const {
    const std::string text = Text(name);
    int64_t number = 0;
    std::from_chars(text.data(), text.data() + text.size(), number);
    return number;
}

std::string Signature(const std::map<std::string, std::string> &fields, const std::string &channelKey) {
    std::string text;
    for (const auto &[name, value] : fields)
        if (name != "h") text += (text.empty() ? "" : "&") + name + "=" + value;
    return Md5(Md5(text) + channelKey + channelKey);
}

Api::Api(const std::string &folder)
    : folder(folder), token(SecretHex(20)), db(std::make_unique<Database>(folder + "/server.db")) {
    for (const RecordClass *record : AllRecords()) db->MakeTable(*record);
    db->Execute("CREATE UNIQUE INDEX IF NOT EXISTS ServerUserByDevice ON ServerUser (dno)");
    db->Commit();
}
Api::~Api() = default;

void Api::Give(const std::string &endpoint, const Order &order) {
    if (order.answer.empty()) orders.erase(endpoint);
    else orders[endpoint] = order;
}

// Read anew each time: the game may get another key while it runs.
bool Api::Accepts(const std::string &channelKey) const {
    if (channelKey.empty()) return false;
    for (const std::string &key : Split(Resources::ReadFile(folder + "/server.keys").value_or(""), "\n"))
        if (SameSecret(Trimmed(key), channelKey)) return true;
    return false;
}

HttpResponse Api::Answer(const HttpRequest &request) {
    if (request.path == "/control") return Control(request);
    if (request.path.starts_with("/api/")) return Post(request.path.substr(5), request);
    if (request.method != "GET") return {"", 405, "text/plain"};
    for (const char *page : {"protocoluser3.html", "protocolPrivacy3.html"})
        if (request.path == std::string("/lumbrell/") + page)
            if (const auto text = Resources::ReadFile(Resources::ProjectPath(std::string("src/server/pages/") + page)))
                return {*text, 200, "text/html; charset=utf-8"};
    if (request.path == "/package") {
        // Stands in for the package of a newer version.
        const auto bytes = OfferedVersion().find("package_bytes");
        const size_t size = bytes == OfferedVersion().end() ? 200000 : std::stoul("0" + bytes->second.substr(0, 8));
        return {std::string(size, '.'), 200, "application/octet-stream"};
    }
    return {"", 404, "text/plain"};
}

HttpResponse Api::Post(const std::string &path, const HttpRequest &request) {
    if (request.method != "POST") return {"", 405, "text/plain"};
    const auto order = orders.count(path) ? orders.find(path) : orders.find("*");
    if (order != orders.end()) {
        const auto &[answer, text] = order->second;
        if (answer == "fail") return {text, 500, "text/plain"};
        if (answer == "nonsense") return {text.empty() ? "<html><body>{\"error_code\":" : text};
        return {Refuse(RefusalCode::Ordered, text.empty() ? "服务器维护中，请稍后再来！" : text)};
    }
    Form form;
    if (!ReadForm(request.contentType, request.body, form)) return {"", 400, "text/plain"};
    std::map<std::string, std::string> fields;
    // Two values for one name could be signed as one and read as the other.
    for (const auto &[name, value] : form)
        if (!fields.emplace(name, value).second) return {"", 400, "text/plain"};
    const auto endpoint = Endpoints().find(path);
    if (endpoint == Endpoints().end()) return {Refuse(RefusalCode::UnknownEndpoint, "服务器没有这项功能！")};

    std::string answer;
    try {
        db->Together([&] { answer = Serve(endpoint->second, fields); });
    } catch (const Refusal &refusal) {
        answer = Refuse(refusal.code, refusal.what());
    } catch (const std::exception &error) {
        Log::Error(path + ": " + error.what());
        answer = Refuse(RefusalCode::Broken, "服务器出错，请稍后再试！");
    }
    db->Commit();
    return {answer};
}

std::string Api::Serve(const Endpoint &endpoint, const std::map<std::string, std::string> &fields) {
    // A field without a value is not sent, but signed as an empty one.
    std::map<std::string, std::string> whole = fields;
    std::string wrong;
    for (const Expected &field : ReadExpected(std::string(CommonFields) + " " + endpoint.fields)) {
        const auto found = whole.find(field.name);
        if (found == whole.end() && field.optional) continue;
        if (found == whole.end()) whole[field.name];
        if (field.whole && !IsWhole(whole[field.name])) wrong = field.name;
    }
    const std::string key = whole["ckey"], signature = whole["h"];
    whole.erase("h");
    if (!Accepts(key) || !SameSecret(Signature(whole, key), signature))
        throw Refusal(RefusalCode::Signature, "签名错误！");
    if (!wrong.empty() || whole["dno"].empty())
        throw Refusal(RefusalCode::Field, "参数错误：" + (wrong.empty() ? "dno" : wrong));

    Call call{*db, whole, {}, base};
    if (!endpoint.needsSession) return endpoint.answer(call);
    const auto user = db->First<ServerUser>("SELECT * FROM ServerUser WHERE dno = ?", whole["dno"]);
    if (!user || user->session.empty() || !SameSecret(Sha256(whole["sid"]), user->session))
        throw Refusal(RefusalCode::UnknownSession, "登录已失效，请重新进入！");
    call.user = *user;
    return endpoint.answer(call);
}

// Orders from scripts: endpoint, answer and text, or the fields of a version to offer.
HttpResponse Api::Control(const HttpRequest &request) {
    Form form;
    if (request.method != "POST" || !ReadForm(request.contentType, request.body, form)) return {"", 400, "text/plain"};
    std::map<std::string, std::string> fields(form.begin(), form.end());
    if (!SameSecret(fields["token"], token)) return {"", 403, "text/plain"};
    fields.erase("token");
    if (!fields.count("endpoint")) {
        OfferedVersion() = fields;
        return {"ok", 200, "text/plain"};
    }
    const std::string &answer = fields["answer"];
    if (!answer.empty() && answer != "refuse" && answer != "nonsense" && answer != "fail")
        return {"unknown answer", 400, "text/plain"};
    Give(fields["endpoint"], {answer, fields["text"]});
    return {"ok", 200, "text/plain"};
}
