#pragma once

#include <optional>
#include <string_view>

#include "ui/scrolling/ScrollMotion.h"

namespace zorna {

/// Where the footer sheet rests.
enum class ContainerState { Closed, Half, Open };

std::string_view NameOf(ContainerState state);
/// The place of the sheet's scroll view: 1 is closed, 0 all the way open.
AxisPair PositionOf(ContainerState state);
std::optional<ContainerState> StateAt(const AxisPair& position);

/// The next state in the direction of a drag; past the last place there is no further one.
ContainerState StepFrom(ContainerState state, bool isUpwards);

}  // namespace zorna
