#pragma once

#include "planet/records/PlayerResource.h"

namespace zorna {

/// Keeps what the player owns beyond the planets, which each fetch of the player brings.
class IResourcesModel {
public:
    virtual ~IResourcesModel() = default;
    virtual void SetPlayerResources(const std::vector<PlayerResource>& resources) = 0;
};

}  // namespace zorna
