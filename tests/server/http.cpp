/*
 * Tests the server's HTTP side at three depths: an HttpServer inside the test over loopback
 * sockets, the parsers TakeRequest and ReadForm called directly, and the server program run as a
 * child process. In the socket tests the clients connect and send first, the test then turns the
 * server by hand through Serve, and only after that does it read what came back. The parser tests
 * need no socket, since TakeRequest works on a string of received bytes. The program test starts
 * the child over two pipes, learns the port from its output and ends it by closing its input.
 */
#include <gtest/gtest.h>

#include <cstdio>
#include <deque>
#include <filesystem>
#include <random>

#include <netinet/in.h>
#include <sys/resource.h>
#include <sys/socket.h>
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
using namespace Orvane::Game::Lumbrell;

// A client that sends a text and reads only when it is asked to.
class Client {
public:
    // Connecting succeeds before the server has taken a turn, because the system completes it for
    // a listening socket. MSG_NOSIGNAL turns a connection that is already gone into a failed
    // expectation instead of a SIGPIPE that would end the whole test program.
    Client(int port, const std::string &text) : socket(::socket(AF_INET, SOCK_STREAM, 0)) {
        const sockaddr_in address{AF_INET, htons(uint16_t(port)), {htonl(INADDR_LOOPBACK)}};
        EXPECT_EQ(connect(socket, reinterpret_cast<const sockaddr *>(&address), sizeof address), 0);
        EXPECT_EQ(send(socket, text.data(), text.size(), MSG_NOSIGNAL), std::ssize(text));
    }
    ~Client() { close(socket); }
    // A copy would close the same descriptor twice.
    Client(const Client &) = delete;

    // What has arrived since the last call.
    std::string Read() const {
        std::string text;
        char part[65536];
        // MSG_DONTWAIT gives -1 when nothing is waiting and 0 at the end of the connection. Both
        // end the loop, so Read never blocks and does not tell the two apart.
        for (ssize_t got; (got = recv(socket, part, sizeof part, MSG_DONTWAIT)) > 0;) text.append(part, size_t(got));
        return text;
    }
    // Whether the server has ended the connection.
    bool IsClosed() const {
        char byte;
        // Gives 0 only when the other side has closed and everything it sent was read. Unread data
        // gives 1 and loses that byte to a later Read, and an open but quiet connection gives -1.
        return recv(socket, &byte, 1, MSG_DONTWAIT) == 0;
    }

private:
    int socket;
};

// A server that counts its requests.
class Crowd : public testing::Test {
protected:
    // Lets the server take so many turns.
    void Serve(int steps) {
        for (int step = 0; step < steps; ++step) server.Step(std::chrono::milliseconds(1));
    }
    // Connects so many clients that all send this text.
    std::deque<Client> Connect(int count, const std::string &text) const {
        // A deque builds each client in place and does not move the others as it grows, which
        // Client needs because it can be neither copied nor moved.
        std::deque<Client> clients;
        for (int i = 0; i < count; ++i) clients.emplace_back(server.Port(), text);
        return clients;
    }

    const std::string request = "GET / HTTP/1.1\r\n\r\n";
    std::string answer = "here";
    int answered = 0;
    // Declared after answer and answered, which the handler uses through this: members are built
    // in order and destroyed in reverse, so both outlive the server. Port 0 lets the system choose
    // a free port, which Port() then tells.
    HttpServer server{0, [this](const HttpRequest &) {
                          ++answered;
                          return HttpResponse{answer};
                      }};
};

TEST_F(Crowd, TwoHundredAtOnceAreAllAnswered) {
    const std::deque<Client> clients = Connect(200, request);
    // Thirty turns for 200 clients are enough only if one turn can deal with several of them,
    // about seven on average.
    Serve(30);
    for (const Client &client : clients) EXPECT_TRUE(client.Read().ends_with("here"));
}

TEST_F(Crowd, TheOldestIdleClientMakesRoom) {
    rlimit files{};
    getrlimit(RLIMIT_NOFILE, &files);
    // The clients and the server's ends of their connections are all descriptors of this one
    // process: 520 clients can need about 1040, more than the common soft limit of 1024.
    files.rlim_cur = files.rlim_max;
    setrlimit(RLIMIT_NOFILE, &files);
    // The text breaks off inside the request line, so there is nothing to answer yet and these
    // connections stay idle.
    const std::deque<Client> slow = Connect(520, "GET / HT");
    Serve(40);
    const Client game(server.Port(), request);
    Serve(5);
    EXPECT_TRUE(game.Read().ends_with("here"));
    // The first to connect has had to give way to the new client, while the last of the 520 is
    // still connected.
    EXPECT_TRUE(slow.front().IsClosed());
    EXPECT_FALSE(slow.back().IsClosed());
}

