#include "hero/ui/HeroOpenReport.h"

#include <optional>
#include <set>
#include <vector>

#include "data/DBController.h"
#include "engine/json.h"
#include "engine/log.h"
#include "foundation/net/BaseHttpHelper.h"
#include "foundation/net/Protocol.h"
#include "hero/data/HeroEquipment.h"
#include "hero/ui/CampaignHooks.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroOpenReport);

namespace {

// The request numbers of the reports that wait for their answers.
std::set<std::string> onTheirWay;

// A field of a form as it is saved.
struct SavedField {
    std::string name, value;
    FIELDS(name, value)
};

// The fields of a saved form; nothing when it cannot be read.
std::optional<HttpFields> FieldsOf(const std::string &form) {
    std::vector<SavedField> saved;
    if (!Json::Read(form, saved)) return {};
    HttpFields fields;
    for (const SavedField &field : saved) fields.emplace_back(field.name, field.value);
    return fields;
}

// Stores and shows the pieces of an answer. One that a fetch of the bag has brought first may have been upgraded since.
void StoreNew(std::vector<HeroEquipment> pieces) {
    std::erase_if(pieces,
                  [](const HeroEquipment &piece) { return HeroEquipment::GetHeroEquipmentById(piece.id).has_value(); });
    if (pieces.empty()) return;
    HeroEquipments::AddEquipmentData(pieces);
    CampaignHooks::piecesArrived();
}

}  // namespace

HeroOpenReport HeroOpenReport::Keep(const HttpFields &fields) {
    std::vector<SavedField> saved;
    for (const auto &[name, value] : fields) saved.push_back({name, value.value_or("")});
    HeroOpenReport report{0, BaseHttpHelper::NewNumber(), Json::Write(saved)};
    DBController::DB().Insert(report);
    return report;
}

void HeroOpenReport::SendAll() {
    for (const HeroOpenReport &report : DBController::DB().All<HeroOpenReport>())
        if (!onTheirWay.contains(report.number)) report.Send([](const std::string &) {});
}

void HeroOpenReport::Send(Answered answered) const {
    const std::optional<HttpFields> fields = FieldsOf(form);
    if (!fields) {
        Log::Error("a run's report cannot be read: " + form);
        Drop();
        return answered(std::string(BaseHttpHelper::Broken));
    }
    const auto book = [report = *this, answered = std::move(answered)](const std::string &text) {
        onTheirWay.erase(report.number);
        const ServerAnswer<HeroEquipments> answer(text);
        if (answer.isReadable && IsFinal(answer.reply.error_code)) report.Drop();
        StoreNew(answer.reply.list);
        answered(answer.Reason());
    };
    onTheirWay.insert(number);
    BaseHttpHelper::Ask("hero_level/pass_level", *fields, book, number);
}

void HeroOpenReport::Drop() const { DBController::DB().Delete(*this); }

}  // namespace Orvane::Game::Lumbrell::Hero
