// HTTP for one machine: listens on the loopback address only and serves many connections without threads.
#pragma once

#include <chrono>
#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

struct HttpRequest {
    std::string method, path, contentType, body;
    bool keepAlive = true;
    std::vector<std::pair<std::string, std::string>> headers;

    // The value of a header, whatever the case of its name; empty when there is none.
    std::string Header(std::string_view name) const;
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

    // The port that it listens on.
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
        bool closing = false;
        // It has been asked for the body of its request.
        bool continued = false;
        // What it has sent may hold a request that has not been looked at.
        bool unread = false;

        // Ends the connection.
        void Close();
    };

    // Takes new clients; when there are too many, the one that has been idle longest goes.
    void Accept();
    // Does the one thing that a client is due: sending, answering or receiving. So it holds one answer at most.
    void Serve(Client &client, int events);
    // Reads what a client has sent.
    void Receive(Client &client);
    // Answers a client's next request, if it is whole.
    void Answer(Client &client);
    // Sends as much of the answer as the client takes.
    void Send(Client &client);

    Handler handler;
    int listener = -1, port = 0;
    std::vector<Client> clients;
};
