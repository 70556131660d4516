#include "core/values/RemoteImageDataHelper.h"

#include <fmt/format.h>

#include "core/collections/Texts.h"

namespace zorna::RemoteImageDataHelper {

RemoteImageData GetImageData(std::string_view defaultImageName, std::optional<std::string_view> achievementImageName,
    bool isAnimated, RemoteImageDataDomain domain) {
    RemoteImageData image(std::string(BundleUri), {}, domain);
    if (!achievementImageName) {
        image.FileName =
            fmt::format("Planets/{}.png", IsBlank(defaultImageName) ? "SciFiCircle_Large_stars" : defaultImageName);
    } else if (isAnimated) {
        image.FileName = fmt::format("PlayerProfile/Animated/{}", *achievementImageName);
        image.Format = RemoteImageData::FormatType::VideoClip;
    } else {
        image.FileName = fmt::format("PlayerProfile/Image/{}", *achievementImageName);
    }
    return image;
}

}  // namespace zorna::RemoteImageDataHelper
