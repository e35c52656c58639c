#include "engine/net.h"

#include <curl/curl.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <chrono>
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <memory>
#include <optional>
#include <utility>

#include "engine/format.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/time.h"

namespace {

constexpr size_t LongestReply = 64 << 20;
constexpr float DownloadPatience = 30;

// One request from its call to its callback.
struct Request {
    std::string address;
    CURL *handle = nullptr;
    curl_mime *form = nullptr;
    curl_slist *headers = nullptr;
    Http::Reply reply;
    Http::Callback done;
    // What arrives is held back until this moment of game time.
    double due = 0;
    bool arrived = false;
    // The delay is longer than its time-out.
    bool tooLate = false;

    // Downloads only.
    std::string file, temporary;
    std::FILE *output = nullptr;
    Http::Download download;
    std::function<void(float)> progress;
    std::function<void(const Http::Download &)> downloadDone;

    // Frees what curl and the download hold.
    ~Request() {
        if (handle) curl_easy_cleanup(handle);
        if (form) curl_mime_free(form);
        if (headers) curl_slist_free_all(headers);
        if (output) std::fclose(output);
    }
};

std::vector<std::shared_ptr<Request>> requests;
float delay = 0;
// How the addresses end that do not answer.
std::optional<std::string> silentEnd;
// A request has been made that curl has not worked on yet.
bool leaving = false;

// The curl handle that runs all requests.
CURLM *Multi() {
    static CURLM *const multi = [] {
        curl_global_init(CURL_GLOBAL_DEFAULT);
        return curl_multi_init();
    }();
    return multi;
}

// A text as a url-encoded form writes it.
std::string Escaped(std::string_view text) {
    std::string escaped;
    for (const char c : text) {
        const bool plain = std::isalnum(uint8_t(c)) && uint8_t(c) < 0x80;
        if (plain || std::strchr("-_.~", c ? c : ' ')) escaped += c;
        else (escaped += '%') += {"0123456789ABCDEF"[uint8_t(c) >> 4], "0123456789ABCDEF"[uint8_t(c) & 15]};
    }
    return escaped;
}

// Gives a request its fields, url-encoded or as multipart.
void SetForm(Request &request, const Http::Fields &fields) {
    const bool isLong = std::any_of(fields.begin(), fields.end(), [](const auto &field) {
        return field.second.size() > 256 && Utf8::Length(field.second) > 256;
    });
    if (!isLong) {
        std::string body;
        for (const auto &[key, value] : fields) body += (body.empty() ? "" : "&") + Escaped(key) + "=" + Escaped(value);
        curl_easy_setopt(request.handle, CURLOPT_POSTFIELDSIZE, long(body.size()));
        curl_easy_setopt(request.handle, CURLOPT_COPYPOSTFIELDS, body.c_str());
        return;
    }
    request.form = curl_mime_init(request.handle);
    for (const auto &[key, value] : fields) {
        curl_mimepart *const part = curl_mime_addpart(request.form);
        curl_mime_name(part, key.c_str());
        curl_mime_data(part, value.data(), value.size());
    }
    curl_easy_setopt(request.handle, CURLOPT_MIMEPOST, request.form);
}

// Adds headers to those that curl sends by itself.
void SetHeaders(Request &request, const Http::Fields &headers) {
    for (const auto &[name, value] : headers)
        request.headers = curl_slist_append(request.headers, (name + ": " + value).c_str());
    curl_easy_setopt(request.handle, CURLOPT_HTTPHEADER, request.headers);
}

// Appends what has arrived to the reply; one that is too long fails.
size_t TakeReply(char *data, size_t, size_t size, void *request) {
    std::string &body = static_cast<Request *>(request)->reply.body;
    if (body.size() + size > LongestReply) return 0;
    body.append(data, size);
    return size;
}

// Appends what has arrived to the download's file.
size_t TakeFile(char *data, size_t, size_t size, void *pointer) {
    auto &request = *static_cast<Request *>(pointer);
    const size_t written = std::fwrite(data, 1, size, request.output);
    request.download.saveFailed = request.download.saveFailed || written != size;
    request.download.bytes += int64_t(written);
    return written;
}

// The parts of an address as curl itself will read them.
std::string AddressPart(std::string_view address, CURLUPart part) {
    const std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> url(curl_url(), curl_url_cleanup);
    char *text = nullptr;
    if (curl_url_set(url.get(), CURLUPART_URL, std::string(address).c_str(), 0) != CURLUE_OK ||
        curl_url_get(url.get(), part, &text, 0) != CURLUE_OK)
        return "";
    std::string result = text;
    curl_free(text);
    return result;
}

// Whether an address leads to the loopback host.
bool IsThisMachine(std::string_view address) {
    const std::string host = AddressPart(address, CURLUPART_HOST);
    return host == "localhost" || host == "127.0.0.1" || host == "[::1]";
}

// Lists a request and prepares it; one to a silent address gets no curl handle.
std::shared_ptr<Request> NewRequest(std::string_view address, float timeOut) {
    auto request = std::make_shared<Request>();
    request->address = address;
    const bool silent = silentEnd && address.ends_with(*silentEnd);
    request->tooLate = delay > timeOut;
    request->due = Time::UnscaledNow() + double(silent || request->tooLate ? timeOut : delay);
    requests.push_back(request);
    if (silent) {
        request->arrived = true;
        request->reply.error = request->download.error = "no answer in time";
        return request;
    }
    Multi();
    request->handle = curl_easy_init();
    CURL *const handle = request->handle;
    curl_easy_setopt(handle, CURLOPT_URL, request->address.c_str());
    curl_easy_setopt(handle, CURLOPT_PRIVATE, request.get());
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, request.get());
    curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(handle, CURLOPT_SSL_VERIFYPEER, 1L);
    curl_easy_setopt(handle, CURLOPT_SSL_VERIFYHOST, 2L);
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(handle, CURLOPT_ACCEPT_ENCODING, "");
    if (IsThisMachine(address)) curl_easy_setopt(handle, CURLOPT_NOPROXY, "*");
    return request;
}

