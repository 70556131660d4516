#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "practice/game/staticdata/Text.h"

namespace zorna::practice {

struct Seat;

/// What a tier gives; without a type, nothing.
struct Prize {
    std::string Type = {};
    /// Of the picture, or the words of the title.
    std::string Name = {};
    bool IsAnimated = false;
};

/// Something that a player does again and again, with a prize now and then.
struct Feat {
    struct Step {
        std::int64_t Total;
        Prize Gives = {};
    };
    std::int64_t Id;
    /// Where a tier's number goes, there is "{0}".
    Text Task;
    std::int64_t (*Count)(const Seat& player, int what);
    int What;
    std::vector<Step> Steps;
    int Season = 0;
    Text Story = {};
    /// Of the count in the number that the player reads.
    std::int64_t Unit = 1;

    /// As everybody's answers call it; the first is 1.
    std::string TierId(std::size_t step) const { return std::to_string(Id) + "-" + std::to_string(step); }
};

/// Some two hundred: one for every technology, and those for fleets.
const std::vector<Feat>& Feats();

}  // namespace zorna::practice
