/*
 * Drives the game's HTTP helpers against two local servers and checks what they send, when they
 * try again and what they make of the replies. The fixture writes the servers' addresses into the
 * settings and gives the client a known signing key. A test sets the answers, starts a request
 * through a helper and mostly calls Settle, which runs servers and game in turn until the last try
 * is over. Only then are the stored requests and the results of the callbacks complete enough to
 * be compared.
 */
#include <gtest/gtest.h>

#include "data/DBController.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "engine/format.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/net.h"
#include "engine/time.h"
#include "foundation/net/HttpHelper.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Logs.h"
#include "foundation/util/PlayerPrefsUtils.h"
#include "foundation/util/Settings.h"
#include "foundation/util/TimeHelper.h"
#include "server/api.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;

namespace {

using Fields = FormFields;
// The client signs with this key after SetUp, and the tests hand the same one to Signature to work
// out the expected value on their own.
const std::string key = "0123456789abcdef0123456789abcdef01234567";

// Two real servers that answer what a test tells them to, and keep what they were asked.
class Net : public SceneTest {
protected:
    // The handler keeps a pointer to this struct, so a Server must not be copied or moved. http
    // stays last among the members: it is then built after the list and the answer it uses, and
    // destroyed before them.
    struct Server {
        std::vector<HttpRequest> requests;
        HttpResponse answer{"{}"};
        // Port 0 lets the system pick a free port, so the two servers cannot collide; Base asks
        // for the real number.
        HttpServer http{0, [this](const HttpRequest &request) {
                            requests.push_back(request);
                            return answer;
                        }};
        std::string Base() const { return "http://127.0.0.1:" + std::to_string(http.Port()) + "/api/"; }
    };

    void SetUp() override {
        Settings::Set("server_first", first.Base());
        Settings::Set("server_second", second.Base());
        EmpUser::SetCKEY(key);
    }

    // Until nothing is on its way any more.
    void Settle() {
        // Both servers take a step in each round because a failed request moves on to the other
        // one. The frame gives the client its turn to read the answer and send the next try, so
        // one Settle covers a request with its repeats.
        do {
            for (Server *server : {&first, &second}) server->http.Step(std::chrono::milliseconds(1));
            World::Get().Frame();
        } while (Http::Open() > 0);
    }
    void BothAnswer(const HttpResponse &answer) { first.answer = second.answer = answer; }
    size_t Asked() const { return first.requests.size() + second.requests.size(); }

    static Form Sent(const HttpRequest &request) {
        Form form;
        EXPECT_TRUE(ReadForm(request.contentType, request.body, form));
        return form;
    }
    Fields Last() const {
        // Looks at the first server only, which must have been asked at least once: back() on an
        // empty list is undefined.
        const Form form = Sent(first.requests.back());
        return {form.begin(), form.end()};
    }

    Server first, second;
};

}  // namespace

// The hashes come from `printf %s … | md5sum`, first of the joined fields, then of that and twice the key.
TEST_F(Net, SignaturesAgreeWithThoseWorkedOutByHand) {
    // The cases cover fields given out of order, an absent value, an empty one, characters that a
    // form has to escape, and no fields at all.
    const struct {
        HttpFields fields;
        std::string signature;
    } cases[] = {
        {{{"b", "2"}, {"a", "1"}, {"c", std::nullopt}}, "2b84b3bbde7eb894868b1329b16c3358"},
        {{{"name", "一马 当先&="}, {"empty", ""}}, "737ce9372726b1615a0b14629de1a68d"},
        {{}, "cf0ddc94fc4de3ecbc918a64f4e0dbda"},
    };
    for (const auto &[fields, signature] : cases) EXPECT_EQ(BaseHttpHelper::GetAppSignEx(fields), signature);
    EXPECT_EQ(BaseHttpHelper::GetMD5("成语"), "aa2519903c63334cf092b957f6aaa114");
}

