#pragma once

#include <cstdint>
#include <map>
#include <string>

#include "core/images/IImageController.h"

namespace zorna {

/// Tells one picture from all others.
struct ImageData {
    std::string Endpoint;
    RemoteImageDataDomain Domain = RemoteImageDataDomain::Unknown;
    std::string Name;
    auto operator<=>(const ImageData&) const = default;
};

/// The pictures that were asked for last. Those that nobody shows make room for new ones.
class TextureMemory {
public:
    explicit TextureMemory(std::size_t largestSize)
        : m_largestSize(largestSize) {}

    SharedTexture Find(const ImageData& image);
    void Add(const ImageData& image, const SharedTexture& texture);

private:
    struct Kept {
        SharedTexture texture;
        std::int64_t lastUse = 0;
    };

    std::map<ImageData, Kept> m_kept;
    std::size_t m_largestSize;
    std::size_t m_size = 0;
    std::int64_t m_uses = 0;
};

}  // namespace zorna
