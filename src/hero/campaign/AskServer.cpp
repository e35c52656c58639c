#include "hero/campaign/AskServer.h"

#include <map>
#include <tuple>

#include "app/ads/AdHelper.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/DayNumbers.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// Requests without an answer, by endpoint.
std::map<std::string, int> waiting;
// The overlay that the last request put up, and how many requests wait behind it.
Ref<Loading> overlay;
int covered = 0;

// What makes two changes the same.
struct Matter {
    std::string api;
    HttpFields fields;
    int day = 0;

    bool operator<(const Matter &other) const {
        return std::tie(api, fields, day) < std::tie(other.api, other.fields, other.day);
    }
};

// The numbers of the changes that got no readable answer: the server may have made them.
std::map<Matter, std::string> unanswered;
bool isAskedAgain = false;

// Whether a text is a reply of the server, be it a refusal.
bool IsReadable(const std::string &text) {
    BaseModel reply;
    return !BaseHttpHelper::IsNothing(text) && Json::Read(text, reply);
}

// Sends a change, under its earlier number if it has been left unanswered.
void SendChange(const Matter &matter, BaseHttpHelper::Callback answered) {
    const auto earlier = unanswered.extract(matter);
    const bool isAgain = !earlier.empty();
    const std::string number = isAgain ? earlier.mapped() : BaseHttpHelper::NewNumber();
    const auto done = [matter, number, isAgain, answered = std::move(answered)](const std::string &text) {
        if (!IsReadable(text)) unanswered[matter] = number;
        isAskedAgain = isAgain;
        answered(text);
        isAskedAgain = false;
    };
    BaseHttpHelper::Ask(matter.api, matter.fields, done, number);
}

// Puts the loading overlay above everything, for one more request.
Ref<Loading> Cover() {
    if (!overlay) covered = 0;
    Loading::Show();
    overlay = Loading::Instance();
    if (overlay) overlay->object->SetLastSibling();
    ++covered;
    return overlay;
}

}  // namespace

HttpFields Form(std::initializer_list<std::pair<const char *, int>> numbers) {
    HttpFields fields = BaseHttpHelper::DebugFields();
    for (const auto &[name, number] : numbers) fields.emplace_back(name, std::to_string(number));
    return fields;
}

bool IsAsking(const std::string &api) { return waiting[api] > 0; }

bool IsAskedAgain() { return isAskedAgain; }

void ForgetUnanswered(std::string_view api) {
    std::erase_if(unanswered, [api](const auto &entry) { return entry.first.api.starts_with(api); });
}

bool SendQuestion(const std::string &api, const HttpFields &fields, Asking mode, BaseHttpHelper::Callback answered) {
    if (mode == Asking::Change && IsAsking(api)) {
        if (!overlay) Toast::Show("正在等待回应，请稍候！", 2);
        return false;
    }
    ++waiting[api];
    const Ref<Loading> cover = mode == Asking::Quietly ? Ref<Loading>() : Cover();
    const auto done = [api, cover, answered = std::move(answered)](const std::string &text) {
        --waiting[api];
        // A late answer leaves the overlay of a later request alone.
        if (cover && --covered == 0) Loading::Hide();
        answered(text);
    };
    if (mode == Asking::Change) SendChange({api, fields, TimeHelper::LocalDayAt(WallClock::Now())}, done);
    else BaseHttpHelper::Ask(api, fields, done);
    return true;
}

void TellFailure(Asking mode, const std::string &reason) {
    if (mode != Asking::Quietly) Toast::Show(reason, 2);
}

void WatchThenClaim(AdUserActionType action, std::function<void()> claim, std::string failure) {
    AdHelper::OnAd(action, [claim = std::move(claim), failure = std::move(failure)](bool earned) {
        if (earned) claim();
        else if (!failure.empty()) Toast::Show(failure, 2);
    });
}

}  // namespace Orvane::Game::Lumbrell::Hero
