#pragma once

#include "core/container/AppWide.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// Whether the player can see the app, which is often so without the focus, too: other windows may stand beside it.
/// What moves for his eyes only rests while he cannot.
class Visibility final : public AppWide<Visibility> {
public:
    Visibility() = default;

    ReactiveProperty<bool> IsVisible{true};
};

}  // namespace zorna
