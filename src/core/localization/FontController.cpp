#include "core/localization/FontController.h"

#include <algorithm>

namespace zorna {
namespace {

struct LanguageFont {
    std::string_view language;
    const char* font;
};
constexpr LanguageFont kFonts[] = {
    {"ja-JP", "Noto Sans CJK JP"},
    {"zh-CN", "Noto Sans CJK SC"},
    {"zh-TW", "Noto Sans CJK TC"},
};

}  // namespace

std::string FontController::GetFontForDisplayLanguage(std::string_view displayLanguage) {
    const auto* const row = std::ranges::find(kFonts, displayLanguage, &LanguageFont::language);
    return row != std::end(kFonts) ? row->font : "Inter";
}

}  // namespace zorna
