#pragma once

#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// Knows whether the pictures that the game server keeps have all come.
class IServerSideImageHandler {
public:
    virtual ~IServerSideImageHandler() = default;
    /// Whoever fetches them sets it.
    virtual ReactiveProperty<bool>& AreAllImagesLoaded() = 0;
};

}  // namespace zorna