// Hands a request to curl.
void Send(Request &request) {
    curl_multi_add_handle(Multi(), request.handle);
    leaving = true;
}

// Gives the finished file its name, or removes what is there of it.
void FinishDownload(Request &request) {
    Http::Download &download = request.download;
    if (!request.output) return;
    const bool flushed = std::fflush(request.output) == 0 && fsync(fileno(request.output)) == 0;
    std::fclose(std::exchange(request.output, nullptr));
    if (download.error.empty() && download.status != 200) download.error = "status " + std::to_string(download.status);
    std::error_code failure;
    if (download.error.empty() && flushed) {
        std::filesystem::rename(request.temporary, request.file, failure);
        download.complete = !failure;
    }
    if (download.complete) return;
    if (download.error.empty()) {
        download.saveFailed = true;
        download.error = "the file could not be saved";
    }
    std::filesystem::remove(request.temporary, failure);
}

// Notes how a request has ended.
void Finish(Request &request, CURLcode result) {
    if (request.tooLate) result = CURLE_OPERATION_TIMEDOUT;
    long status = 0;
    curl_easy_getinfo(request.handle, CURLINFO_RESPONSE_CODE, &status);
    curl_multi_remove_handle(Multi(), request.handle);
    request.arrived = true;
    request.download.status = int(status);
    if (result == CURLE_OK) request.reply.status = int(status);
    else request.reply.error = request.download.error = curl_easy_strerror(result);
    if (result != CURLE_OK) request.reply.body.clear();
    FinishDownload(request);
}

// Lets curl work; true when a request ended.
bool Work() {
    if (Http::Open() == 0) return false;
    // The server may read what the game has saved.
    if (std::exchange(leaving, false)) Stages::Commit();
    int running = 0, left = 0;
    curl_multi_perform(Multi(), &running);
    bool ended = false;
    while (const CURLMsg *message = curl_multi_info_read(Multi(), &left)) {
        if (message->msg != CURLMSG_DONE) continue;
        const CURLcode result = message->data.result;
        Request *request = nullptr;
        curl_easy_getinfo(message->easy_handle, CURLINFO_PRIVATE, &request);
        Finish(*request, result);
        ended = true;
    }
    return ended;
}

