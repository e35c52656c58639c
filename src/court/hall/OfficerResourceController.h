// Makes the hall's officers, dogs and messengers from their templates.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "court/hall/actors/BaseOfficerBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BlockOffierQingBao;

// Each is a new actor at the scene's root; without a hall there is none.
class OfficerResourceController : public SceneSingleton<OfficerResourceController> {
public:
    using Actor = Ref<BaseOfficerBlock>;

    // A messenger, with the next running number.
    static Ref<BlockOffierQingBao> GetOffierQingBao();
    // An actor for an office.
    static Actor GetOfficerBlock(BlockOfficerType officerType);
    // The actor for the template number of a seat's row; nothing for an unknown one.
    static Actor GetOfficerById(int id);
    // The chancellor.
    static Actor GetGongChengXiang() { return MakeActor(&OfficerResourceController::gongChengXiangObj); }
    // The grand commandant.
    static Actor GetGongTaiWei() { return MakeActor(&OfficerResourceController::gongTaiWeiObj); }
    // The censor.
    static Actor GetGongYushidaiyu() { return MakeActor(&OfficerResourceController::gongYushidaiyuObj); }
    // The chief of the palace guard.
    static Actor GetQingLangzhongling() { return MakeActor(&OfficerResourceController::qingLangzhonglingObj); }
    // A minister of a random build.
    static Actor GetQing();
    // A random dog.
    static Actor GetDog();

    // Template names.
    std::string offierQingBaoObj, gongChengXiangObj, gongTaiWeiObj, gongYushidaiyuObj, qingLangzhonglingObj;
    std::vector<std::string> qingsObj, dogsObj;

    FIELDS(offierQingBaoObj, gongChengXiangObj, gongTaiWeiObj, gongYushidaiyuObj, qingLangzhonglingObj, qingsObj,
           dogsObj)

private:
    // An actor from the template that a field names.
    static Actor MakeActor(std::string OfficerResourceController::*field);

    // The messengers since the program started.
    static inline int num = 0;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
