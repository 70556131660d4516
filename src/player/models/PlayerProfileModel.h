#pragma once

#include "core/streams/ReactiveProperty.h"
#include "player/records/PlayerProfile.h"

namespace zorna {

/// The player's own profile, which screens follow. None before the server has answered.
class PlayerProfileModel final {
public:
    ReactiveProperty<std::optional<PlayerProfile>> Profile;
    ReactiveProperty<bool> IsProfileFetching;
    ReactiveProperty<bool> IsProfileSaving;

    /// Nothing while there is no profile.
    template <std::invocable<PlayerProfile&> F>
    void Change(F change) {
        if (std::optional<PlayerProfile> changed = Profile.Value()) {
            change(*changed);
            Profile = std::move(changed);
        }
    }
};

}  // namespace zorna
