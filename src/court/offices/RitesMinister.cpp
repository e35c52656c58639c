// The minister of rites, who proposes the policies of culture and runs campaigns of his own.
#include <string>

#include "court/events/Answering.h"
#include "court/offices/DutySteps.h"
#include "court/offices/OfficeRules.h"
#include "data/modes/CourtTypes.h"
#include "data/player/ProcessRecorder.h"
#include "empire/records/Narration.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "empire/sim/TaskPolicyWorshipHelper.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using enum OfficerTaskType;

// Tells of a campaign and what it cost.
void TellCampaign(Reply &reply, const std::string &start, const std::string &result) {
    // Must precede the first line, or it would wipe what has just been told. Callers add their
    // line about the gains after this function, so it follows the result.
    ProcessRecorder::Clean();
    Narrate(start);
    // Only tells the cost. The charge itself is made by `PayGold`, which stands before each
    // campaign in the duties below.
    Narrate(Format("花费金钱{0}", reply.note.gold));
    Narrate(result);
}

// A campaign that raises the civilisation and the gold tax.
Step Campaign(const std::string &start, const std::string &result) {
    // The texts are captured by value because the step runs long after this function has returned
    // and its arguments are gone.
    return [start, result](Reply &reply) {
        // Drawn inside the step, so each answer gets its own number. The same number goes to the
        // tax and into the narration, which keeps the two in agreement.
        const int rise = Between(100, 499);
        LogicFinanceController::TaxGoldGrow(rise);
        AddGains(reply);
        TellCampaign(reply, start, result);
        Narrate(Format("金钱增长增加{0}，文明增加{1}%", rise, Percent(reply.note.civil)));
    };
}

// Founds schools of etiquette, which bring no gold.
void TeachEtiquette(Reply &reply) {
    AddGains(reply);
    TellCampaign(reply, "奉常下令让各地建立礼仪学堂！", "国内的礼仪以及文化水平大幅上升！");
    Narrate(Format("文明增加{0}%", Percent(reply.note.civil)));
}

// Lays down rules of etiquette, which now and then are no good.
void DecreeEtiquette(Reply &reply) {
    constexpr int SuccessPercent = 90;
    // The campaign is built and run on the spot with the same reply, so a success brings the tax
    // growth and the gains of any other campaign.
    if (Chance(SuccessPercent))
        return Campaign("奉常制定全国礼仪制度，并让全国各地实行！", "百姓们的言行举止更加落落大方！")(reply);
    // A failure skips both the gains and the tax growth, but the gold is already spent, and the
    // steps listed after this one still run.
    ProcessRecorder::Clean();
    Narrate("新定的制度太烂了，没什么效果！");
}

}  // namespace

OfficeRules RitesRules() {
    OfficeRules rules;
    auto &duties = rules.duties;
    // The only duty here with steps of its own for a refusal: turning down the ancestral rites
    // still calls the worship task's start before the refusal is logged.
    duties[QingFengChangTasksSacrificeAncestors] = {
        .accepted = {Do(TaskPolicyWorshipHelper::WorshipSystem), OpenFiltered, Complete, Reload, LogAgreed},
        .refused = {Do(TaskHelper::OnWorshipSystemStart), LogRefused}};
    duties[QingFengChangTasksWordFormation].accepted = {Do(TaskPolicyHelper::PolicyCivilWordFormation), OpenFiltered,
                                                        Complete, Reload, LogAgreed};
    duties[QingFengChangTasksSchool].accepted = {Do(TaskPolicyHelper::PolicyCivilSchool), Open, Complete, Reload,
                                                 LogAgreed};
    // This duty and the next two end without `Reload`, unlike the three before them.
    duties[QingFengChangTasksUnifiedThought].accepted = {Do(TaskPolicyHelper::PolicyCivilUnifiedThought), OpenFiltered,
                                                         Complete, LogAgreed};
    duties[QingFengChangTasksCulture].accepted = {Do(TaskPolicyHelper::PolicyCivilCulture), OpenFiltered, Complete,
                                                  LogAgreed};
    duties[QingFengChangTasksMakeGame].accepted = {Do(TaskPolicyHelper::PolicyCivilMakeGame), Open, Complete,
                                                   LogAgreed};
    // From here on the duties are paid campaigns. They clean the narration themselves, so no
    // `Clean` stands in their lists, and `Open` must come after the campaign step to show what it
    // told.
    duties[QingFengChangTasksPropagandaCulture].accepted = {
        PayGold, Campaign("奉常开始召集人手对外宣传我国文化！", "其他国家的人更加崇拜我国文化！"), Open, LogAgreed};
    duties[QingFengChangTasksLearnEtiquette].accepted = {PayGold, TeachEtiquette, Open, LogAgreed};
    duties[QingFengChangTasksEtiquetteSystem].accepted = {PayGold, DecreeEtiquette, Open, LogAgreed};
    duties[QingFengChangTasksRenovationCountry].accepted = {
        PayGold, Campaign("奉常拿出我国的一套完整文化体系进行反击！", "别国被我国的文化所动，纷纷想要借鉴！"), Open};
    return rules;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
