#pragma once

#include <string>
#include <string_view>

#include "core/container/AppWide.h"
#include "core/enums/EnumTexts.h"
#include "core/results/Localizable.h"

namespace zorna {

/// Gives the texts that the player reads, in the player's language.
class ILocalizationProvider : public AppWide<ILocalizationProvider> {
public:
    virtual ~ILocalizationProvider() = default;

    /// The text of a key with its placeholders filled; empty before the texts are loaded.
    virtual std::string LocalizeKey(std::string_view key, const TextParameters& parameters = {}) const = 0;
    std::string Localize(const Localizable& text) const { return LocalizeKey(text.Key, text.Parameters); }
    /// The name of a culture, such as "en-GB".
    virtual std::string GetDisplayLanguage() const = 0;
    /// Another language was chosen and stored. It takes effect when the next scene loads the texts.
    virtual void UpdateDisplayLanguage(const std::string& /*language*/) {}
};

}  // namespace zorna
