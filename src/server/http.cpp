/*
 * Runs an HTTP/1 server from one poll loop, which the caller drives by calling Step again and
 * again. Step waits for the sockets and lets Serve take each client one action further: Receive
 * appends bytes to the client's received, Answer has TakeRequest cut one whole request off its
 * front and passes that to the handler, and Send drains answers. These two strings and the flags
 * beside them carry a connection from one Step to the next. ReadForm stands apart from the loop
 * and decodes a body that was already taken.
 */
#include "server/http.h"

#include <arpa/inet.h>
#include <poll.h>
#include <strings.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <charconv>
#include <cstring>
#include <stdexcept>

#include "engine/format.h"
#include "engine/log.h"

namespace {

// Bytes: 16384 for the head and 1048576 for the body. Together they bound what a client can make
// received hold, since TakeRequest refuses anything longer instead of waiting for it.
constexpr size_t LongestHead = 16 << 10, LongestBody = 1 << 20;
// Clients are accepted in batches, so that each has been heard long before it is the oldest.
constexpr size_t MostClients = 512, AcceptedAtOnce = 32;
// Counts from the last successful read or write, so a slow transfer lives on as long as something
// moves.
constexpr std::chrono::seconds Patience{30};

// Whether two words are the same but for their case.
bool SameWord(std::string_view a, std::string_view b) {
    // The lengths must match first: strncasecmp gets only one length, and a string_view need not
    // end in a zero.
    return a.size() == b.size() && strncasecmp(a.data(), b.data(), a.size()) == 0;
}

// The words of a status line.
const char *Reason(int status) {
    switch (status) {
    case 200: return "OK";
    case 400: return "Bad Request";
    case 403: return "Forbidden";
    case 404: return "Not Found";
    case 405: return "Method Not Allowed";
    case 411: return "Length Required";
    case 413: return "Content Too Large";
    case 431: return "Request Header Fields Too Large";
    default: return "Internal Server Error";
    }
}

// The value that a header gives to a name, as in: form-data; name="poem".
std::string Parameter(std::string_view header, std::string_view name) {
    // In the example, "form-data" has no equals sign and is skipped; the next part matches, and
    // "poem" loses its quotes. The size check keeps a lone quote from counting as both the opening
    // and the closing one.
    for (std::string_view rest = header; !rest.empty();) {
        const size_t end = rest.find(';');
        const std::string part = Trimmed(rest.substr(0, end));
        rest = end == std::string_view::npos ? "" : rest.substr(end + 1);
        const size_t equals = part.find('=');
        if (equals == std::string::npos || !SameWord(std::string_view(part).substr(0, equals), name)) continue;
        std::string value = part.substr(equals + 1);
        if (value.size() >= 2 && value.front() == '"' && value.back() == '"') value = value.substr(1, value.size() - 2);
        return value;
    }
    return "";
}

// The value of a hexadecimal digit, or -1.
int HexDigit(char c) {
    return c >= '0' && c <= '9'   ? c - '0'
           : c >= 'a' && c <= 'f' ? c - 'a' + 10
           : c >= 'A' && c <= 'F' ? c - 'A' + 10
                                  : -1;
}

// Appends the url-decoded text; false for a broken escape.
bool Unescape(std::string_view text, std::string &plain) {
    for (size_t i = 0; i < text.size(); ++i) {
        if (text[i] != '%') {
            plain += text[i] == '+' ? ' ' : text[i];
            continue;
        }
        // An escape needs two characters after the percent sign. When they are missing, high is -1
        // and text[i + 2] is not read. "%41" gives 4 * 16 + 1 = 65, an "A".
        const int high = i + 2 < text.size() ? HexDigit(text[i + 1]) : -1, low = high < 0 ? -1 : HexDigit(text[i + 2]);
        if (low < 0) return false;
        plain += char(high * 16 + low);
        i += 2;
    }
    return true;
}

// Reads the fields of a multipart form; false when it is broken.
bool ReadParts(const std::string &body, const std::string &boundary, Form &form) {
    const std::string mark = "\r\n--" + boundary;
    // The first boundary has no line before it.
    const std::string text = "\r\n" + body;
    size_t at = text.find(mark);
    while (at != std::string::npos) {
        at += mark.size();
        // Two dashes right after a boundary mark the end of the form, and the only way to succeed.
        // Fields found before a later failure stay in form, so a caller must heed the result.
        if (text.compare(at, 2, "--") == 0) return true;
        const size_t head = text.find("\r\n\r\n", at), end = text.find(mark, at);
        // A part needs a boundary after it and an empty line before that boundary; otherwise its
        // value has no certain start or end.
        if (end == std::string::npos || head == std::string::npos || head > end) return false;
        std::string name;
        for (const std::string &line : Split(std::string_view(text).substr(at, head - at), "\r\n"))
            if (const size_t colon = line.find(':'); colon != std::string::npos)
                if (SameWord(std::string_view(line).substr(0, colon), "content-disposition"))
                    name = Parameter(line.substr(colon + 1), "name");
        if (name.empty()) return false;
        // The empty line may itself end where the next boundary's line begins.
        form.emplace_back(name, head + 4 > end ? "" : text.substr(head + 4, end - head - 4));
        at = end;
    }
    // Reached only when the body holds no boundary at all.
    return false;
}

// Reads the lines after the first, and the length of the body from them; 200, or the status to refuse with.
int ReadHeaders(const std::vector<std::string> &lines, HttpRequest &request, size_t &length) {
    bool hasLength = false;
    for (size_t i = 1; i < lines.size(); ++i) {
        const size_t colon = lines[i].find(':');
        if (colon == std::string::npos) return 400;
        const std::string_view name = std::string_view(lines[i]).substr(0, colon);
        const std::string value = Trimmed(std::string_view(lines[i]).substr(colon + 1));
        request.headers.emplace_back(name, value);
        if (SameWord(name, "content-type")) request.contentType = value;
        if (SameWord(name, "connection") && SameWord(value, "close")) request.keepAlive = false;
        // A body is measured by Content-Length alone, so one sent in chunks is refused.
        if (SameWord(name, "transfer-encoding")) return 411;
        if (!SameWord(name, "content-length")) continue;
        const auto [rest, error] = std::from_chars(value.data(), value.data() + value.size(), length);
        // A second length is refused even if it equals the first. "12x" stops before its end and
        // "-5" at its start, so both give 400; a number too big for size_t is read to its end and
        // gets 413 below.
        if (hasLength || value.empty() || rest != value.data() + value.size()) return 400;
        if (error != std::errc{} || length > LongestBody) return 413;
        hasLength = true;
    }
    return 200;
}

// Whether a client waits to be asked for a long body.
bool ExpectsContinue(const std::string &received) {
    const size_t headEnd = received.find("\r\n\r\n");
    // A missing word gives npos, the largest size_t, which is never below headEnd.
    return headEnd != std::string::npos && received.find("100-continue") < headEnd;
}

// The status line and the headers of a response.
std::string Head(const HttpResponse &response, bool closing) {
    // Content-Length tells the client where the body ends, which it must know on a connection that
    // stays open.
    return Format("HTTP/1.1 {0} {1}\r\nContent-Type: {2}\r\nContent-Length: {3}{4}\r\n\r\n", response.status,
                  Reason(response.status), response.type, response.body.size(), closing ? "\r\nConnection: close" : "");
}

}  // namespace

