#pragma once

#include <string>

#include "core/enums/Enumeration.h"

namespace zorna {

/// The part of the image cache that a picture is kept in.
enum class RemoteImageDataDomain {
    Unknown = 0,
    RemoteImage = 1,
    Planets = 2,
    AvatarImages = 3,
    Images = 4,
    AllianceIcon = 5,
    PromotionImages = 6,
};
template <>
const EnumTable& TableOf<RemoteImageDataDomain>();

/// Where the picture or the video of a screen comes from: packed with the app, or from a server. Made without an
/// address it is no picture.
struct RemoteImageData {
    enum class FormatType { Texture = 0, VideoClip = 1 };

    /// The address that the file name is appended to.
    std::string Base;
    std::string FileName;
    RemoteImageDataDomain Domain = RemoteImageDataDomain::Unknown;
    FormatType Format = FormatType::Texture;

    RemoteImageData() = default;
    RemoteImageData(
        std::string base, std::string fileName, RemoteImageDataDomain domain = RemoteImageDataDomain::RemoteImage);

    /// Whether the picture is packed with the app.
    bool IsAssetBundle() const;
    /// The file name without its folders.
    std::string BaseName() const;
    std::string BaseNameWithoutExtension() const;
    bool operator==(const RemoteImageData&) const = default;
};
template <>
const EnumTable& TableOf<RemoteImageData::FormatType>();

}  // namespace zorna
