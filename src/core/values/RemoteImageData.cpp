#include "core/values/RemoteImageData.h"

#include <utility>

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<RemoteImageDataDomain>() {
    using enum RemoteImageDataDomain;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {RemoteImage, "RemoteImage"},
            {Planets, "Planets"},
            {AvatarImages, "AvatarImages"},
            {Images, "Images"},
            {AllianceIcon, "AllianceIcon"},
            {PromotionImages, "PromotionImages"},
        });
    return table;
}

template <>
const EnumTable& TableOf<RemoteImageData::FormatType>() {
    using enum RemoteImageData::FormatType;
    static const EnumTable table(Texture, {{Texture, "Texture"}, {VideoClip, "VideoClip"}});
    return table;
}

RemoteImageData::RemoteImageData(std::string base, std::string fileName, RemoteImageDataDomain domain)
    : Base(std::move(base))
    , FileName(std::move(fileName))
    , Domain(domain) {}

bool RemoteImageData::IsAssetBundle() const { return Base.starts_with("bundle:"); }

std::string RemoteImageData::BaseName() const { return FileName.substr(FileName.rfind('/') + 1); }

std::string RemoteImageData::BaseNameWithoutExtension() const {
    const std::string name = BaseName();
    return name.substr(0, name.rfind('.'));
}

}  // namespace zorna