TEST_F(Crowd, PipelinedRequestsWaitUntilTheirAnswersAreRead) {
    constexpr int Requests = 300;
    // 300 answers of 200000 bytes make 60 MB, far more than the sockets buffer. While the client
    // reads nothing, the server has to stop answering: fewer than 100 answers means under 20 MB.
    // The requests themselves are only 300 times 18 bytes, so sending them does not block.
    answer = std::string(200000, '.');
    std::string requests;
    for (int i = 0; i < Requests; ++i) requests += request;
    const Client client(server.Port(), requests);
    Serve(Requests);
    EXPECT_LT(answered, Requests / 3) << "only what the system's buffers hold";
    // Each round empties the client's side and gives the server one turn to go on. The limit of
    // 3000 rounds makes a server that stalls fail the test instead of hanging it.
    for (int round = 0; round < 10 * Requests && answered < Requests; ++round) {
        client.Read();
        Serve(1);
    }
    EXPECT_EQ(answered, Requests);
}

TEST(ServerHttp, ReadsRequestsAsTheyCome) {
    const std::string text =
        "POST /a?b HTTP/1.1\r\ncontent-TYPE: x/y\r\nContent-Length: 3\r\n\r\nabcGET / HTTP/1.0\r\n\r\n";
    std::string received;
    HttpRequest request;
    size_t at = 0;
    // TakeRequest gives 0 while the request is incomplete and is asked before each new byte. The
    // loop ends once the "c" of the body is in, with at on the "G" of the second request.
    for (; at < text.size() && TakeRequest(received, request) == 0; ++at) received += text[at];
    EXPECT_EQ(request.Header("Content-Type"), "x/y");
    // The path comes without its query: "/a", then "x/y", then the three bytes of the body.
    EXPECT_EQ(request.path + request.contentType + request.body, "/ax/yabc");
    received += text.substr(at);
    EXPECT_EQ(TakeRequest(received, request), 200);
    EXPECT_TRUE(request.method == "GET" && !request.keepAlive && received.empty());

    // Each head gets the blank line that ends it but no body, so both 413 cases are decided by the
    // announced length alone. The longer of the two numbers would not even fit into 64 bits.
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
    // The three escaped bytes are one character in UTF-8 and the plus is a space. Empty values and
    // an empty name are kept.
    EXPECT_EQ(form, (Form{{"a", "李 b"}, {"c", ""}, {"d", ""}, {"", "x"}}));
    form.clear();
    // The line "--Y" looks like a boundary but is not the announced X, so it belongs to the value,
    // together with the line break before it. The break before "--X" belongs to the boundary.
    const std::string parts = "--X\r\nContent-Disposition: form-data; name=\"a\"\r\n\r\nline\r\n--Y\r\n--X\r\n"
                              "Content-Disposition: form-data; name=\"b\"\r\n\r\n\r\n--X--\r\n";
    EXPECT_TRUE(ReadForm("multipart/form-data; boundary=X", parts, form));
    EXPECT_EQ(form, (Form{{"a", "line\r\n--Y"}, {"b", ""}}));
    for (const char *bad : {"a=%", "a=%G0", "a=%4"})
        EXPECT_FALSE(ReadForm("application/x-www-form-urlencoded", bad, form)) << bad;
    EXPECT_FALSE(ReadForm("text/plain", "a=1", form));
    EXPECT_FALSE(ReadForm("multipart/form-data", parts, form));

    // The fixed seed makes the same damage in every run. Nothing is expected of the results: the
    // parsers only have to return, whatever they are given.
    std::mt19937 random(7);
    for (int round = 0; round < 20000; ++round) {
        std::string damaged =
            "POST /api/x HTTP/1.1\r\nContent-Type: multipart/form-data; boundary=X\r\nContent-Length: 50\r\n\r\n" +
            parts;
        for (int i = 0; i < 4; ++i) {
            // The text is never empty here, since four rounds erase at most 32 bytes of it.
            const size_t at = random() % damaged.size();
            if (random() % 2) damaged.erase(at, random() % 9);
            else damaged[at] = char(random());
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
    // The single bar calls pipe twice in any case, and the result is 0 only if both succeeded.
    ASSERT_EQ(pipe(input) | pipe(output), 0);
    const pid_t child = fork();
    if (child == 0) {
        dup2(input[0], 0);
        dup2(output[1], 1);
        // The child must not keep input[1]: as a holder of the writing end it would never see its
        // own input end.
        for (const int end : {input[0], input[1], output[0], output[1]}) close(end);
        execl(program.c_str(), "server", "--data", folder.c_str(), "--with-parent", nullptr);
        // Reached only if execl fails. _exit keeps the copied test program from running its exit
        // handlers a second time.
        _exit(127);
    }
    close(input[0]);
    // With this copy closed, the read below ends if the child dies without a word, instead of
    // waiting forever.
    close(output[1]);
    char line[64] = "";
    ASSERT_GT(read(output[0], line, sizeof line - 1), 5);
    const std::string port = Trimmed(std::string(line).substr(5));
    // Searching backwards from position 0 can match only at the start, so this asks whether the
    // file begins with the port and a token. A missing file counts as empty and fails.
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
    EXPECT_EQ(answers.size(), 40u);
    for (const std::string &answer : answers) EXPECT_NE(answer.find("签名错误！"), std::string::npos);

    // This is the last writing end, so the child now reads the end of its input. It has to exit by
    // itself with code 0 and take its run file away.
    close(input[1]);
    int status = -1;
    EXPECT_EQ(waitpid(child, &status, 0), child);
    EXPECT_EQ(status, 0);
    EXPECT_FALSE(fs::exists(folder / "server.run"));
    fs::remove_all(folder);
}

}  // namespace
