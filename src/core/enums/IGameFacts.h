#pragma once

#include <optional>
#include <string>

#include "core/container/AppWide.h"
#include "core/enums/Enumeration.h"

namespace zorna {

enum class PlayerClassTypes : std::int32_t;

/// What only the joined server and its player can tell about the members of enumerations.
class IGameFacts : public AppWide<IGameFacts> {
public:
    virtual ~IGameFacts() = default;

    /// The names are in the player's language; empty when the server has no such technology or mission.
    virtual std::string TechnologyName(std::int64_t id) const = 0;
    virtual std::string MissionName(std::int64_t id) const = 0;
    /// The class of the player; absent until he is known.
    virtual std::optional<PlayerClassTypes> PlayerClass() const = 0;
};

namespace detail {
bool CanBeBuilt(const EnumTable& table, std::int64_t value);
}

template <Enumeration E>
std::string GetStaticTechnologyName(E technology) {
    const IGameFacts* game = IGameFacts::FindCurrent();
    return game != nullptr ? game->TechnologyName(static_cast<std::int64_t>(technology)) : "";
}

template <Enumeration E>
std::string GetStaticMissionName(E mission) {
    const IGameFacts* game = IGameFacts::FindCurrent();
    return game != nullptr ? game->MissionName(static_cast<std::int64_t>(mission)) : "";
}

/// Whether the player has the class that the member needs, if it needs one.
template <Enumeration E>
bool CanBeBuilt(E value) {
    return detail::CanBeBuilt(TableOf<E>(), static_cast<std::int64_t>(value));
}

}  // namespace zorna
