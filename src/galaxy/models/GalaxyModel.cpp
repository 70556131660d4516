#include "galaxy/models/GalaxyModel.h"

#include "core/enums/EnumFlags.h"
#include "core/storage/IPreferences.h"
#include "core/values/GameColor.h"

namespace zorna {
namespace {

constexpr const char* kHideOptionsKey = "GalaxyHideOptions";

}  // namespace

GalaxyModel::GalaxyModel(IPreferences& preferences)
    : VisibilityOption(
          static_cast<HideOptions>(preferences.Get(kHideOptionsKey, static_cast<std::int64_t>(HideOptions::Unknown)))) {
    GalaxyResponse
        .Subscribe([this](const auto& response) {
            m_galaxy = IsSuccess(response) ? std::optional(response->Success()) : std::nullopt;
        })
        .AddTo(m_lifetime);
    VisibilityOption
        .Subscribe([&preferences, stored = VisibilityOption.Value()](HideOptions options) mutable {
            if (std::exchange(stored, options) != options) {
                preferences.Set(kHideOptionsKey, static_cast<std::int64_t>(options));
            }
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

const std::vector<DebrisFieldSize>& GalaxyModel::DebrisFieldSizes() {
    using enum DebrisFieldSizeTypes;
    static const std::vector<DebrisFieldSize> sizes{
        {Large, GameColor::WHITE, 10'000'000},
        {Medium, GameColor::GREY_LIGHT, 1'000'000},
        {Small, GameColor::GREY, 1},
    };
    return sizes;
}

}  // namespace zorna