std::string HttpRequest::Header(std::string_view name) const {
    for (const auto &[known, value] : headers)
        if (SameWord(known, name)) return value;
    return "";
}

int TakeRequest(std::string &received, HttpRequest &request) {
    const size_t end = received.find("\r\n\r\n");
    // With 0, received stays untouched, and the next call parses it again from the start.
    if (end == std::string::npos) return received.size() > LongestHead ? 431 : 0;
    if (end > LongestHead) return 431;
    const std::vector<std::string> lines = Split(std::string_view(received).substr(0, end), "\r\n");
    const std::vector<std::string> first = Split(lines[0], " ");
    if (first.size() != 3 || first[0].empty() || first[1].empty() || first[1][0] != '/' ||
        first[2].rfind("HTTP/1.", 0) != 0)
        return 400;
    // The query is cut off: "/a?b=1" becomes "/a". HTTP/1.0 starts without keep-alive, and a
    // Connection header can only switch it off.
    request = {first[0], first[1].substr(0, first[1].find('?')), "", "", first[2] != "HTTP/1.0"};

    size_t length = 0;
    if (const int status = ReadHeaders(lines, request, length); status != 200) return status;
    if (received.size() < end + 4 + length) return 0;
    request.body = received.substr(end + 4, length);
    // Only this request's bytes go; what follows them belongs to the client's next request.
    received.erase(0, end + 4 + length);
    return 200;
}

