#pragma once

#include "core/streams/ReactiveProperty.h"
#include "player/records/PlayerProfile.h"

namespace zorna {

/// The player's own profile, which screens follow. There is none before the server has answered. What the player
/// chooses is there at once, and is taken back if it cannot be saved.
class PlayerProfileModel final {
public:
    ReactiveProperty<std::optional<PlayerProfile>> Profile;
    ReactiveProperty<bool> IsProfileSaving;

    /// What the player looks at on his page, which opens there again.
    enum class Tab { Profile, Achievements };
    ReactiveProperty<Tab> SelectedTab;
    /// One of the choices above the achievements; empty for the overview.
    ReactiveProperty<std::string> SelectedAchievementTypeFilter;

    /// Changes the profile, if there is one.
    template <std::invocable<PlayerProfile&> F>
    void Change(F change) {
        if (std::optional<PlayerProfile> changed = Profile.Value()) {
            change(*changed);
            Profile = std::move(changed);
        }
    }
};

}  // namespace zorna
