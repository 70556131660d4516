#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace zorna {

/// The order in which a player wants the own planets and moons, kept for each account. It sorts them:
/// `std::ranges::sort(planets, CustomPlanetSortOrder::GetInstance(accountId))`.
class CustomPlanetSortOrder {
public:
    /// The order of an account. It is read again when another account has asked in between.
    static CustomPlanetSortOrder& GetInstance(std::string_view platformAccountId);

    explicit CustomPlanetSortOrder(std::string_view platformAccountId);

    void Save(std::vector<std::int64_t> spaceObjects);

    /// Compares two ids by their places in the player's order. Those that are not in it rank by their id, absent ones
    /// come last.
    std::weak_ordering Compare(std::optional<std::int64_t> x, std::optional<std::int64_t> y) const;
    /// Whether one space object comes before the other: pointers to anything with an `Id`.
    template <class SpaceObject>
    bool operator()(const SpaceObject& x, const SpaceObject& y) const {
        const auto idOf = [](const SpaceObject& object) { return object ? std::optional(object->Id) : std::nullopt; };
        return Compare(idOf(x), idOf(y)) < 0;
    }

private:
    std::int64_t RankOf(std::int64_t id) const;

    std::string m_planetOrderFile;
    std::vector<std::int64_t> m_planetSorting;
};

}  // namespace zorna
