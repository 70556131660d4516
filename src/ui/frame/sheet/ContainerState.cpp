#include "ui/frame/sheet/ContainerState.h"

#include <algorithm>

namespace zorna {
namespace {

struct Place {
    ContainerState state;
    std::string_view name;
    AxisPair position;
};

constexpr auto kPlaces = std::to_array<Place>({
    {ContainerState::Closed, "Closed", {0, 1}},
    {ContainerState::Half, "Half", {0, 0.47}},
    {ContainerState::Open, "Open", {0, 0}},
});

const Place& PlaceOf(ContainerState state) { return kPlaces.at(static_cast<std::size_t>(state)); }

}  // namespace

std::string_view NameOf(ContainerState state) { return PlaceOf(state).name; }

AxisPair PositionOf(ContainerState state) { return PlaceOf(state).position; }

std::optional<ContainerState> StateAt(const AxisPair& position) {
    const auto place = std::ranges::find_if(kPlaces, [&](const Place& candidate) {
        const double x = candidate.position[0] - position[0];
        const double y = candidate.position[1] - position[1];
        return x * x + y * y < 1e-10;
    });
    return place != kPlaces.end() ? std::optional(place->state) : std::nullopt;
}

ContainerState StepFrom(ContainerState state, bool isUpwards) {
    const int next = static_cast<int>(state) + (isUpwards ? 1 : -1);
    return static_cast<ContainerState>(std::clamp(next, 0, static_cast<int>(ContainerState::Open)));
}

}  // namespace zorna
