#include "hero/campaign/AskServer.h"

#include <map>

#include "app/ads/AdHelper.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// Requests without an answer, by endpoint.
std::map<std::string, int> waiting;
// The overlay that the last request put up, and how many requests wait behind it.
Ref<Loading> overlay;
int covered = 0;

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

bool SendQuestion(const std::string &api, const HttpFields &fields, Asking mode, BaseHttpHelper::Callback answered) {
    if (mode == Asking::Change && IsAsking(api)) {
        if (!overlay) Toast::Show("正在等待回应，请稍候！", 2);
        return false;
    }
    ++waiting[api];
    const Ref<Loading> cover = mode == Asking::Quietly ? Ref<Loading>() : Cover();
    BaseHttpHelper::Ask(api, fields, [api, cover, answered = std::move(answered)](const std::string &text) {
        --waiting[api];
        // A late answer leaves the overlay of a later request alone.
        if (cover && --covered == 0) Loading::Hide();
        answered(text);
    });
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