TEST_F(Net, RequestsCarryTheCommonFieldsAndTheirSignature) {
    WallClock::Set(1.8e9);
    // An empty preference is left out of the common fields: lon is in the list of names below and
    // lat is not. A caller's own empty field is sent all the same.
    PlayerPrefsUtils::SetString("lat", "");
    PlayerPrefsUtils::SetString("lon", "116.4");
    const std::string longText(300, 'x');
    std::vector<std::string> heard;
    const HttpFields call{{"pf", "mine"}, {"empty", ""}, {"absent", std::nullopt}, {"name", "一马 当先&=%+"}};
    BaseHttpHelper::HttpMethod("users/login", call, [&](const std::string &text) { heard.push_back(text); });
    BaseHttpHelper::HttpMethod("users/report", {{"long", longText}}, [](const std::string &) {});
    // A call without an api sends nothing, which is why two requests and not three are expected.
    BaseHttpHelper::HttpMethod("", {}, [&](const std::string &) { FAIL(); });
    EXPECT_TRUE(heard.empty()) << "never inside the call";
    Settle();
    EXPECT_EQ(heard, std::vector<std::string>{"{}"});
    ASSERT_EQ(first.requests.size(), 2u);
    // Both requests are open at once and may arrive in either order.
    const bool inOrder = first.requests[0].path == "/api/users/login";
    const HttpRequest &login = first.requests[inOrder ? 0 : 1], &report = first.requests[inOrder ? 1 : 0];

    std::string names;
    for (const auto &[name, value] : Sent(login)) names += name + " ";
    // The order is part of the check: common fields first, then the caller's own, and the
    // signature h last. The caller's pf does not appear a second time, and the absent field is not
    // there.
    EXPECT_EQ(names, "pf pf_ver man mod sid verc ver ckey dno net fr code oaid lon tz empty name h ");
    EXPECT_EQ(login.contentType, "application/x-www-form-urlencoded");
    EXPECT_TRUE(report.contentType.starts_with("multipart/form-data"));

    const Form loginForm = Sent(login), reportForm = Sent(report);
    Fields fields(loginForm.begin(), loginForm.end()), longFields(reportForm.begin(), reportForm.end());
    EXPECT_EQ(fields["pf"], "android") << "common fields win";
    EXPECT_EQ(fields["name"], "一马 当先&=%+");
    EXPECT_EQ(fields["tz"], "1800000000");
    EXPECT_EQ(fields["code"], "lumbrell");
    EXPECT_EQ(fields["ckey"], key);
    EXPECT_EQ(fields["dno"].size(), 32u);
    EXPECT_EQ(fields["dno"], longFields["dno"]);
    EXPECT_EQ(longFields["long"], longText);
    // The server signs by itself.
    EXPECT_EQ(longFields["h"], Signature(longFields, key));
    fields["absent"] = "";
    EXPECT_EQ(fields["h"], Signature(fields, key)) << "an absent value is signed, but not sent";
}

TEST_F(Net, AFailedRequestGoesToTheOtherServerAndIsGivenUpAfterThree) {
    BothAnswer({"", 500});
    int calls = 0;
    // Both lists are emptied after each call, so the pair holds the tries of that one call, first
    // server and then second.
    const auto ask = [&](const std::string &api) {
        BaseHttpHelper::HttpMethod(api, {}, [&](const std::string &) { ++calls; });
        Settle();
        const auto counts = std::pair(first.requests.size(), second.requests.size());
        first.requests.clear();
        second.requests.clear();
        return counts;
    };
    // Three tries alternate between the servers: first, second, first. The first server failed
    // twice, yet its error_count is 1 like the other's.
    EXPECT_EQ(ask("hero/a"), std::pair(size_t(2), size_t(1)));
    for (const IPConfig &server : AppConstant::IPS()) EXPECT_EQ(server.error_count, 1) << server.ip;
    EXPECT_EQ(ask("hero/a"), std::pair(size_t(1), size_t(0))) << "no second try until it has answered";
    EXPECT_EQ(calls, 0);
    EXPECT_EQ(BaseHttpHelper::error_reason, "") << "nobody waits for this one";

    // One good answer gives the api its three tries back, as the failing call after it shows.
    first.answer = {"{}"};
    EXPECT_EQ(ask("hero/a"), std::pair(size_t(1), size_t(0)));
    EXPECT_EQ(calls, 1);
    first.answer = {"", 500};
    EXPECT_EQ(ask("hero/a"), std::pair(size_t(2), size_t(1)));

    // A whole address is asked where it says; the failure is charged to the base that was in use.
    const int before = AppConstant::IPS()[0].error_count;
    EXPECT_EQ(ask(second.Base() + "whole"), std::pair(size_t(0), size_t(3)));
    EXPECT_EQ(AppConstant::IPS()[0].error_count, before + 1);

    // Nobody listens at all.
    Settings::Set("server_first", "http://127.0.0.1:1/api/");
    // Without an answer neither callback runs; the failure shows only in error_reason.
    BaseHttpHelper::Call<BaseModel>(
        "http://127.0.0.1:1/api/off", {}, [](BaseModel &, const std::string &) { FAIL(); },
        [](const std::string &) { FAIL(); });
    Settle();
    EXPECT_EQ(BaseHttpHelper::error_reason, "网络数据异常！") << "whoever waits hears of it";
}

