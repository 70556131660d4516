#include "ui/images/remote/TextureMemory.h"

#include <algorithm>
#include <ranges>
#include <vector>

#include "ui/images/remote/Texture.h"

namespace zorna {

SharedTexture TextureMemory::Find(const ImageData& image) {
    const auto found = m_kept.find(image);
    if (found == m_kept.end()) {
        return nullptr;
    }
    found->second.lastUse = ++m_uses;
    return found->second.texture;
}

void TextureMemory::Add(const ImageData& image, const SharedTexture& texture) {
    if (m_kept.insert_or_assign(image, Kept{texture, ++m_uses}).second) {
        m_size += texture->Bytes();
    }
    if (m_size <= m_largestSize) {
        return;
    }
    std::vector<decltype(m_kept)::iterator> unseen;
    for (auto entry = m_kept.begin(); entry != m_kept.end(); ++entry) {
        if (entry->second.texture.use_count() == 1) {
            unseen.push_back(entry);
        }
    }
    std::ranges::sort(unseen, {}, [](const auto& entry) { return entry->second.lastUse; });
    // Some more room is made than is needed, so that not every new picture has to ask for it.
    for (const auto& entry : unseen) {
        if (m_size <= m_largestSize / 4 * 3) {
            break;
        }
        m_size -= entry->second.texture->Bytes();
        m_kept.erase(entry);
    }
}

}  // namespace zorna
