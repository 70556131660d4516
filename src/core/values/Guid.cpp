#include "core/values/Guid.h"

#include <fmt/format.h>

#include <random>

namespace zorna {

/// A UUID of version 4: the version and the variant stand in the third and the fourth group.
std::string NewGuid() {
    std::random_device random;
    const std::uint32_t second = random();
    const std::uint32_t third = random();
    return fmt::format("{:08x}-{:04x}-4{:03x}-{:04x}-{:04x}{:08x}", random(), second >> 16, second & 0xfff,
        0x8000 | (third >> 16 & 0x3fff), third & 0xffff, random());
}

}  // namespace zorna
