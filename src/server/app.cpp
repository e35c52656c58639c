// The newest version, and advertising.
#include "engine/json.h"
#include "server/api.h"

std::map<std::string, std::string> &OfferedVersion() {
    static std::map<std::string, std::string> version;
    return version;
}

namespace {

struct VersionReply : Envelope {
    std::string ver, ver_code, android_url, title, message;
    int update_type = 0;
    MORE_FIELDS(Envelope, ver, ver_code, android_url, title, message, update_type)
};

// The caller's own version is the newest until a script offers another.
std::string GetVersion(Call &call) {
    VersionReply reply;
    reply.ver = call.Text("ver"), reply.ver_code = call.Text("verc");
    if (!OfferedVersion().empty()) reply.android_url = call.base + "package";
    FieldList fields;
    reply.CollectFields(fields);
    for (const auto &[name, value] : OfferedVersion())
        if (const Field *field = fields.Find(name)) field->type->read(field->at, value);
    return Json::Write(reply);
}
const AddEndpoint getVersion({"versions/get", "", false, GetVersion});

struct AdCode {
    int id = 0, adn_type = 0, ad_type = 1, act = 0;
    std::string code_id;
    FIELDS(id, adn_type, ad_type, act, code_id)
};
struct AdCodesReply : Envelope {
    int begin_adn_type = 1;
    std::vector<AdCode> ad_code_configs;
    MORE_FIELDS(Envelope, begin_adn_type, ad_code_configs)
};

// The reasons for which players watch a video.
constexpr int reasons[] = {2100, 2101, 3100, 4100, 4101, 4102, 5101, 5102, 6101, 6102, 6103, 6104,
                           8001, 8002, 8003, 8004, 8005, 8006, 8021, 8022, 8050, 8051, 8052, 8100,
                           8101, 8102, 8103, 8104, 8105, 8107, 8108, 8109, 9101, 9102, 9103};

// The first network numbers its placements with 9 digits, the second with 16.
std::string GetAdCodes(Call &) {
    AdCodesReply reply;
    for (const int reason : reasons)
        for (const int network : {1, 2}) {
            const std::string number = std::to_string(reason);
            reply.ad_code_configs.push_back({int(reply.ad_code_configs.size()) + 1, network, 1, reason,
                                             (network == 1 ? "94500" : "108060000000") + number});
        }
    return Json::Write(reply);
}
const AddEndpoint getAdCodes({"ad_code_configs/get_list", "", false, GetAdCodes});

// One video that was watched.
struct ServerAd {
    int id = 0, user_id = 0, adn_type = 0, ad_type = 0, is_click = 0, status = 0, act = 0, scene_type = 0,
        created_at = 0;
    std::string code_id, ecpm;
    FIELDS(id, user_id, adn_type, ad_type, is_click, status, act, scene_type, created_at, code_id, ecpm)
    KEY(id)
};
RECORD(ServerAd);

struct AdReply : Envelope {
    int adn_type = 0;
    MORE_FIELDS(Envelope, adn_type)
};

std::string ReportAd(Call &call) {
    if (!call.fields.count("act")) throw Refusal(RefusalCode::Field, "参数错误：act");
    ServerAd ad;
    ad.user_id = call.user.id, ad.created_at = call.Now();
    ad.adn_type = int(call.Int("adn_type")), ad.ad_type = int(call.Int("ad_type"));
    ad.is_click = int(call.Int("is_click")), ad.status = int(call.Int("status"));
    ad.act = int(call.Int("act")), ad.scene_type = int(call.Int("scene_type"));
    ad.code_id = call.Text("code_id"), ad.ecpm = call.Text("ecpm");
    call.db.Insert(ad);
    AdReply reply;
    reply.adn_type = ad.adn_type;
    return Json::Write(reply);
}
const AddEndpoint reportAd(
    {"ads/report", "adn_type:int? ad_type:int? code_id? ecpm? is_click:int? status:int? act:int? scene_type:int?", true,
     ReportAd});

}  // namespace
