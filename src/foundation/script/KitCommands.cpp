// What play scripts show of the interface kit, and how they fill the purse.
//
//     show toast 当前黄金不足！     the table `shows` below has all that can be shown
//     purse MainGold 2500          adds so much of a kind; a negative amount spends
#include <map>
#include <stdexcept>

#include "data/idioms/IdiomExplainController.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "engine/game.h"
#include "foundation/ui/EmpResourceInfoController.h"
#include "foundation/ui/FlashTipsController.h"
#include "foundation/ui/ItemViewReward.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/MessageBox.h"
#include "foundation/ui/ProcessRecordsController.h"
#include "foundation/ui/ProgressBar.h"
#include "foundation/ui/TipBox.h"
#include "foundation/ui/Toast.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell {

namespace {

using Words = std::vector<std::string>;

// A piece of the board at the place that the first two words name.
template <class T> Ref<T> OnBoard(std::string_view path, const Words &words) {
    // T must be the component that the object at `path` carries. It is placed before the caller
    // calls Show on it.
    const Ref<T> made = Make<T>(path);
    made->SetPosition({std::stof(words.at(0)), std::stof(words.at(1))});
    return made;
}

// As with the effects, index 0 is the first word after the name, and a missing word throws. Only
// "loading" tests for an absent word, because its text is optional.
const std::map<std::string, void (*)(const Words &)> shows = {
    {"toast", [](const Words &words) { Toast::Show(words.at(0), 3); }},
    {"queued", [](const Words &words) { ToastEx::Show(words.at(0), 1); }},
    {"loading", [](const Words &words) { words.empty() ? Loading::Show() : Loading::Show(words[0]); }},
    {"banner",
     [](const Words &words) {
         // An unknown kind falls back to TipsType::Empty here, where the other entries throw. The
         // text is still required.
         FlashTipsController::Show(EnumValue<TipsType>(words.at(0)).value_or(TipsType::Empty), words.at(1));
     }},
    {"tip", [](const Words &words) { OnBoard<TipBox>("TipBox", words)->Show(words.at(2)); }},
    {"speech",
     [](const Words &words) {
         // Reading word 2 first also guards the next line: with fewer than three words `at` throws
         // before begin() + 3 could pass the end.
         const auto style = EnumValue<ZurezaDeru::MessageBoxStyle>(words.at(2)).value();
         // All words from the fourth on are passed as texts: "speech 0 2", a style, then "a b"
         // gives {"a", "b"}.
         OnBoard<MessageBox>("MessageBox", words)->Show({words.begin() + 3, words.end()}, 1, {}, style);
     }},
    {"bar",
     [](const Words &words) {
         OnBoard<ProgressBar>("ProgressBar", words)
             ->Show(EnumValue<ProgressBarType>(words.at(2)).value(), std::stof(words.at(3)));
     }},
    {"narration",
     [](const Words &words) {
         // The lines must be recorded before the controller shows. With the words a b c d, c and d
         // are recorded, then Show gets a and b.
         for (size_t i = 2; i < words.size(); ++i) ProcessRecorder(ZurezaDeru::ProcessType::AssignedTasks, words[i]);
         ProcessRecordsController::Get()->Show(words.at(0), words.at(1), {});
     }},
    {"reserves", [](const Words &) { EmpResourceInfoController::Get()->Show(); }},
    {"idiom", [](const Words &words) { IdiomExplainController::Get()->Show(Idiom::SearchIdiom(words.at(0)).value()); }},
    {"reward",
     [](const Words &words) {
         // The words are the name of an object in the scene, the kind and a whole number, in that
         // order.
         const auto type = EnumValue<BlockPropType>(words.at(1)).value();
         RewardResController::DisplayReward(type, std::stoi(words.at(2)), Find(words.at(0)), 0.2f);
     }},
};

const ScriptCommandEntry show("show", [](const Words &words) {
    const auto found = shows.find(words.at(0));
    if (found == shows.end()) throw std::runtime_error("nothing to show is called " + words[0]);
    // Passes on the words after the name; for "show loading" that is an empty list.
    found->second({words.begin() + 1, words.end()});
});

// "purse MainGold 2500" adds, a negative amount spends.
const ScriptCommandEntry purse("purse", [](const Words &words) {
    // There is no name to strip here, so the kind is word 0. An unknown kind throws before the
    // purse is touched.
    const auto type = EnumValue<BlockPropType>(words.at(0)).value();
    const float amount = std::stof(words.at(1));
    // UseItem expects the amount spent as a positive number: -300 calls it with 300. Zero also
    // takes that branch.
    if (amount > 0) EmpResourceAddHelper::AddItem(type, amount);
    else EmpResourceUseHelper::UseItem(type, -amount);
});

}  // namespace

}  // namespace Orvane::Game::Lumbrell
