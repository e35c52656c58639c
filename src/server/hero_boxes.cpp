// Mystery boxes: their counts, and the random draw of their pieces.
#include "engine/time.h"
#include "hero/bag/HeroMysteryBox.h"
#include "server/endpoint.h"
#include "server/hero_deeds.h"
#include "server/hero_held.h"
#include "server/hero_pieces.h"

namespace Orvane::Game::Lumbrell {

namespace {

using Hero::HeroMysteryBox;
using enum EquipmentQualityType;

// A box that was opened, on a local day.
struct ServerBox {
    int id = 0, user_id = 0, day = 0;
    Hero::OpenMysteryBoxType type{};
    FIELDS(id, user_id, day, type)
    KEY(id)
};
RECORD(ServerBox);

// A quality, the boxes that are certain to hold it, and its chance in a thousand in any other. The best comes first.
struct Odds {
    EquipmentQualityType quality;
    int every, chance;
};
constexpr int Chances = 1000;
constexpr Odds AllOdds[] = {{Legendary, HeroMysteryBox::LegendaryEvery, 0},
                            {Epic, HeroMysteryBox::EpicEvery, 5},
                            {Perfect, HeroMysteryBox::PerfectEvery, 35},
                            {Rare, 0, 160},
                            {Good, 0, 400}};

// The quality in the caller's so-manyth box.
EquipmentQualityType DrawQuality(int number) {
    for (const Odds &odds : AllOdds)
        if (odds.every > 0 && number % odds.every == 0) return odds.quality;
    int roll = Random::Range(0, Chances);
    for (const Odds &odds : AllOdds) {
        if (roll < odds.chance) return odds.quality;
        roll -= odds.chance;
    }
    return Normal;
}

// A random code of a quality. Each slot is as likely as any other, however many kinds it has.
BlockPropType DrawPiece(Call &call, EquipmentQualityType quality) {
    const auto paper =
        call.Shipped().Int("SELECT paper_type FROM HeroEquipmentData GROUP BY paper_type ORDER BY RANDOM()");
    return BlockPropType(call.Shipped().Int(
        "SELECT type FROM HeroEquipmentData WHERE paper_type = ? AND quality_type = ? ORDER BY RANDOM()", paper,
        quality));
}

// The caller's boxes, videos and keys.
HeroMysteryBox Counts(Call &call) {
    const std::string own = "SELECT count(*) FROM ServerBox WHERE user_id = ?";
    const int videos = int(
        call.db.Int(own + " AND day = ? AND type = ?", call.user.id, call.LocalDay(), Hero::OpenMysteryBoxType::Ad));
    HeroMysteryBox reply;
    reply.open_box_num = int(call.db.Int(own, call.user.id));
    reply.today_open_box_num = int(call.db.Int(own + " AND day = ?", call.user.id, call.LocalDay()));
    reply.can_watch_ad_num = HeroMysteryBox::VideosPerDay - videos;
    reply.key_num = AmountHeld(call, BlockPropType::MainGoldKey);
    return reply;
}
const AddEndpoint counts("hero_equipments/get_mystery_box_num", "", Counts);

// Opens a box for a video or a key.
HeroMysteryBox OpenBox(Call &call) {
    ServerBox box{0, call.user.id, call.LocalDay(), call.Enum<Hero::OpenMysteryBoxType>("type")};
    call.db.Insert(box);
    HeroMysteryBox reply = Counts(call);
    if (box.type == Hero::OpenMysteryBoxType::Key) reply.key_num -= HeroMysteryBox::KeysPerBox;
    Require(reply.key_num >= 0, "金钥匙不足！");
    Require(reply.can_watch_ad_num >= 0, "今天免费次数已经用完！");
    reply.quality_type = DrawQuality(reply.open_box_num);
    reply.prop_type = DrawPiece(call, reply.quality_type);
    reply.equipment_id = GivePiece(call, reply.prop_type, Hero::HeroEquipmentSourceType::MysteryBox).id;
    CountDeed(call, Deed::OpenBox);
    if (box.type == Hero::OpenMysteryBoxType::Ad) CountDeed(call, Deed::ClaimByVideo);
    return reply;
}
const AddEndpoint openBox("hero_equipments/mystery_box", "type", OpenBox);

}  // namespace

}  // namespace Orvane::Game::Lumbrell
