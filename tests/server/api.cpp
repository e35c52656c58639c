// What every endpoint can rely on.
#include "data/purse/EmpResource.h"
#include "engine/storage.h"
#include "engine/time.h"
#include "support/errors.h"

#include "ServerTest.h"
#include "foundation/net/Recall.h"
#include "server/answers.h"

using namespace Orvane::Game::Lumbrell;

namespace {

// What the endpoint "test/work" does.
std::function<int(Call &)> work;

// Answers with the number that the test's work gives.
BaseModel Work(Call &call) {
    BaseModel reply;
    reply.id = work(call);
    return reply;
}
// The endpoint is registered before any test begins, but `work` is looked up at each call, so a
// test must set it before it asks.
const AddEndpoint testWork("test/work", "value", Work);

// Gives each test one endpoint whose behaviour it chooses: the test puts a function into `work`,
// and the function's number comes back as the reply's id.
class Endpoints : public ServerTest {
protected:
    // The reply of the test's endpoint.
    BaseModel Try(const std::string &value = "") { return Ask("test/work", {{"value", value}}); }
    // The error code for fields that are posted as they are.
    RefusalCode CodeOf(const std::string &path, const FormFields &fields) {
        // This goes through Post alone, so nothing is signed here and the request number stays
        // that of the last Ask.
        BaseModel reply;
        EXPECT_TRUE(Json::Read(Post("/api/" + path, fields).body, reply));
        return RefusalCode(reply.error_code);
    }
    // Gives an order as a script does; the status.
    int Order(const std::string &endpoint, const std::string &answer, const std::string &text = "") {
        // The token is read from the running server each time, because Restart puts another server
        // object in its place.
        return Post("/control", {{"endpoint", endpoint}, {"answer", answer}, {"text", text}, {"token", api->Token()}})
            .status;
    }
};

// Counts in the guest's row, and gives the count.
int Count(Call &call) {
    // The column serves only as a counter that is stored in the guest's row. It shows how often
    // the work was really done and kept: an undone or repeated request must not raise it.
    ++call.user.active_seven_task_at;
    call.db.Update(call.user);
    return call.user.active_seven_task_at;
}

// In the example below the fields are given out of order and with an "h". The signed text has them
// sorted by name, leaves "h" out and keeps the empty "c".
TEST_F(Endpoints, TakeOnlyWhatIsSigned) {
    // md5(md5("a=1&b=2&c=") + "k" + "k").
    EXPECT_EQ(Signature({{"b", "2"}, {"a", "1"}, {"c", ""}, {"h", "x"}}, "k"), "95a48c530026dcf1257ab228f4297172");
    work = Count;
    FormFields fields = Signed({{"value", ""}});
    fields.erase("value");
    fields.erase("oaid");
    EXPECT_EQ(CodeOf("test/work", fields), RefusalCode{}) << "a field without a value is signed, but not sent";
    // The value changes after the signing, so the old signature no longer fits.
    fields["value"] = "1";
    EXPECT_EQ(CodeOf("test/work", fields), RefusalCode::Signature);
    EXPECT_EQ(CodeOf("versions/get", {}), RefusalCode::Signature);
    EXPECT_EQ(CodeOf("no/such", Signed({})), RefusalCode::UnknownEndpoint);

    EXPECT_EQ(CodeOf("versions/get", Signed({{"ckey", "mine"}})), RefusalCode::Signature);
    // The server is not restarted between the two calls, so it has to notice the new key while it
    // runs.
    DataFolder::Write("server.keys", "mine\n");
    EXPECT_EQ(CodeOf("versions/get", Signed({{"ckey", "mine"}})), RefusalCode{}) << "keys may come later";
    // The body is written by hand, because FormFields can hold a name only once.
    EXPECT_EQ(api->Answer({"POST", "/api/versions/get", "application/x-www-form-urlencoded", "a=1&a=2"}).status, 400);
}

TEST_F(Endpoints, RefuseFieldsThatDoNotFit) {
    // Each case has a reader, texts with the number they must give, and texts to refuse.
    // 4294967303 is 2^32 + 7 and would pass as 7 if it were cut to 32 bits. The reader of 1,234.5
    // doubles it to 2469, so that the half is not lost in the int. The last id of "4,9,2" is 2,
    // which shows that ids keep their order; repeated ids, zero and more than three are refused.
    const struct {
        std::function<int(Call &)> read;
        std::map<std::string, int> good;
        std::vector<std::string> bad;
    } cases[] = {
        {[](Call &call) { return call.Int("value"); }, {{"-7", -7}}, {"4294967303", "", "yes", "1.5", "7x"}},
        {[](Call &call) { return call.Int("value", 1, 20); }, {{"1", 1}, {"20", 20}}, {"0", "21"}},
        {[](Call &call) { return int(2 * call.Number("value", 0, 5000)); }, {{"1,234.5", 2469}}, {"nan", "-1", "inf"}},
        {[](Call &call) { return call.Ids("value", 3).back(); },
         {{"4", 4}, {"4,9,2", 2}},
         {"", "4,4", "4,", "0", "1,2,3,4", "4294967303", "1) OR (1"}},
        {[](Call &call) { return int(call.Enum<BlockPropType>("value")); }, {{"5", 5}}, {"14", "MainGold"}},
    };
    for (const auto &[read, good, bad] : cases) {
        work = read;
        for (const auto &[text, number] : good) EXPECT_EQ(Try(text).id, number) << text;
        for (const std::string &text : bad) EXPECT_EQ(Try(text).error_reason, "参数错误：value") << text;
    }
}

TEST_F(Endpoints, ARefusalUndoesWhatWasWritten) {
    // The count is written before the refusal. If that write stayed, the paid call at the end
    // would give 2 and not 1.
    work = [](Call &call) {
        const int count = Count(call);
        Require(call.Has("value"), "金币不足！");
        return count;
    };
    const BaseModel refused = Try();
    EXPECT_EQ(RefusalCode(refused.error_code), RefusalCode::Rule);
    EXPECT_EQ(refused.error_reason, "金币不足！");
    EXPECT_EQ(refused.now_at, now);
    EXPECT_EQ(Try("paid").id, 1);
}

TEST_F(Endpoints, ReadTheShippedRowsAndThePlayersButWriteNeither) {
    // Only the copy in the data folder is changed, so 77 must show through Player and not through
    // Shipped.
    Player().Execute("UPDATE EmpResource SET num = 77 WHERE prop_type = ?", BlockPropType::MainLand);
    const auto land = [](Database &db) {
        return int(
            db.First<EmpResource>("SELECT * FROM EmpResource WHERE prop_type = ?", BlockPropType::MainLand)->num);
    };
    work = [&](Call &call) { return land(call.Has("value") ? call.Shipped() : call.Player()); };
    EXPECT_EQ(Try().id, 77);
    EXPECT_GT(Try("shipped").id, 77);

    // The statement changes no value, but it is still a write, so both databases must turn it
    // down.
    work = [](Call &call) {
        return (call.Has("value") ? call.Shipped() : call.Player()).Execute("UPDATE EmpResource SET num = num");
    };
    for (const char *which : {"", "shipped"}) {
        EXPECT_EQ(RefusalCode(Try(which).error_code), RefusalCode::Broken);
        EXPECT_TRUE(Logged("readonly"));
    }
}

TEST_F(Endpoints, CountDaysByTheCallersTime) {
    work = [](Call &call) { return call.Has("value") ? call.PlayDay() : call.LocalDay(); };
    const int playDay = Try("play").id;
    const int localDay = Try().id;
    // From 16:00 on: the play day turns at 20:00, the local day at midnight.
    for (int hour = 17; hour <= 25; ++hour) {
        now += Hour;
        EXPECT_EQ(Try().now_at, now);
        EXPECT_EQ(Try().id, localDay + (hour >= 24)) << hour;
        EXPECT_TRUE(hour == 20 || Try("play").id == playDay + (hour > 20)) << hour;
    }
}

TEST_F(Endpoints, DrawRandomNumbersFromTheGamesSeed) {
    work = [](Call &) { return Random::Range(0, 1 << 30); };
    const auto drawAsNewGuest = [&](int gameSeed) {
        // A new device name makes a new guest, who has no earlier answers under these request
        // numbers. The number is set after Login, so the two draws are always requests 101 and
        // 102. The braces of the pair make sure that they are asked from left to right.
        dno += "'";
        Login();
        seed = gameSeed;
        requestNumber = 100;
        return std::pair{Try().id, Try().id};
    };
    const auto first = drawAsNewGuest(1);
    EXPECT_NE(first.first, first.second);
    EXPECT_NE(drawAsNewGuest(2), first);
    EXPECT_EQ(drawAsNewGuest(1), first);
}

TEST_F(Endpoints, AReSendGetsTheFirstAnswerAndDoesNothing) {
    work = Count;
    // The next two answers are lost after the work is done: the client sees status 500, yet the
    // count is already 1.
    Order("test/work", "lose", "2");
    ++requestNumber;
    for (int lost = 0; lost < 2; ++lost) EXPECT_EQ(Post("/api/test/work", Signed({{"value", ""}})).status, 500);
    EXPECT_EQ(Own().Int("SELECT active_seven_task_at FROM ServerUser"), 1);
    EXPECT_EQ(AskAgain("test/work", {{"value", ""}}).id, 1);
    // The kept answer must outlive the server object. The later time also changes the "tz" field
    // and the signature, and the request must still count as the same one, since its number is the
    // same.
    Restart();
    now += 30;
    EXPECT_EQ(AskAgain("test/work", {{"value", ""}}).id, 1);
    EXPECT_EQ(Try().id, 2);
}

TEST_F(Endpoints, ALostAnswerIsRecalledAndARequestThatHasNotComeIsVoid) {
    work = Count;
    // The number of the earlier request travels as a field; the question itself is a new request
    // with its own number.
    const auto recalled = [this](int number) {
        BaseModel answer;
        const FormFields earlier{{"api", "test/work"}, {"number", std::to_string(number)}};
        EXPECT_TRUE(Json::Read(Ask<Recall>(Recall::Api, earlier).answer, answer));
        return answer;
    };
    Try();
    const int made = requestNumber, late = 9999;
    // Many more answers than KeptAnswers come in between, and the first one must still be found.
    for (int others = 0; others < 3 * KeptAnswers; ++others) Ask("hero/get_resources");
    EXPECT_EQ(recalled(made).id, 1);
    EXPECT_LT(recalled(late).error_code, 0);
    // Request 9999 arrives only after the server has said that it never came. It must be refused
    // now, or the client would have been told wrong; the next count is therefore 2 and not 3.
    requestNumber = late;
    EXPECT_LT(AskAgain("test/work", {{"value", ""}}).error_code, 0);
    EXPECT_EQ(Try().id, 2);

    dno = "second device";
    Login();
    EXPECT_LT(recalled(made).error_code, 0) << "it was another guest's";
}

TEST_F(Endpoints, TakeOrdersOnlyWithTheToken) {
    work = Count;
    EXPECT_EQ(Post("/control", {{"endpoint", "*"}, {"answer", "fail"}, {"token", "guess"}}).status, 403);
    EXPECT_EQ(Post("/control", {{"endpoint", "*"}, {"answer", "fail"}}).status, 403);
    // The token is right here, so the 400 is for the unknown order.
    EXPECT_EQ(Order("*", "dance"), 400);
    EXPECT_EQ(Order("test/work", "refuse", "今日休息"), 200);
    EXPECT_EQ(Try().error_reason, "今日休息");
    EXPECT_EQ(Ask("versions/get").error_code, 0);
    // An empty answer lifts the order. The count then begins at 1, which shows that the refused
    // call did no work.
    Order("test/work", "");
    EXPECT_EQ(Try().id, 1);
    Order("*", "nonsense");
    BaseModel reply;
    EXPECT_FALSE(Json::Read(Post("/api/versions/get", Signed({})).body, reply));
    // A new order for "*" takes the place of the one before: the reply is now a plain failure and
    // no longer an unreadable body.
    Order("*", "fail");
    EXPECT_EQ(Post("/api/versions/get", Signed({})).status, 500);
}

}  // namespace
