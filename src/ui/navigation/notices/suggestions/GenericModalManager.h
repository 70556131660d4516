#pragma once

#include "core/results/Localizable.h"

namespace zorna {

class INavigation;
class ModalFactory;
class StaticData;
enum class PanelEnum : std::int32_t;
enum class StaticOfficerType;

/// Suggests what the player lacks for something, and leads to the screen where he can get it.
class GenericModalManager {
public:
    GenericModalManager(ModalFactory& modalFactory, INavigation& navigation, const StaticData& staticData)
        : m_modalFactory(modalFactory)
        , m_navigation(navigation)
        , m_staticData(staticData) {}

    void ShowBuyDarkMatterSuggestionModal() const;
    void ShowOfficerPurchaseSuggestionModal(StaticOfficerType requiredOfficer) const;

private:
    void Suggest(const Localizable& content, const char* buttonKey, PanelEnum target) const;

    ModalFactory& m_modalFactory;
    INavigation& m_navigation;
    const StaticData& m_staticData;
};

}  // namespace zorna
