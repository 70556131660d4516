#include "galaxy/models/GalaxyModel.h"

#include "core/enums/EnumFlags.h"
#include "core/enums/Players.h"

namespace zorna {

GalaxyModel::GalaxyModel(IPreferences& preferences)
    : VisibilityOption(preferences, "GalaxyHideOptions", HideOptions::Unknown) {
    GalaxyResponse
        .Subscribe([this](const auto& response) {
            m_galaxy = IsSuccess(response) ? std::optional(response->Success()) : std::nullopt;
        })
        .AddTo(m_lifetime);
}

bool GalaxyModel::Hides(HideOptions option) const {
    return SetFlag(VisibilityOption.Value(), option, true) == VisibilityOption.Value();
}

bool GalaxyModel::IsFilteredOut(const SystemObject& position) const {
    if (position.Slot() == SlotType::InfiniteSpace) {
        return false;
    }
    if (!position.Occupier) {
        return Hides(HideOptions::Unoccupied);
    }
    const bool isInactive =
        position.Occupier->Is(OccupierStatusType::Inactive) || position.Occupier->Is(OccupierStatusType::LongInactive);
    return Hides(isInactive ? HideOptions::Inactive : HideOptions::Active) ||
           (Hides(HideOptions::Vacation) && position.Occupier->Is(OccupierStatusType::Vacation));
}

}  // namespace zorna
