// A stretch of the level map's road with twenty cities. Two of them take turns as the map scrolls.
#pragma once

#include <string>
#include <vector>

#include "defence/ui/map/LevelItemView.h"
#include "engine/draw.h"
#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Defence {

class LevelItemViewGroup : public Component {
public:
    static constexpr int Levels = 20;
    // The height between two cities, and of the whole stretch, whose middle is its place.
    static constexpr float Spacing = 2.2f, Height = Levels * Spacing;

    // Where in a stretch the road is after so many cities, from 0.
    static Vec2 RoadAt(float cities);

    // Lays out road, cities, trees and clouds.
    void Created() override;
    // Shows its levels.
    void FirstFrame() override { UpdateData(); }
    // Numbers the cities and shapes the clouds anew; nothing while it lies before the first level.
    void UpdateData();
    // The levels before its first.
    int Index() const { return index; }
    // Sets that number.
    void Reset(int levels) { index = levels; }
    // Leaps over the other stretch, upwards.
    void Up() { Leap(1); }
    // Leaps back.
    void Down() { Leap(-1); }

    int index = 0, king_index = 0;
    std::vector<Ref<Line>> roads;
    std::vector<std::string> trees;
    std::vector<Ref<LevelItemView>> views;
    std::vector<Ref<Object>> clouds;

    FIELDS(index, king_index, roads, trees)

private:
    // Moves by two stretches in a direction, and renumbers.
    void Leap(int direction);
    // Plants trees on both sides of a city.
    void PlantTrees(int city);
};

}  // namespace Orvane::Game::Lumbrell::Defence
