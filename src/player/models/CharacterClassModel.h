#pragma once

#include "core/streams/ReactiveProperty.h"
#include "player/records/ClassActivation.h"

namespace zorna {

/// How much a page of a class shows.
enum class ClassDisplayType {
    /// A page without its button, where the player only looks around.
    Compact,
    Full,
};

/// How the player can switch classes. What the classes are stands in the static data.
struct CharacterClassModel {
    /// What the server has answered last; nothing before that.
    ReactiveProperty<std::optional<ClassActivationsResponse>> ClassActivations;
    /// How much the pages show that are made from now on.
    ReactiveProperty<ClassDisplayType> ClassInformationDisplayType{ClassDisplayType::Full};
};

}  // namespace zorna
