#include <gtest/gtest.h>

#include <cstdio>
#include <filesystem>
#include <fstream>
#include <random>

#include <sys/wait.h>
#include <unistd.h>

#include "engine/format.h"
#include "engine/internal/world.h"
#include "engine/json.h"
#include "engine/net.h"
#include "engine/resources.h"
#include "server/api.h"

namespace {

namespace fs = std::filesystem;
using Fields = std::map<std::string, std::string>;

const std::string key = "0123456789abcdef0123456789abcdef01234567";

struct Answer : Envelope {
    int id = 0, active_seven_task_at = 0, active_today_task_at = 0, adn_type = 0, begin_adn_type = 0;
    std::string sid, ver_code, android_url;
    MORE_FIELDS(Envelope, id, active_seven_task_at, active_today_task_at, adn_type, begin_adn_type, sid, ver_code,
                android_url)
};

std::string Body(const Fields &fields) {
    std::string body;
    for (const auto &[name, value] : fields)
        body += (body.empty() ? "" : "&") + name + "=" + Replace(value, " ", "%20");
    return body;
}

class Server : public testing::Test {
protected:
    void SetUp() override {
        folder = fs::temp_directory_path() / ("server" + std::to_string(getpid()));
        fs::create_directories(folder);
        std::ofstream(folder / "server.keys") << "another\n" << key << "\n";
        Start();
    }
    void TearDown() override {
        api.reset();
        fs::remove_all(folder);
    }
    void Start() {
        api.reset();
        api = std::make_unique<Api>(folder.string());
    }

    Fields Common() const {
        return {{"pf", "android"},     {"pf_ver", "Linux 6"}, {"man", "PC"}, {"mod", "PC"},       {"sid", sid},
                {"verc", "230707003"}, {"ver", "1.0"},        {"ckey", key}, {"dno", dno},        {"net", "wifi"},
                {"fr", "local_00"},    {"code", "lumbrell"},  {"oaid", ""},  {"tz", "1800000000"}};
    }
    std::string Raw(const std::string &path, const Fields &fields) {
        const HttpResponse response =
            api->Answer({"POST", "/api/" + path, "application/x-www-form-urlencoded", Body(fields)});
        return response.status == 200 ? response.body : std::to_string(response.status);
    }
    Answer Ask(const std::string &path, const Fields &call = {}, const Fields &changes = {}) {
        Fields fields = Common();
        fields.insert(call.begin(), call.end());
        fields["h"] = Signature(fields, fields["ckey"]);
        for (const auto &[name, value] : changes) fields[name] = value;
        Answer answer;
        EXPECT_TRUE(Json::Read(Raw(path, fields), answer)) << path;
        return answer;
    }
    Answer Login() {
        const Answer answer = Ask("users/login", {{"register_type", "tourist"}, {"c_sid", ""}});
        sid = answer.sid;
        return answer;
    }

