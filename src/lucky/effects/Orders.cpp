/*
 * Runs a symbol's orders by looking up each order's kind in a handler table and calling the match
 * with a Turn. The Turn's tests narrow chance and neighbours first, then its Pay and Link methods
 * leave records on cells for later reading.
 */
#include "lucky/effects/Orders.h"

#include "engine/time.h"
#include "lucky/rules/RuleText.h"

namespace Orvane::Game::Lumbrell::Lucky {

float DrawRange(const PropData &order, UpperEnd upperEnd) {
    return float(upperEnd == UpperEnd::Included ? RuleText::Draw(order.minNum, order.maxNum)
                                                : Random::Range(order.minNum, order.maxNum));
}

float DrawAmount(const PropData &order, UpperEnd upperEnd) {
    return order.isRange ? DrawRange(order, upperEnd) : order.rewardValue;
}

bool Turn::Chance() const {
    const float rate = Symbol().FixRate(order.rate);
    // The first test matters because the second uses <=: a draw of exactly 0 would otherwise pass
    // a rate of 0.
    return rate > 0 && Random::Value() <= rate;
}

Cells Turn::Reached() const {
    Cells cells = neighbours;
    // In a check, a new symbol keeps all its neighbours, while an old one keeps just the new ones,
    // so pairs of old symbols do not act again.
    if (isNewExera && !Symbol().isPlaying)
        std::erase_if(cells, [](const Cell &other) { return !other->propSymbol->isPlaying; });
    return cells;
}

Cells Turn::Listed() const {
    Cells cells = Reached();
    std::erase_if(cells, [this](const Cell &other) { return !Holds(order.propTypes, other->propType); });
    return cells;
}

Cells Turn::Others(Cells cells) const {
    std::erase(cells, cell);
    return cells;
}

void Turn::PaySelf(float gold, PropSymbolOrderType orderType) const {
    cell->AddEnhanceData({.enhanceType = EnhanceType::FromSymbolSelf, .value = gold, .orderType = orderType});
}

void Turn::Pay(const Cell &neighbour, float value, bool isMulti) const {
    neighbour->AddEnhanceData({EnhanceType::FromSymbolToSymbol, value, isMulti, cell, neighbour});
}

void Turn::Link(const Cell &neighbour) const {
    cell->AddExtraDatas({.orderType = PropSymbolOrderType::PlayEffect, .master = cell, .slave = neighbour});
}

void RunOrders(const Handlers &handlers, const LuckyPropSymbol::Orders &orders, const Cell &cell,
               const Cells &neighbours, bool isNewExera) {
    // Handlers get the order itself, not a copy, so a count such as effectNum lasts beyond the
    // call.
    for (const auto &order : orders)
        if (const auto handler = handlers.find(order->orderType); handler != handlers.end())
            handler->second({cell, neighbours, isNewExera, *order});
}

}  // namespace Orvane::Game::Lumbrell::Lucky
