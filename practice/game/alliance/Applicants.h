#pragma once

#include <cstdint>
#include <optional>
#include <set>
#include <string>

namespace zorna::practice {

struct GalaxyState;

struct Applicant {
    std::int64_t PlayerId;
    std::string Text;
};

/// Somebody without an alliance who is none of those before, and what he writes in his own language, which nobody
/// before him has written; nothing when all has been said.
std::optional<Applicant> NextApplicant(const GalaxyState& galaxy, const std::set<std::int64_t>& before);

}  // namespace zorna::practice
