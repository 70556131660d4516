#pragma once

#include "core/formatting/Culture.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/localization/WordTables.h"

namespace zorna {

/// Gives each key for its text, so that a test says which text is meant.
struct TestTexts : ILocalizationProvider {
    explicit TestTexts(std::string language = "en-GB")
        : Language(std::move(language)) {}
    std::string LocalizeKey(std::string_view key, const TextParameters&) const override { return std::string(key); }
    std::string GetDisplayLanguage() const override { return Language; }
    std::string Language;
};

/// Gives the real texts that players read.
struct RealTexts final : ILocalizationProvider {
    std::string LocalizeKey(std::string_view key, const TextParameters& parameters) const override {
        return WordTables::Text(key, parameters);
    }
    std::string GetDisplayLanguage() const override { return Culture::Current(); }
};

}  // namespace zorna
