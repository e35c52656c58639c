// The newest version, and advertising.
#include "app/ads/Ad.h"
#include "app/platform/AppVersion.h"
#include "server/api.h"
#include "server/hero_deeds.h"

namespace Orvane::Game::Lumbrell {

FormFields &OfferedVersion() {
    static FormFields version;
    return version;
}

namespace {

// The caller's own version is the newest until a script offers another.
AppVersion GetVersion(Call &call) {
    AppVersion reply;
    reply.ver = call.Text("ver");
    reply.ver_code = call.Text("verc");
    if (!OfferedVersion().empty()) reply.android_url = call.base + "package";
    FieldList fields;
    reply.CollectFields(fields);
    for (const auto &[name, value] : OfferedVersion())
        if (const Field *field = fields.Find(name)) field->type->read(field->at, value);
    return reply;
}
const AddEndpoint getVersion("versions/get", "", GetVersion, Access::Anyone);

// A placement in both networks for every reason to watch a video: 9 digits in the first, 16 in the second.
ADModel GetAdCodes(Call &) {
    ADModel reply;
    reply.begin_adn_type = int(AdSource::CSJ);
    for (const EnumMember &member : EnumMembers<AdUserActionType>()) {
        const auto reason = AdUserActionType(member.value);
        if (reason < AdUserActionType::OfficerEnroll) continue;
        for (const AdSource network : {AdSource::CSJ, AdSource::GDT}) {
            const std::string code =
                (network == AdSource::CSJ ? "94500" : "108060000000") + std::to_string(int(reason));
            const int id = int(reply.ad_code_configs.size()) + 1;
            reply.ad_code_configs.push_back({id, network, AdType::RewardAd, reason, code});
        }
    }
    return reply;
}
const AddEndpoint getAdCodes("ad_code_configs/get_list", "", GetAdCodes, Access::Anyone);

// One video that was watched.
struct ServerAd {
    int id = 0, user_id = 0, adn_type = 0, ad_type = 0, is_click = 0, status = 0, act = 0, scene_type = 0,
        created_at = 0;
    std::string code_id, ecpm;
    FIELDS(id, user_id, adn_type, ad_type, is_click, status, act, scene_type, created_at, code_id, ecpm)
    KEY(id)
};
RECORD(ServerAd);

// Notes a video, and names its network as the one to go on with.
AdResultModel ReportAd(Call &call) {
    ServerAd ad;
    ad.user_id = call.user.id;
    ad.created_at = call.Now();
    ad.adn_type = int(call.Enum<AdSource>("adn_type"));
    ad.ad_type = call.Int("ad_type");
    ad.is_click = call.Int("is_click");
    ad.status = call.Int("status");
    ad.act = call.Int("act");
    ad.scene_type = call.Int("scene_type");
    ad.code_id = call.Text("code_id");
    ad.ecpm = call.Text("ecpm");
    call.db.Insert(ad);
    CountDeed(call, Deed::WatchVideo);
    AdResultModel reply;
    reply.adn_type = AdSource(ad.adn_type);
    return reply;
}
const AddEndpoint reportAd("ads/report", "adn_type ad_type code_id ecpm is_click status act scene_type", ReportAd);

}  // namespace

}  // namespace Orvane::Game::Lumbrell
