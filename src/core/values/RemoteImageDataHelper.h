#pragma once

#include <optional>
#include <string_view>

#include "core/values/RemoteImageData.h"

namespace zorna::RemoteImageDataHelper {

/// The root of what is packed with the app.
inline constexpr std::string_view BundleUri = "bundle://";

/// The picture of a planet or a player: the one won by an achievement, if any, before the default one.
RemoteImageData GetImageData(std::string_view defaultImageName, std::optional<std::string_view> achievementImageName,
    bool isAnimated, RemoteImageDataDomain domain);

}  // namespace zorna::RemoteImageDataHelper
