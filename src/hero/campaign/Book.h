// The server's answer to the claim of a region's book.
#pragma once

#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::Hero {

class Book : public BaseModel {
public:
    // The books that the player holds with this one.
    int book = 0;

    MORE_FIELDS(BaseModel, book)
};

}  // namespace Orvane::Game::Lumbrell::Hero
