/*
 * Turns an office or a template number into a new actor. The scene's instance holds the template
 * names, so without one the makers return an empty reference. Offices with a template of their own
 * go through MakeActor, while ministers and dogs are picked from lists, at random or, for a stored
 * number, by a fixed rule.
 */
#include "court/hall/OfficerResourceController.h"

#include "court/hall/actors/BlockOffierQingBao.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(OfficerResourceController, "ZurezaDeru.OfficerResourceController");

using Actor = OfficerResourceController::Actor;

Actor OfficerResourceController::MakeActor(std::string OfficerResourceController::*field) {
    // The caller names the field and not its value, so the name is read only once the instance is
    // known to exist.
    return instance ? Make<BaseOfficerBlock>(instance.Live()->*field) : Actor();
}

Ref<BlockOffierQingBao> OfficerResourceController::GetOffierQingBao() {
    if (!instance) return {};
    const Ref<BlockOffierQingBao> messenger = Make<BlockOffierQingBao>(instance->offierQingBaoObj);
    // Raised before use, so the first messenger is number 1. The count is static and goes on when
    // the scene is loaded anew; a call without a hall uses up no number.
    messenger->SetNum(++num);
    return messenger;
}

Actor OfficerResourceController::GetOfficerBlock(BlockOfficerType officerType) {
    switch (officerType) {
    case BlockOfficerType::GongChengXiang: return GetGongChengXiang();
    case BlockOfficerType::GongTaiWei: return GetGongTaiWei();
    case BlockOfficerType::GongYuShiDafu: return GetGongYushidaiyu();
    case BlockOfficerType::QingLangZhongLing: return GetQingLangzhongling();
    case BlockOfficerType::Dog: return GetDog();
    // An office without a case of its own gets a minister of random build.
    default: return GetQing();
    }
}

Actor OfficerResourceController::GetOfficerById(int id) {
    constexpr int Chancellor = 1, Commandant = 2, Censor = 3;
    if (id == Chancellor) return GetGongChengXiang();
    if (id == Commandant) return GetGongTaiWei();
    if (id == Censor) return GetGongYushidaiyu();
    // Ministers have the numbers 10 to 19, 31 and 33 to 36; others, such as 32, give no actor.
    const bool isMinister = (id >= 10 && id <= 19) || id == 31 || (id >= 33 && id <= 36);
    if (!instance || !isMinister) return {};
    // The remainder gives a number the same build every time, as long as the list is unchanged:
    // with four templates, 13 takes index 1 and 31 takes index 3. The list must not be empty, as a
    // remainder by zero is undefined.
    const Actor minister = Make<BaseOfficerBlock>(instance->qingsObj[size_t(id) % instance->qingsObj.size()]);
    // Kept on the actor because the build does not reveal it: with four templates, 10 and 14 look
    // alike.
    minister->prefabId = id;
    return minister;
}

Actor OfficerResourceController::GetQing() {
    return instance ? Make<BaseOfficerBlock>(Random::Pick(instance->qingsObj)) : Actor();
}

Actor OfficerResourceController::GetDog() {
    return instance ? Make<BaseOfficerBlock>(Random::Pick(instance->dogsObj)) : Actor();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
