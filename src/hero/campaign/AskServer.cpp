#include "hero/campaign/AskServer.h"

#include <map>

#include "app/ads/AdHelper.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Timer.h"
#include "foundation/ui/Toast.h"
#include "hero/battle/GameController.h"
#include "hero/campaign/Deal.h"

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

// Hands an answer over when the battle scene has been left.
Routine AnswerAfterBattle(BaseHttpHelper::Callback answered, std::string text) {
    while (GameController::Get()) co_await NextFrame{};
    answered(text);
}

}  // namespace

HttpFields Form(std::initializer_list<std::pair<const char *, int>> numbers) {
    HttpFields fields = BaseHttpHelper::DebugFields();
    for (const auto &[name, number] : numbers) fields.emplace_back(name, std::to_string(number));
    return fields;
}

bool IsAsking(const std::string &api) { return waiting[api] > 0; }

std::function<void()> BeginAsking(const std::string &api, Asking mode) {
    ++waiting[api];
    return [api, cover = mode == Asking::Openly ? Cover() : Ref<Loading>()] {
        --waiting[api];
        // A late answer leaves the overlay of a later request alone.
        if (cover && --covered == 0) Loading::Hide();
    };
}

BaseHttpHelper::Callback OutsideBattle(BaseHttpHelper::Callback answered) {
    return [answered = std::move(answered)](const std::string &text) {
        if (GameController::Get()) TimerController::Get()->Run(AnswerAfterBattle(answered, text));
        else answered(text);
    };
}

Carrier AfterDeals(Asking mode) {
    return [mode](const std::string &api, const HttpFields &fields, BaseHttpHelper::Callback answered) {
        const auto done = [end = BeginAsking(api, mode), answered = std::move(answered)](const std::string &text) {
            end();
            answered(text);
        };
        Deals::Settle([api, fields, mode, done](const Deals::Settled &settled) {
            if (settled.failure) done(*settled.failure);
            else BaseHttpHelper::Ask(api, fields, mode == Asking::EvenInBattle ? done : OutsideBattle(done));
        });
    };
}

void TellFailure(const std::string &reason, const std::string &broken) {
    Toast::Show(reason == BaseHttpHelper::Broken && !broken.empty() ? broken : reason, 2);
}

void WatchThenClaim(AdUserActionType action, std::function<void()> claim, std::string failure) {
    AdHelper::OnAd(action, [claim = std::move(claim), failure = std::move(failure)](bool earned) {
        if (earned) claim();
        else if (!failure.empty()) Toast::Show(failure, 2);
    });
}

}  // namespace Orvane::Game::Lumbrell::Hero
