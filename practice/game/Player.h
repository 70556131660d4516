#pragma once

#include <cstdint>
#include <string>

namespace zorna::practice {

/// As it travels, hence the names.
struct PlayerState {
    std::int64_t id = 1;
    std::string name = "Commander Vega";
    std::string language = "en";
};

}  // namespace zorna::practice
