#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace zorna {

/// The version of a game server or of a feature.
struct SemanticVersion {
    std::int32_t Major = 0;
    std::int32_t Minor = 0;
    std::int32_t Patch = 0;
    /// The parts behind "-" and "+"; absent in a version that was read without them.
    std::optional<std::string> PreRelease = "";
    std::optional<std::string> Build = "";

    /// Reads "1.2.3-beta.1+build.5"; any other text raises `std::invalid_argument`.
    static SemanticVersion Parse(std::string_view text);
    static std::optional<SemanticVersion> TryParse(std::string_view text);
    std::string ToString() const;

    bool operator==(const SemanticVersion&) const = default;
    /// Compares the numbers, then the pre-release and the build text. None ranks above any, and letter case does not
    /// count, so that versions of equal rank can differ.
    std::weak_ordering operator<=>(const SemanticVersion& other) const;
};

}  // namespace zorna
