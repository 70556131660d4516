#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "practice/game/staticdata/Text.h"

namespace zorna::practice {

struct Seat;

/// The prize of a tier; one without a type gives nothing.
struct Prize {
    std::string Type = {};
    /// The name of the picture, or the words of the title.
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
    /// The text of a task, with "{0}" where the tier's number goes.
    Text Task;
    std::int64_t (*Count)(const Seat& player, int what);
    int What;
    std::vector<Step> Steps;
    int Season = 0;
    Text Story = {};
    /// How much of the count makes one of the number that the player reads.
    std::int64_t Unit = 1;

    /// The id of a tier in all answers; the first step is 1.
    std::string TierId(std::size_t step) const { return std::to_string(Id) + "-" + std::to_string(step); }
};

/// All feats, some two hundred: one for every technology, and those for fleets.
const std::vector<Feat>& Feats();

}  // namespace zorna::practice