TEST_F(Net, ReSendsKeepTheNumberAndTheSeedOfTheirRequest) {
    BothAnswer({"", 500});
    for (const char *api : {"hero/a", "hero/b"}) {
        // The same seed before both calls gives both the same seed header, while the request
        // number must still differ. Each call is tried at first, second, first, so
        // first.requests[2] is where hero/b begins.
        Random::Seed(7);
        BaseHttpHelper::HttpMethod(api, {}, [](const std::string &) {});
        Settle();
    }
    ASSERT_EQ(first.requests.size(), 4u);
    const HttpRequest &sent = first.requests[0], &again = second.requests[0], &next = first.requests[2];
    EXPECT_EQ(sent.Header(RequestNumberHeader), again.Header(RequestNumberHeader));
    EXPECT_NE(sent.Header(RequestNumberHeader), next.Header(RequestNumberHeader)) << "whatever the seed is";
    EXPECT_NE(sent.Header(RequestSeedHeader), "");
    EXPECT_EQ(sent.Header(RequestSeedHeader), again.Header(RequestSeedHeader));
    EXPECT_EQ(sent.Header(RequestSeedHeader), next.Header(RequestSeedHeader));
}

TEST_F(Net, WritesAreCommittedBeforeARequestLeaves) {
    RunFrames(1);
    DBController::DB().Execute("UPDATE EmpUser SET score = 77");
    BaseHttpHelper::HttpMethod("hero/a", {}, [](const std::string &) {});
    Http::Wait(0);
    // The score is read through another Database than the game's own, which sees only what is
    // committed. Nothing is settled before, because the commit may not wait for the answer.
    Database nothing(":memory:");
    EXPECT_EQ(Call(nothing, {}, folder).Player().Int("SELECT score FROM EmpUser"), 77);
}

TEST_F(Net, ALateRefusalLeavesANewerSessionAlone) {
    first.answer = {R"({"error_code":-3,"error_reason":"登录已失效"})"};
    EmpUser::Data().sid = "old";
    HttpHelper::GetResources();
    // The refusal on its way belongs to the session "old". Had the sid stayed the same, error_code
    // -3 would end the session, as the guest's test below shows.
    EmpUser::Data().sid = "new";
    Settle();
    EXPECT_EQ(EmpUser::Sid(), "new");
}

TEST_F(Net, OnlySomeAnswersCount) {
    // One try means that the answer was accepted, three that it counted as a failure. A 200 counts
    // even when empty, a 201 only with an error_reason in it, and a 500 not even then.
    const struct {
        HttpResponse answer;
        size_t tries;
    } cases[] = {{{"", 200}, 1},   {{R"({"error_reason":""})", 201}, 1}, {{"{}", 201}, 3}, {{"", 204}, 3},
                 {{"{}", 302}, 3}, {{R"({"error_reason":"x"})", 500}, 3}};
    for (size_t i = 0; i < std::size(cases); ++i) {
        BothAnswer(cases[i].answer);
        const size_t before = Asked();
        int calls = 0;
        // Each case asks an api of its own, since one that has been given up gets a single try and
        // would spoil the count.
        BaseHttpHelper::HttpMethod("case/" + std::to_string(i), {}, [&](const std::string &) { ++calls; });
        Settle();
        EXPECT_EQ(Asked() - before, cases[i].tries) << cases[i].answer.status << cases[i].answer.body;
        EXPECT_EQ(calls, cases[i].tries == 1);
    }
}

TEST_F(Net, RepliesAreAcceptedRefusedOrNonsense) {
    const std::string broken = "网络数据异常！";
    // The first two texts after a good reply are empty or null and are refused with the general
    // message, as is an error_code without a reason. Text that is no JSON reaches neither callback
    // and leaves only error_reason.
    const struct {
        std::string text, accepted, refused, reason;
    } cases[] = {{R"({"id":7})", "7", "", ""},
                 {"", "", broken, broken},
                 {" null ", "", broken, broken},
                 {R"({"error_code":-1,"error_reason":"人满为患"})", "", "人满为患", "人满为患"},
                 {R"({"error_code":-1})", "", broken, broken},
                 {"<html>", "", "", broken}};
    for (const auto &[text, accepted, refused, reason] : cases) {
        BothAnswer({text});
        BaseHttpHelper::error_reason.clear();
        std::string took, refusal;
        BaseHttpHelper::Call<BaseModel>(
            "any", {}, [&](BaseModel &reply, const std::string &) { took = std::to_string(reply.id); },
            [&](const std::string &why) { refusal = why; });
        Settle();
        EXPECT_EQ(took, accepted) << text;
        EXPECT_EQ(refusal, refused) << text;
        EXPECT_EQ(BaseHttpHelper::error_reason, reason) << text;
    }
}