// Tells a download's caller which share has come.
void TellProgress(const Request &request) {
    curl_off_t whole = -1;
    curl_easy_getinfo(request.handle, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &whole);
    const float share = whole > 0 ? float(double(request.download.bytes) / double(whole)) : 0;
    Log::Guard(request.address, [&] { request.progress(share); });
}

}  // namespace

namespace Http {

void Post(std::string_view address, const Fields &fields, float timeOut, Callback done, const Fields &headers) {
    const std::shared_ptr<Request> request = NewRequest(address, timeOut);
    request->done = std::move(done);
    if (!request->handle) return;
    SetForm(*request, fields);
    SetHeaders(*request, headers);
    curl_easy_setopt(request->handle, CURLOPT_WRITEFUNCTION, TakeReply);
    curl_easy_setopt(request->handle, CURLOPT_TIMEOUT_MS, long(std::max(timeOut, 0.001f) * 1000));
    Send(*request);
}

void Get(std::string_view address, const std::string &file, std::function<void(float share)> progress,
         std::function<void(const Download &)> done) {
    const std::shared_ptr<Request> request = NewRequest(address, DownloadPatience);
    request->progress = std::move(progress);
    request->downloadDone = std::move(done);
    if (!request->handle) return;
    const auto refuse = [&](const std::string &reason) {
        request->download.error = reason;
        request->arrived = true;
    };
    const std::string scheme = AddressPart(address, CURLUPART_SCHEME);
    if (scheme != "https" && !(scheme == "http" && IsThisMachine(address))) return refuse("the address is not secure");
    std::error_code failure;
    std::filesystem::create_directories(std::filesystem::path(file).parent_path(), failure);
    request->file = file;
    request->temporary = file + ".part";
    request->output = std::fopen(request->temporary.c_str(), "wb");
    if (!request->output) {
        request->download.saveFailed = true;
        return refuse(std::strerror(errno));
    }
    CURL *const handle = request->handle;
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, TakeFile);
    curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 5L);
    curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "https");
    // A large file may take its time, but not stand still.
    curl_easy_setopt(handle, CURLOPT_LOW_SPEED_LIMIT, 1L);
    curl_easy_setopt(handle, CURLOPT_LOW_SPEED_TIME, long(DownloadPatience));
    Send(*request);
}

int Open() {
    return int(std::count_if(requests.begin(), requests.end(), [](const auto &request) { return !request->arrived; }));
}

void Wait(float seconds) {
    using Clock = std::chrono::steady_clock;
    const auto end = Clock::now() + std::chrono::duration<float>(seconds);
    while (Open() > 0 && !Work()) {
        const auto left = std::chrono::duration_cast<std::chrono::milliseconds>(end - Clock::now()).count();
        if (left <= 0) return;
        curl_multi_poll(Multi(), nullptr, 0, int(left), nullptr);
    }
}

void SetDelay(float seconds) { delay = seconds; }
void SetSilent(bool silent, std::string_view addressEnd) {
    silentEnd = silent ? std::optional(std::string(addressEnd)) : std::nullopt;
}

}  // namespace Http

// Replies go out in the order of their requests, so that a run can be repeated.
void Stages::Network() {
    if (requests.empty()) return;
    Work();
    // Callbacks may ask for more.
    const std::vector<std::shared_ptr<Request>> now = requests;
    for (const std::shared_ptr<Request> &request : now) {
        if (!request->arrived && request->progress) TellProgress(*request);
        if (!request->arrived || request->due > Time::UnscaledNow() + 1e-6) continue;
        std::erase(requests, request);
        Log::Guard(request->address, [&] {
            if (request->done) request->done(request->reply);
            if (request->downloadDone) request->downloadDone(request->download);
        });
    }
}
