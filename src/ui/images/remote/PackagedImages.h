#pragma once

#include <QImage>
#include <functional>
#include <optional>
#include <string>

#include "core/values/RemoteImageData.h"

namespace zorna {

class ContentStore;

/// The pictures and films of the app's own content. Planets and players that it lacks are drawn.
class PackagedImages {
public:
    explicit PackagedImages(const ContentStore& content)
        : m_content(content) {}

    std::optional<std::string> FindFilm(const RemoteImageData& image) const;
    /// A function that makes the picture, for a thread of its own. It gives a null picture when there is none.
    std::function<QImage()> Picture(const RemoteImageData& image) const;

private:
    std::optional<std::string> Find(const RemoteImageData& image, std::initializer_list<const char*> formats) const;

    const ContentStore& m_content;
};

}  // namespace zorna