TEST_F(Net, TheGuestSignsInAndItsNextRequestsSaySo) {
    WallClock::Set(1.8e9);
    std::string heard;
    const HttpResult hear = [&](bool good, const std::string &text) { heard = (good ? "+" : "-") + text; };
    HttpUserHelper::invitationCode.Replace([] { return "abc"; });

    // The refusal carries a sid as well, which must not be taken over.
    first.answer = {R"({"error_code":-1,"error_reason":"x","sid":"no"})"};
    HttpUserHelper::UserRegisterOrLogin(hear);
    Settle();
    EXPECT_EQ(heard, "-x");
    EXPECT_EQ(EmpUser::Sid(), "");

    first.answer = {R"({"id":42,"sid":"secret-session"})"};
    HttpUserHelper::UserRegisterOrLogin(hear);
    Settle();
    EXPECT_EQ(heard, "+" + first.answer.body);
    EXPECT_EQ(Last()["register_type"], "tourist");
    EXPECT_EQ(Last()["c_sid"], "abc");
    EXPECT_EQ(EmpUser::GetData().sid, "secret-session") << "saved";
    EXPECT_EQ(EmpUser::Uid(), 42);
    EXPECT_EQ(EmpUser::PlayDay(), TimeHelper::PlayDay());

    first.answer = {"{}"};
    HttpHelper::DeviceActive(hear);
    Settle();
    EXPECT_EQ(heard, "+激活成功！");
    EXPECT_EQ(Last()["sid"], "secret-session");
    EXPECT_EQ(Last()["rooted"] + Last()["emulator"], "00");
    EXPECT_TRUE(EmpUser::GetData().active);

    HttpUserHelper::UsersReportLV(300, 5, [](const std::string &) { FAIL() << "nobody reads the answer"; });
    Settle();
    EXPECT_EQ(first.requests.back().path, "/api/users/report_lv");
    EXPECT_EQ(Last()["type"] + " " + Last()["lv"], "300 5");

    // Another session took over: the next start signs in again.
    first.answer = {R"({"error_code":-3,"error_reason":"登录已失效"})"};
    HttpHelper::GetResources();
    Settle();
    EXPECT_FALSE(EmpUser::IsRegistered());
    EXPECT_EQ(BaseHttpHelper::error_reason, "登录已失效");
}

TEST_F(Net, ResourcesComeFromTheServer) {
    first.answer = {R"({"lists":[{"prop_type":5,"num":777,"updated_at":1800000000}]})"};
    std::string heard;
    HttpHelper::GetResources([&](const std::string &text) { heard = text; });
    Settle();
    EXPECT_EQ(heard, first.answer.body);
    EXPECT_EQ(EmpResource::Get(BlockPropType::MainGold)->num, 777);
    EXPECT_TRUE(EmpResource::IsUpdated);
}

TEST_F(Net, HeroTasksBeginOnlyWhenTheServerAgrees) {
    std::vector<int> begun;
    const auto activate = [&] {
        EmpUser::HeroActiveTask("seven", [&](ActiveTask &task) { begun.push_back(task.active_seven_task_at); });
        Settle();
    };
    // The refusal comes first, so the single entry in begun can only be from the second answer.
    first.answer = {R"({"error_code":-2,"error_reason":"稍后再试"})"};
    activate();
    first.answer = {R"({"active_seven_task_at":1800000000})"};
    activate();
    EXPECT_EQ(begun, std::vector<int>{1800000000});
    EXPECT_EQ(Last()["type"], "seven");
}

TEST_F(Net, TroubleIsLoggedWithoutSecrets) {
    EmpUser::Data().sid = "secret-session";
    BothAnswer({"", 500});
    testing::internal::CaptureStderr();
    BaseHttpHelper::Call<BaseModel>("hero/a", {}, [](BaseModel &, const std::string &) {});
    Settle();
    first.answer = {"{}"};
    // The callback throws while the answer is being handled. Settle has to go on, and the fault
    // has to end up in the log under the name of its api.
    BaseHttpHelper::HttpMethod("hero/b", {}, [](const std::string &) { throw std::runtime_error("a fault"); });
    Settle();
    const std::string said = testing::internal::GetCapturedStderr() + Logs::DebugEx();
    EXPECT_NE(said.find("a fault"), std::string::npos);
    EXPECT_NE(said.find("hero/a 500"), std::string::npos);
    for (const std::string &secret : {key, std::string("secret-session")})
        EXPECT_EQ(said.find(secret), std::string::npos);
    EXPECT_TRUE(Logged("hero/b: a fault"));
}
