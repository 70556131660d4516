#pragma once

#include <string>
#include <string_view>

#include "core/container/AppWide.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

/// Chooses the letters by the language: the same characters are drawn differently in Japan, China and Taiwan.
class FontController : public AppWide<FontController> {
public:
    /// The name of a font family.
    static std::string GetFontForDisplayLanguage(std::string_view displayLanguage);

    void SetDisplayFont(std::string_view displayLanguage) {
        m_currentDisplayFont = GetFontForDisplayLanguage(displayLanguage);
    }
    const ReactiveProperty<std::string>& CurrentDisplayFont() const { return m_currentDisplayFont; }

private:
    ReactiveProperty<std::string> m_currentDisplayFont{GetFontForDisplayLanguage({})};
};

}  // namespace zorna
