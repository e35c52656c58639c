// The server's offer of gold for a video.
#pragma once

#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::Hero {

class GoldInfo : public BaseModel {
public:
    // The videos that are left today, and the gold for the next one.
    int ad_num = 0, gold_num = 0;

    MORE_FIELDS(BaseModel, ad_num, gold_num)
};

// The server's reply that carries a GoldInfo.
class GoldInfoResp : public BaseModel {
public:
    GoldInfo resp;

    MORE_FIELDS(BaseModel, resp)
};

}  // namespace Orvane::Game::Lumbrell::Hero