bool ReadForm(const std::string &contentType, const std::string &body, Form &form) {
    const std::string kind = Trimmed(contentType.substr(0, contentType.find(';')));
    if (SameWord(kind, "multipart/form-data")) {
        const std::string boundary = Parameter(contentType, "boundary");
        return !boundary.empty() && ReadParts(body, boundary, form);
    }
    if (!SameWord(kind, "application/x-www-form-urlencoded")) return false;
    if (body.empty()) return true;
    // Splitting comes before decoding, so an escaped ampersand stays in its value: "a=1%262" is
    // one field with "1&2". A field without an equals sign gets an empty value.
    for (const std::string &field : Split(body, "&")) {
        const size_t equals = field.find('=');
        std::string name, value;
        if (!Unescape(std::string_view(field).substr(0, equals), name)) return false;
        if (equals != std::string::npos && !Unescape(std::string_view(field).substr(equals + 1), value)) return false;
        form.emplace_back(name, value);
    }
    return true;
}

HttpServer::HttpServer(int wanted, Handler handler) : handler(std::move(handler)) {
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(uint16_t(wanted));
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    auto *const plain = reinterpret_cast<sockaddr *>(&address);
    listener = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    const int yes = 1;
    setsockopt(listener, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    // getsockname writes the real port back into address, which matters when port 0 was asked for.
    if (listener < 0 || bind(listener, plain, size) < 0 || listen(listener, SOMAXCONN) < 0 ||
        getsockname(listener, plain, &size) < 0) {
        // The reason is read before close, which may change errno. The destructor does not run
        // after a throw here, so the listener has to be closed by hand.
        const std::string reason = std::strerror(errno);
        if (listener >= 0) close(listener);
        throw std::runtime_error("cannot listen on port " + std::to_string(wanted) + ": " + reason);
    }
    port = ntohs(address.sin_port);
}

HttpServer::~HttpServer() {
    for (const Client &client : clients) close(client.socket);
    close(listener);
}

// The -1 marks the client for removal by Step, so clients does not shift while Step walks through
// it.
void HttpServer::Client::Close() { close(std::exchange(socket, -1)); }

bool HttpServer::Step(std::chrono::milliseconds longest, int watched) {
    constexpr size_t Listener = 0, Watched = 1, FirstClient = 2;
    std::vector<pollfd> polled{{listener, POLLIN, 0}, {watched, POLLIN, 0}};
    // A client with unread bytes is polled for writing, since poll would not report bytes that
    // have already left the socket. One with a pending answer is not read from until it has taken
    // it.
    for (const Client &client : clients)
        polled.push_back({client.socket, short(client.answers.empty() && !client.unread ? POLLIN : POLLOUT), 0});
    // A signal can interrupt poll; the results are then not used, and the caller simply steps
    // again.
    if (poll(polled.data(), polled.size(), int(longest.count())) < 0) return true;

    // polled matches clients by index, so serving comes before anything that removes or adds
    // clients. Closed ones go before Accept, which would otherwise count them and might pick one
    // as the oldest.
    for (size_t i = 0; i < clients.size(); ++i) Serve(clients[i], polled[FirstClient + i].revents);
    std::erase_if(clients, [](const Client &client) { return client.socket < 0; });
    if (polled[Listener].revents) Accept();

    // poll ignores a negative descriptor, so the default -1 always returns here. Otherwise the
    // bytes are thrown away, and an end of file or an error gives false.
    if (!polled[Watched].revents) return true;
    char ignored[256];
    return read(watched, ignored, sizeof ignored) > 0;
}

void HttpServer::Accept() {
    for (size_t count = 0; count < AcceptedAtOnce; ++count) {
        const int socket = accept4(listener, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
        // The listener does not block, so this also ends the loop when nobody is waiting.
        if (socket < 0) return;
        if (clients.size() >= MostClients) {
            const auto oldest = std::ranges::min_element(clients, {}, &Client::last);
            oldest->Close();
            clients.erase(oldest);
        }
        clients.push_back({socket, "", ""});
    }
}

void HttpServer::Serve(Client &client, int events) {
    // Quiet clients are only noticed here, so Step has to keep being called even when there is no
    // traffic.
    const bool gaveUp = !events && Clock::now() - client.last > Patience;
    if (gaveUp || (events & (POLLERR | POLLNVAL))) return client.Close();
    if (!events) return;
    if (!client.answers.empty()) Send(client);
    else if (client.unread) Answer(client);
    else Receive(client);
}

void HttpServer::Receive(Client &client) {
    char buffer[16384];
    const ssize_t got = recv(client.socket, buffer, sizeof buffer, 0);
    // poll may report a socket that has nothing to read after all; that is no reason to close it.
    // Zero bytes, below, mean that the client has ended its side.
    if (got < 0 && (errno == EAGAIN || errno == EINTR)) return;
    if (got <= 0) return client.Close();
    client.last = Clock::now();
    client.received.append(buffer, size_t(got));
    Answer(client);
}

void HttpServer::Answer(Client &client) {
    HttpRequest request;
    const int status = TakeRequest(client.received, request);
    // Set before the early return: if the leftover bytes are only part of a request, this goes
    // back to false and the client is polled for reading again.
    client.unread = status == 200 && !client.received.empty();
    if (status == 0) {
        // The flag lets the interim answer go out once per request, however many reads the body
        // takes.
        if (client.continued || !ExpectsContinue(client.received)) return;
        client.continued = true;
        client.answers = "HTTP/1.1 100 Continue\r\n\r\n";
        return Send(client);
    }
    HttpResponse response{"", status, "text/plain"};
    if (status == 200 && !Log::Guard(request.path, [&] { response = handler(request); }))
        response = {"", 500, "text/plain"};
    client.continued = false;
    // This looks at the status of parsing, not the handler's, so a handler's 404 or 500 keeps the
    // connection. After a refusal the bytes are still in received and the next request's start is
    // unknown, so it must close.
    client.closing = status != 200 || !request.keepAlive;
    client.answers = Head(response, client.closing);
    // A HEAD request still gets the Content-Length of the body that is left out.
    if (request.method != "HEAD") client.answers += response.body;
    Send(client);
}

void HttpServer::Send(Client &client) {
    // Without MSG_NOSIGNAL, writing to a connection that the client has closed would raise
    // SIGPIPE, which ends the process by default.
    const ssize_t sent = send(client.socket, client.answers.data(), client.answers.size(), MSG_NOSIGNAL);
    // Returns without touching last, so a client that takes nothing runs out of patience.
    if (sent < 0 && (errno == EAGAIN || errno == EINTR)) return;
    if (sent > 0) client.answers.erase(0, size_t(sent));
    client.last = Clock::now();
    if (sent < 0 || (client.answers.empty() && client.closing)) client.Close();
}
