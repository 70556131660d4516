#pragma once

#include "core/results/Report.h"
#include "core/storage/StoredValue.h"
#include "galaxy/records/GalaxyView.h"

namespace zorna {

/// The solar system that the server has told of last, and what the player wants to see of each.
class GalaxyModel final {
public:
    /// Which positions are left out.
    enum class HideOptions : std::int32_t {
        None = 0,
        Unoccupied = 1,
        Inactive = 2,
        Active = 4,
        Vacation = 8,
        /// The value for a player who has never chosen; it leaves nothing out.
        Unknown = 65536,
    };

    explicit GalaxyModel(IPreferences& preferences);

    ReactiveProperty<std::optional<SuccessOrError<GalaxyView>>> GalaxyResponse;
    /// The solar system; nothing after a failure.
    const ReactiveProperty<std::optional<GalaxyView>>& Galaxy() const { return m_galaxy; }

    StoredValue<HideOptions> VisibilityOption;
    bool Hides(HideOptions option) const;
    /// Whether the player wants to see nothing of the position.
    bool IsFilteredOut(const SystemObject& position) const;

private:
    ReactiveProperty<std::optional<GalaxyView>> m_galaxy;
    Lifetime m_lifetime;
};

}  // namespace zorna
