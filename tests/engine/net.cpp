/*
 * Runs the Http calls against a small server on the loopback address, which sends back raw
 * prepared bytes from a thread of its own. A request is started first, then the open transfers are
 * waited for, and a frame of the world hands the result to the callback. Tests of delays and
 * time-outs run further frames by hand, because those are measured in frames and not by the clock.
 * What the server received can be checked once the reply has arrived.
 */
#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <filesystem>
#include <thread>

#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/net.h"
#include "engine/resources.h"
#include "support/errors.h"

namespace {

namespace fs = std::filesystem;

// Answers each connection with a text that the request's path chooses, and keeps what it was sent.
class Peer {
public:
    explicit Peer(std::map<std::string, std::string> answers) : answers(std::move(answers)) {
        listener = socket(AF_INET, SOCK_STREAM, 0);
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        // The port is still zero from the initialiser, so the system picks a free one; getsockname
        // then tells which, for the base address.
        bind(listener, reinterpret_cast<sockaddr *>(&address), size);
        listen(listener, 16);
        getsockname(listener, reinterpret_cast<sockaddr *>(&address), &size);
        base = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port)) + "/";
        // Started last, since the thread uses the listener at once.
        worker = std::thread([this] { Serve(); });
    }
    ~Peer() {
        // Wakes the thread out of accept, which then fails and ends its loop. Closing waits for
        // the join, so that the thread never uses a descriptor that is already closed.
        shutdown(listener, SHUT_RDWR);
        worker.join();
        close(listener);
    }

    std::string base, received;

private:
    void Serve() {
        for (int client; (client = accept(listener, nullptr, nullptr)) >= 0; close(client)) {
            std::string request;
            char buffer[4096];
            // A request is whole once the blank line is there and, if a length is given, that many
            // bytes after it. With the blank line at 100 and a length of 20, that is 124 bytes; 16
            // skips the header's own name.
            const auto complete = [&] {
                const size_t head = request.find("\r\n\r\n"), length = request.find("Content-Length: ");
                if (head == std::string::npos) return false;
                return length == std::string::npos ||
                       request.size() >= head + 4 + std::stoul(request.substr(length + 16));
            };
            // Completeness is tested before each recv, which would otherwise block on a client
            // that is itself waiting for the answer.
            for (ssize_t got; !complete() && (got = recv(client, buffer, sizeof buffer, 0)) > 0;)
                request.append(buffer, size_t(got));
            // Stored before the answer goes out, so a test that has its reply finds the matching
            // request here. Each connection overwrites the last.
            received = request;
            // For "POST /form HTTP/1.1" this is 6, and the text up to the next space is "form". An
            // unknown path gets an empty answer: the connection just closes.
            const size_t path = request.find('/') + 1;
            const std::string &answer = answers[request.substr(path, request.find(' ', path) - path)];
            if (!answer.empty()) send(client, answer.data(), answer.size(), MSG_NOSIGNAL);
        }
    }

    int listener;
    std::map<std::string, std::string> answers;
    std::thread worker;
};

// Header lines in more must each end in \r\n. The length counts bytes, so "好" gives 3.
std::string Answer(const std::string &status, const std::string &body, const std::string &more = "") {
    return "HTTP/1.1 " + status + "\r\n" + more + "Content-Length: " + std::to_string(body.size()) +
           "\r\nConnection: close\r\n\r\n" + body;
}

void Settle() {
    while (Http::Open()) Http::Wait(5);
    // Callbacks run in a frame, not while waiting, so one has to follow the last transfer.
    World::Get().Frame();
}

Http::Reply Ask(const std::string &address, const Http::Fields &fields = {}, float timeOut = 5) {
    std::optional<Http::Reply> reply;
    Http::Post(address, fields, timeOut, [&](const Http::Reply &got) { reply = got; });
    EXPECT_FALSE(reply) << "inside the call";
    Settle();
    // Status -1 tells a callback that never ran from a failed request, which reports 0.
    return reply.value_or(Http::Reply{-1, "", "no callback"});
}

TEST(Http, FormsGoOutInOrderAndLongOnesInParts) {
    Peer peer({{"form", Answer("200 OK", "好")}});
    EXPECT_EQ(Ask(peer.base + "form", {{"name", "李 白&="}, {"empty", ""}, {"mark", "-_.~*"}}).body, "好");
    EXPECT_NE(peer.received.find("application/x-www-form-urlencoded"), std::string::npos);
    // Each UTF-8 byte is escaped, so 李 becomes three escapes; a space is %20, not a plus, and an
    // empty field keeps its name.
    EXPECT_NE(peer.received.find("\r\n\r\nname=%E6%9D%8E%20%E7%99%BD%26%3D&empty=&mark=-_.~%2A"), std::string::npos);

    std::string text;
    for (int i = 0; i < 256; ++i) text += "诗";
    Ask(peer.base + "form", {{"poem", text}});
    EXPECT_NE(peer.received.find("urlencoded"), std::string::npos) << "256 characters, not bytes";
    // At 257 characters the limit is passed, and the one long field turns the whole form into
    // parts.
    Ask(peer.base + "form", {{"a", "1"}, {"poem", text + "词"}});
    EXPECT_NE(peer.received.find("multipart/form-data; boundary="), std::string::npos);
    EXPECT_NE(peer.received.find("name=\"poem\"\r\n\r\n" + text + "词\r\n"), std::string::npos);
}