    fs::path folder;
    std::unique_ptr<Api> api;
    std::string sid, dno = "d41d8cd98f00b204e9800998ecf8427e";
};

TEST_F(Server, SignsAsTheGameDoes) {
    // md5(md5("a=1&b=2&c=") + "k" + "k").
    EXPECT_EQ(Signature({{"b", "2"}, {"a", "1"}, {"c", ""}, {"h", "x"}}, "k"), "95a48c530026dcf1257ab228f4297172");
}

TEST_F(Server, KnowsAGuestByTheDeviceAndItsSessionOnlyByItself) {
    const Answer first = Login();
    EXPECT_EQ(first.error_code, 0) << first.error_reason;
    EXPECT_EQ(first.sid.size(), 40u);
    EXPECT_EQ(Ask("hero/get_resources").error_code, 0);

    const Answer again = Login();
    EXPECT_EQ(again.id, first.id);
    EXPECT_NE(again.sid, first.sid);
    Start();
    EXPECT_EQ(Ask("hero/get_resources").error_code, 0) << "sessions outlast the server";

    sid = first.sid;
    EXPECT_EQ(Ask("hero/get_resources").error_code, int(RefusalCode::UnknownSession)) << "an old one";
    sid = "";
    EXPECT_EQ(Ask("users/report_lv", {{"type", "300"}, {"lv", "2"}}).error_code, int(RefusalCode::UnknownSession));
    sid = again.sid, dno = "another device";
    EXPECT_EQ(Ask("hero/get_resources").error_code, int(RefusalCode::UnknownSession));
    EXPECT_NE(Login().id, first.id);

    api.reset();
    for (const char *end : {"", "-wal", "-shm"}) fs::remove(folder / ("server.db" + std::string(end)));
    Start();
    EXPECT_EQ(Ask("hero/get_resources").error_code, int(RefusalCode::UnknownSession)) << "the file was lost";
    EXPECT_EQ(Login().error_code, 0);
}

TEST_F(Server, RefusesWhatIsNotSignedOrNotANumber) {
    const Fields device{{"idfa", ""}, {"imei", ""}, {"rooted", "0"}, {"emulator", "0"}};
    EXPECT_EQ(Ask("devices/active", device).error_code, 0);
    EXPECT_EQ(Ask("devices/active", device, {{"emulator", "1"}}).error_code, int(RefusalCode::Signature));
    EXPECT_EQ(Ask("devices/active", device, {{"h", ""}}).error_code, int(RefusalCode::Signature));
    EXPECT_EQ(Ask("devices/active", {{"idfa", ""}, {"imei", ""}, {"rooted", "yes"}, {"emulator", "0"}}).error_code,
              int(RefusalCode::Field));
    EXPECT_EQ(Ask("no/such").error_code, int(RefusalCode::UnknownEndpoint));

    // A field without a value is signed, but not sent.
    Fields fields = Common();
    fields.insert(device.begin(), device.end());
    fields["h"] = Signature(fields, key);
    fields.erase("idfa"), fields.erase("oaid");
    EXPECT_EQ(Raw("devices/active", fields), Json::Write(Envelope()));

    // Signed well, with a key that nobody gave out.
    fields = Common();
    fields["ckey"] = "mine";
    fields["h"] = Signature(fields, "mine");
    Answer answer;
    Json::Read(Raw("versions/get", fields), answer);
    EXPECT_EQ(answer.error_code, int(RefusalCode::Signature));
    std::ofstream(folder / "server.keys", std::ios::app) << "mine\n";
    Json::Read(Raw("versions/get", fields), answer = {});
    EXPECT_EQ(answer.error_code, 0) << "keys may come later";
    EXPECT_EQ(Raw("versions/get", {}), Json::Write(Envelope{int(RefusalCode::Signature), "签名错误！"}));
    const HttpResponse twice =
        api->Answer({"POST", "/api/versions/get", "application/x-www-form-urlencoded", "a=1&a=2"});
    EXPECT_EQ(twice.status, 400);
}

TEST_F(Server, AnswersEveryEndpoint) {
    Login();
    EXPECT_EQ(Ask("users/report_lv", {{"type", "300"}, {"lv", "5"}}).error_code, 0);
    EXPECT_EQ(Ask("users/report_lv", {{"type", "300"}, {"lv", "3"}}).error_code, 0);
    const Answer seven = Ask("hero/active_task", {{"type", "seven"}});
    EXPECT_EQ(seven.active_seven_task_at, 1800000000);
    EXPECT_EQ(seven.active_today_task_at, 0);
    EXPECT_EQ(Ask("hero/active_task", {{"type", "today"}}).active_today_task_at, 1800000000);
    EXPECT_EQ(Ask("hero/active_task", {{"type", "x"}}).error_code, int(RefusalCode::Field));
    EXPECT_EQ(Ask("versions/get").ver_code, "230707003");
    EXPECT_EQ(Ask("ad_code_configs/get_list").begin_adn_type, 1);
    const Fields ad{{"adn_type", "2"}, {"ad_type", "1"}, {"code_id", "7"}, {"ecpm", ""},
                    {"is_click", "0"}, {"status", "1"},  {"act", "8002"},  {"scene_type", "800"}};
    EXPECT_EQ(Ask("ads/report", ad).adn_type, 2);
    EXPECT_EQ(Ask("ads/report").error_code, int(RefusalCode::Field)) << "a report of nothing";
    api.reset();
    Database db((folder / "server.db").string());
    EXPECT_EQ(db.Int("SELECT lv FROM ServerLevel"), 5);
    EXPECT_EQ(db.Int("SELECT act FROM ServerAd"), 8002);
    EXPECT_EQ(db.Int("SELECT count(*) FROM ServerUser WHERE session = ?", sid), 0) << "only a fingerprint is kept";
}

TEST_F(Server, TakesOrdersOnlyWithItsToken) {
    const auto control = [&](Fields fields) {
        return api->Answer({"POST", "/control", "application/x-www-form-urlencoded", Body(fields)}).status;
    };
    EXPECT_EQ(control({{"endpoint", "*"}, {"answer", "fail"}, {"token", "guess"}}), 403);
    EXPECT_EQ(control({{"endpoint", "*"}, {"answer", "fail"}}), 403);
    EXPECT_EQ(
        control({{"endpoint", "users/login"}, {"answer", "refuse"}, {"text", "今日休息"}, {"token", api->Token()}}),
        200);
    EXPECT_EQ(Login().error_reason, "今日休息");
    EXPECT_EQ(Ask("versions/get").error_code, 0);
    control({{"endpoint", "users/login"}, {"answer", ""}, {"token", api->Token()}});
    EXPECT_EQ(Login().error_code, 0);
    control({{"endpoint", "*"}, {"answer", "nonsense"}, {"token", api->Token()}});
    Answer answer;
    EXPECT_FALSE(Json::Read(Raw("versions/get", {}), answer));
    control({{"endpoint", "*"}, {"answer", "fail"}, {"token", api->Token()}});
    EXPECT_EQ(Raw("versions/get", {}), "500");
    control({{"endpoint", "*"}, {"answer", ""}, {"token", api->Token()}});
    control({{"ver", "2.0"}, {"ver_code", "230707004"}, {"package_bytes", "2000"}, {"token", api->Token()}});
    EXPECT_EQ(Ask("versions/get").ver_code, "230707004");
    EXPECT_EQ(api->Answer({"GET", "/package", "", ""}).body.size(), 2000u);
    EXPECT_NE(api->Answer({"GET", "/lumbrell/protocolPrivacy3.html", "", ""}).body.find("隐私"), std::string::npos);
    EXPECT_EQ(api->Answer({"GET", "/lumbrell/../api.h", "", ""}).status, 404);
}

TEST(ServerHttp, ReadsRequestsAsTheyCome) {
    const std::string text =
        "POST /a?b HTTP/1.1\r\ncontent-TYPE: x/y\r\nContent-Length: 3\r\n\r\nabcGET / HTTP/1.0\r\n\r\n";
    std::string received;
    HttpRequest request;
    size_t at = 0;
    for (; at < text.size() && TakeRequest(received, request) == 0; ++at) received += text[at];
    EXPECT_EQ(request.path + request.contentType + request.body, "/ax/yabc");
    received += text.substr(at);
    EXPECT_EQ(TakeRequest(received, request), 200);
    EXPECT_TRUE(request.method == "GET" && !request.keepAlive && received.empty());

    for (const auto &[head, status] :
         std::map<std::string, int>{{"nonsense", 400},
                                    {"GET x HTTP/1.1", 400},
                                    {"GET / HTTP/2", 400},
                                    {"GET / HTTP/1.1\r\nbroken", 400},
                                    {"POST / HTTP/1.1\r\nContent-Length: -1", 400},
                                    {"POST / HTTP/1.1\r\nContent-Length: 1\r\nContent-Length: 2", 400},
                                    {"POST / HTTP/1.1\r\nContent-Length: 99999999999999999999999", 413},
                                    {"POST / HTTP/1.1\r\nContent-Length: 9999999", 413},
                                    {"POST / HTTP/1.1\r\nTransfer-Encoding: chunked", 411},
                                    {std::string(20000, 'x'), 431}}) {
        std::string bad = head + "\r\n\r\n";
        EXPECT_EQ(TakeRequest(bad, request), status) << head.substr(0, 60);
    }
}

TEST(ServerHttp, ReadsBothFormsAndSurvivesDamage) {
    Form form;
    EXPECT_TRUE(ReadForm("application/x-www-form-urlencoded", "a=%E6%9D%8E+b&c=&d&=x", form));
    EXPECT_EQ(form, (Form{{"a", "李 b"}, {"c", ""}, {"d", ""}, {"", "x"}}));
    form.clear();
    const std::string parts = "--X\r\nContent-Disposition: form-data; name=\"a\"\r\n\r\nline\r\n--Y\r\n--X\r\n"
                              "Content-Disposition: form-data; name=\"b\"\r\n\r\n\r\n--X--\r\n";
    EXPECT_TRUE(ReadForm("multipart/form-data; boundary=X", parts, form));
    EXPECT_EQ(form, (Form{{"a", "line\r\n--Y"}, {"b", ""}}));
    for (const char *bad : {"a=%", "a=%G0", "a=%4"})
        EXPECT_FALSE(ReadForm("application/x-www-form-urlencoded", bad, form)) << bad;
    EXPECT_FALSE(ReadForm("text/plain", "a=1", form));
    EXPECT_FALSE(ReadForm("multipart/form-data", parts, form));

    std::mt19937 chance(7);
    for (int round = 0; round < 20000; ++round) {
        std::string damaged =
            "POST /api/x HTTP/1.1\r\nContent-Type: multipart/form-data; boundary=X\r\nContent-Length: 50\r\n\r\n" +
            parts;
        for (int i = 0; i < 4; ++i) {
            const size_t at = chance() % damaged.size();
            if (chance() % 2) damaged.erase(at, chance() % 9);
            else damaged[at] = char(chance());
        }
        HttpRequest request;
        TakeRequest(damaged, request);
        ReadForm("multipart/form-data; boundary=X", damaged, form);
        ReadForm("application/x-www-form-urlencoded", damaged, form);
    }
}

// The program as the game starts it, asked through the game's own client.
TEST(ServerProgram, ServesTheGameAndEndsWithIt) {
    const fs::path folder = fs::temp_directory_path() / ("program" + std::to_string(getpid()));
    const std::string program = Resources::BuildPath("server");
    int input[2], output[2];
    ASSERT_EQ(pipe(input) | pipe(output), 0);
    const pid_t child = fork();
    if (child == 0) {
        dup2(input[0], 0), dup2(output[1], 1);
        for (const int end : {input[0], input[1], output[0], output[1]}) close(end);
        execl(program.c_str(), "server", "--data", folder.c_str(), "--with-parent", nullptr);
        _exit(127);
    }
    close(input[0]), close(output[1]);
    char line[64] = "";
    ASSERT_GT(read(output[0], line, sizeof line - 1), 5);
    const std::string port = Trimmed(std::string(line).substr(5));
    EXPECT_EQ(Resources::ReadFile((folder / "server.run").string()).value_or("").rfind("port " + port + "\ntoken ", 0),
              0u);
    EXPECT_EQ(fs::status(folder / "server.run").permissions(), fs::perms::owner_read | fs::perms::owner_write);

    std::vector<std::string> answers;
    // Many at once, short and long, under both names of this machine.
    for (int i = 0; i < 40; ++i)
        Http::Post((i % 2 ? "http://127.0.0.1:" : "http://localhost:") + port + "/api/versions/get",
                   {{"text", std::string(i % 4 ? 10 : 50000, 'x')}}, 10,
                   [&](const Http::Reply &reply) { answers.push_back(reply.body); });
    while (Http::Open()) Http::Wait(10);
    World::Get().Frame();
    const std::string refused = Json::Write(Envelope{int(RefusalCode::Signature), "签名错误！"});
    EXPECT_EQ(answers, std::vector<std::string>(40, refused));

    close(input[1]);
    int status = -1;
    EXPECT_EQ(waitpid(child, &status, 0), child);
    EXPECT_EQ(status, 0);
    EXPECT_FALSE(fs::exists(folder / "server.run"));
    fs::remove_all(folder);
}

}  // namespace
