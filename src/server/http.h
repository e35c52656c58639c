// HTTP for one machine: listens on the loopback address only and serves many connections without threads.
#pragma once

#include <chrono>
#include <functional>
#include <string>
#include <utility>
#include <vector>

struct HttpRequest {
    std::string method, path, contentType, body;
    bool keepAlive = true;
};
struct HttpResponse {
    std::string body;
    int status = 200;
    std::string type = "application/json; charset=utf-8";
};

// Takes the next whole request out of what a client has sent. 0: more must come; 200: there it is; else the status to
// refuse with.
int TakeRequest(std::string &received, HttpRequest &request);

using Form = std::vector<std::pair<std::string, std::string>>;
// The fields of a form, url-encoded or in parts; false when it is neither, or broken.
bool ReadForm(const std::string &contentType, const std::string &body, Form &form);

class HttpServer {
public:
    using Handler = std::function<HttpResponse(const HttpRequest &)>;
    // Port 0 takes a free one. Throws when the port cannot be had.
    HttpServer(int port, Handler handler);
    ~HttpServer();
    HttpServer(const HttpServer &) = delete;

    int Port() const { return port; }
    // Waits for something to do, at most so long, and does it. False once `watched`, a file descriptor, has closed.
    bool Step(std::chrono::milliseconds longest, int watched = -1);

private:
    using Clock = std::chrono::steady_clock;
    struct Client {
        int socket;
        std::string received, answers;
        Clock::time_point last = Clock::now();
        // Closes once everything is sent.
        bool closing = false, continued = false;
    };

    void Accept();
    void Receive(Client &client);
    void Answer(Client &client);
    void Send(Client &client);

    Handler handler;
    int listener = -1, port = 0;
    std::vector<Client> clients;
};