TEST(Http, FailuresComeAsRepliesToo) {
    Peer peer({{"error", Answer("500 Broken", "oh")},
               {"away", Answer("302 Found", "", "Location: http://127.0.0.1:1/\r\n")},
               {"cut", "HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf"}});
    EXPECT_EQ(Ask(peer.base + "error").status, 500);
    EXPECT_EQ(Ask(peer.base + "away").status, 302) << "a signed form is never sent on";
    const Http::Reply cut = Ask(peer.base + "cut");
    // Four of the promised 100 bytes arrive; the fragment is dropped rather than passed on as a
    // body.
    EXPECT_TRUE(cut.status == 0 && cut.body.empty() && !cut.error.empty());
    for (const char *address : {"http://127.0.0.1:1/", "file:///etc/passwd", "", "nonsense://"})
        EXPECT_TRUE(Ask(address).status == 0) << address;

    // What a callback throws stays at the border.
    Http::Post(peer.base + "error", {}, 5, [](const Http::Reply &) { throw std::runtime_error("broken"); });
    Settle();
    EXPECT_EQ(Log::Errors(), 1);
    EXPECT_TRUE(Logged("/error: broken"));
}

TEST(Http, DelaysAndSilenceAreCountedInGameTime) {
    Peer peer({{"form", Answer("200 OK", "yes")}});
    std::vector<std::string> replies;
    const auto note = [&](const Http::Reply &reply) { replies.push_back(reply.status ? reply.body : reply.error); };
    Http::SetDelay(0.5f);
    Http::Post(peer.base + "form", {}, 5, note);
    Settle();
    // With the frame in Settle this makes 28, just short of the delay; three more make 31. That
    // fits half a second at 60 frames a second.
    for (int i = 0; i < 27; ++i) World::Get().Frame();
    EXPECT_TRUE(replies.empty());
    for (int i = 0; i < 3; ++i) World::Get().Frame();
    EXPECT_EQ(replies, std::vector<std::string>{"yes"});

    Http::SetDelay(0);
    Http::SetSilent(true);
    Http::Post(peer.base + "form", {}, 2, note);
    EXPECT_EQ(Http::Open(), 0) << "frames pass meanwhile";
    // Two seconds are 120 frames at that rate: nothing may come after 118, and the time-out must
    // have come by 122.
    for (int i = 0; i < 118; ++i) World::Get().Frame();
    EXPECT_EQ(replies.size(), 1u);
    for (int i = 0; i < 4; ++i) World::Get().Frame();
    EXPECT_EQ(replies.back(), "no answer in time");
}

TEST(Http, DownloadsAreWholeOrNotThere) {
    // The process id keeps test runs at the same time out of each other's folder.
    const fs::path folder = fs::temp_directory_path() / ("downloads" + std::to_string(getpid()));
    const std::string package(300000, 'x'), file = (folder / "data" / "package").string();
    Peer peer({{"package", Answer("200 OK", package)},
               {"missing", Answer("404 Not Found", "no")},
               {"cut", "HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf"},
               {"plain", Answer("302 Found", "", "Location: http://example.com/\r\n")}});
    const auto fetch = [](const std::string &address, const std::string &to) {
        Http::Download result;
        Http::Get(address, to, {}, [&](const Http::Download &download) { result = download; });
        Settle();
        return result;
    };
    for (const char *path : {"missing", "cut", "plain"}) {
        const Http::Download download = fetch(peer.base + path, file);
        EXPECT_TRUE(!download.complete && !download.saveFailed && !download.error.empty()) << path;
        // The folder has to exist even after a failed download, and to hold no partial file.
        EXPECT_TRUE(fs::is_empty(folder / "data")) << path;
    }
    const Http::Download done = fetch(peer.base + "package", file);
    EXPECT_TRUE(done.complete) << done.error;
    EXPECT_EQ(done.bytes, int64_t(package.size()));
    EXPECT_EQ(Resources::ReadFile(file), package);
    fetch(peer.base + "missing", file);
    EXPECT_EQ(Resources::ReadFile(file), package) << "an old file stays until a new one is whole";

    for (const char *address :
         {"http://example.com/package", "http://127.0.0.1@example.com/", "http://127.0.0.1.example.com/"})
        EXPECT_EQ(fetch(address, file).error, "the address is not secure") << address;
    // The package saved above is a file, so nothing can be created below it. The transfer itself
    // works, and saveFailed tells this case from a network failure.
    const Http::Download unsaved =
        fetch(peer.base + "package", (folder / "data" / "package" / "below a file").string());
    EXPECT_TRUE(unsaved.saveFailed && !unsaved.complete);
    fs::remove_all(folder);
}

}  // namespace
