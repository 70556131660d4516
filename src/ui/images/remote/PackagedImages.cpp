#include "ui/images/remote/PackagedImages.h"

#include "core/storage/ReadFile.h"
#include "shell/content-update/ContentStore.h"
#include "ui/images/planets/DrawPlanet.h"
#include "ui/images/remote/DecodePicture.h"
#include "ui/images/remote/DrawPortrait.h"

namespace zorna {
namespace {

/// The side of pictures in pixels: as large as planets and players stand on any screen but their own.
constexpr int kPlanetSide = 384;
constexpr int kPortraitSide = 320;

bool ShowsPlanet(const RemoteImageData& image) {
    return image.Domain == RemoteImageDataDomain::Planets || image.FileName.starts_with("Planets/");
}

}  // namespace

std::optional<std::string> PackagedImages::Find(
    const RemoteImageData& image, std::initializer_list<const char*> formats) const {
    for (const char* format : formats) {
        if (const auto path = m_content.Find(image.FileName + format)) {
            return path->string();
        }
    }
    return {};
}

std::optional<std::string> PackagedImages::FindFilm(const RemoteImageData& image) const {
    return Find(image, {"", ".webm", ".mp4"});
}

std::function<QImage()> PackagedImages::Picture(const RemoteImageData& image) const {
    if (const auto path = Find(image, {"", ".png", ".webp", ".jpg"})) {
        return [path = *path] { return DecodePicture(ReadFile(path).value_or("")); };
    }
    if (image.Domain == RemoteImageDataDomain::AvatarImages) {
        return [name = image.BaseNameWithoutExtension()] { return AsScreensTakeIt(DrawPortrait(name, kPortraitSide)); };
    }
    if (ShowsPlanet(image)) {
        return [look = PlanetLook::FromName(image.BaseNameWithoutExtension())] {
            return AsScreensTakeIt(DrawPlanet(look, kPlanetSide, {}));
        };
    }
    return [] { return QImage(); };
}

}  // namespace zorna
