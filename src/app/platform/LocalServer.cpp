#include "app/platform/LocalServer.h"

#include <fcntl.h>
#include <poll.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <csignal>
#include <filesystem>
#include <sstream>

#include "engine/format.h"
#include "engine/game.h"
#include "engine/log.h"
#include "engine/net.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "foundation/util/Settings.h"

extern char **environ;

namespace Orvane::Game::Lumbrell::LocalServer {

namespace {

constexpr std::array Addresses{"server_first", "server_second", "server_development", "user_agreement",
                               "privacy_policy"};
constexpr int PatienceMilliseconds = 5000;

struct Server {
    pid_t process = 0;
    // While this end stays open the server runs; the system closes it when the game ends, however that happens.
    int lifeline = -1;
    // The port that the settings name. A server that starts again takes the same one.
    std::string port = "8600";
    bool started = false;
    // It should be running: it was started and not stopped.
    bool wanted = false;
};
Server server;

// Whether an address is that of this server.
bool IsLocal(const std::string &address) {
    return address.find("//127.0.0.1:" + server.port + "/") != address.npos ||
           address.find("//localhost:" + server.port + "/") != address.npos;
}

// Whether any setting names this server.
bool IsWanted() {
    for (const char *name : Addresses)
        if (IsLocal(Settings::Text(name))) return true;
    return false;
}

// Puts the server's real port into the settings that name it.
void UsePort(const std::string &port) {
    for (const char *name : Addresses) {
        std::string address = Settings::Text(name);
        if (!IsLocal(address)) continue;
        address.replace(address.find(":" + server.port + "/") + 1, server.port.size(), port);
        Settings::Set(name, address);
    }
    server.port = port;
}

// The line "port N" that the server prints when it listens; empty when none comes.
std::string ReadPort(int output) {
    std::string text;
    pollfd waiting{output, POLLIN, 0};
    while (text.find('\n') == text.npos && poll(&waiting, 1, PatienceMilliseconds) > 0) {
        char part[64];
        const ssize_t count = read(output, part, sizeof part);
        if (count <= 0) break;
        text.append(part, size_t(count));
    }
    return text.starts_with("port ") ? text.substr(5, text.find('\n') - 5) : "";
}

// Lets go of the server's process, and waits until it has ended.
void EndProcess() {
    if (server.lifeline >= 0) close(std::exchange(server.lifeline, -1));
    if (const pid_t process = std::exchange(server.process, 0)) waitpid(process, nullptr, 0);
}

// Starts the program with the lifeline as its input, and waits until it listens.
void Spawn(const std::string &program) {
    int life[2], output[2];
    if (pipe2(life, O_CLOEXEC) != 0) return;
    if (pipe2(output, O_CLOEXEC) != 0) {
        close(life[0]);
        close(life[1]);
        return;
    }
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    posix_spawn_file_actions_adddup2(&files, life[0], STDIN_FILENO);
    posix_spawn_file_actions_adddup2(&files, output[1], STDOUT_FILENO);
    std::vector<std::string> words{program, "--data", DataFolder::Path(), "--with-parent"};
    if (server.started) words.insert(words.end(), {"--port", server.port});
    std::vector<char *> arguments;
    for (std::string &word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);
    if (posix_spawn(&server.process, program.c_str(), &files, nullptr, arguments.data(), environ) != 0)
        server.process = 0;
    posix_spawn_file_actions_destroy(&files);
    close(life[0]);
    close(output[1]);
    server.lifeline = life[1];
    const std::string port = server.process ? ReadPort(output[0]) : "";
    close(output[0]);
    if (port.empty()) return EndProcess();
    UsePort(port);
    if (!std::exchange(server.started, true)) AtQuit(Stop);
}

}  // namespace

bool IsRunning() { return server.process != 0; }

void Start() {
    if (IsRunning() || !IsWanted()) return;
    server.wanted = true;
    const std::string program = Resources::BuildPath("server");
    Accept(Settings::Text("channel_key"));
    if (std::filesystem::exists(program)) Spawn(program);
    if (!IsRunning()) Log::Warn("the game server does not run: build the target \"server\"");
}

void Accept(const std::string &channelKey) {
    const std::string known = DataFolder::Read("server.keys").value_or("");
    if (("\n" + known).find("\n" + channelKey + "\n") == std::string::npos)
        DataFolder::Write("server.keys", known + channelKey + "\n");
}

void Stop() {
    server.wanted = false;
    EndProcess();
}

void Revive() {
    if (!server.wanted || !server.started) return;
    if (server.process && waitpid(server.process, nullptr, WNOHANG) == 0) return;
    server.process = 0;
    EndProcess();
    Start();
}

// ---- Orders

namespace {

using Words = std::vector<std::string>;

// The secret with which the running server takes orders.
std::string Token() {
    std::istringstream lines(DataFolder::Read("server.run").value_or(""));
    for (std::string word, value; lines >> word >> value;)
        if (word == "token") return value;
    throw std::runtime_error("the server does not run");
}

// Sends an order and waits until the server has taken it.
Routine Order(Http::Fields fields) {
    fields.insert(fields.begin(), {"token", Token()});
    const auto reply = std::make_shared<std::optional<Http::Reply>>();
    const auto done = [reply](const Http::Reply &answer) { *reply = answer; };
    Http::Post("http://127.0.0.1:" + server.port + "/control", fields, 5, done);
    const std::function<bool()> arrived = [reply] { return reply->has_value(); };
    co_await Until(arrived);
    const Http::Reply &answer = **reply;
    if (answer.status != 200) throw std::runtime_error("the server refuses the order: " + answer.body + answer.error);
}

// The fields of a newer version, from words "name=value".
Http::Fields Offer(const Words &words) {
    Http::Fields fields;
    for (size_t i = 1; i < words.size(); ++i) {
        const size_t equals = words[i].find('=');
        if (equals == std::string::npos) throw std::runtime_error("an offer is written name=value");
        fields.emplace_back(words[i].substr(0, equals), words[i].substr(equals + 1));
    }
    return fields;
}

// Starts the server anew without its database.
void Forget() {
    Stop();
    for (const char *ending : {"", "-wal", "-shm", "-journal"}) DataFolder::Remove(std::string("server.db") + ending);
    Start();
}

// Kills the server, and leaves finding that out to the game.
void Crash() {
    if (!IsRunning()) throw std::runtime_error("the server does not run");
    kill(server.process, SIGKILL);
    siginfo_t ignored;
    waitid(P_PID, id_t(server.process), &ignored, WEXITED | WNOWAIT);
}

// Ends silence and delay.
void BePrompt() {
    Http::SetSilent(false);
    Http::SetDelay(0);
}

// The order that says how an endpoint answers.
Http::Fields Answer(const std::string &endpoint, const std::string &answer, const std::string &text) {
    return {{"endpoint", endpoint}, {"answer", answer}, {"text", text}};
}

// The command "server".
Routine Command(Words words) {
    const std::string what = words.empty() ? "" : words[0];
    const std::string endpoint = words.size() > 1 ? words[1] : "*";
    const auto rest = words.begin() + std::min<ptrdiff_t>(2, std::ssize(words));
    if (what == "refuse" || what == "nonsense" || what == "fail" || what == "lose")
        co_await Order(Answer(endpoint, what, Join({rest, words.end()}, " ")));
    else if (what == "answer") co_await Order(Answer(endpoint, "", ""));
    else if (what == "offer") co_await Order(Offer(words));
    else if (what == "silent") Http::SetSilent(true, endpoint == "*" ? "" : endpoint);
    else if (what == "slow") Http::SetDelay(std::stof(endpoint));
    else if (what == "prompt") BePrompt();
    else if (what == "crash") Crash();
    else if (what == "off") Stop();
    else if (what == "on") Start();
    else if (what == "forget") Forget();
    else throw std::runtime_error("the server cannot " + what);
}

const ScriptRoutineEntry command("server", Command);

}  // namespace

}  // namespace Orvane::Game::Lumbrell::LocalServer
