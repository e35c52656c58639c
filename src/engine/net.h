// Requests to servers. Replies arrive in the frame loop, never inside the call.
#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Http {
struct Reply {
    // 0 when no answer came; `error` then says why.
    int status = 0;
    std::string body, error;
};
using Fields = std::vector<std::pair<std::string, std::string>>;
using Callback = std::function<void(const Reply &)>;

// A form, url-encoded, or multipart when a value is longer than 256 characters. Redirects are not followed. What
// the game has written is committed before the request leaves.
void Post(std::string_view address, const Fields &fields, float timeOut, Callback done, const Fields &headers = {});

struct Download {
    // Set only when the whole file came with status 200 over an allowed address; else `error` says why.
    bool complete = false;
    // It came, but could not be saved.
    bool saveFailed = false;
    int status = 0;
    int64_t bytes = 0;
    std::string error;
};
// Into a temporary file that takes the name at the end. Only https, redirects too, and this machine's own addresses.
void Get(std::string_view address, const std::string &file, std::function<void(float share)> progress,
         std::function<void(const Download &)> done);

// Requests that are on their way, without those that SetDelay holds back. Headless runs pass no frame meanwhile.
int Open();
// Blocks until one of them ends, at most so many seconds.
void Wait(float seconds);

// For play scripts and tests: replies come so many game seconds later. One that comes after its time-out is lost.
void SetDelay(float seconds);
// For the same: requests whose address ends so reach nobody, and fail after their time-out in game seconds.
void SetSilent(bool silent, std::string_view addressEnd = "");
}  // namespace Http
