#pragma once

#include "introduction/screens/showcase/FeatureShowcase.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class PageSwiper;

/// Introduces one new feature: the two menus, or the second shipyard.
class FeatureShowcaseModal : public BaseModalWindow<FeatureShowcaseModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Pressable* continueButton MEMBER m_continueButton)
    /// The pages of the modal, which only the choice of a menu has.
    Q_PROPERTY(zorna::PageSwiper* pages MEMBER m_pages)
    Q_PROPERTY(bool shipyard MEMBER m_isShipyard NOTIFY Changed)
    // A ship that the player knows
    Q_PROPERTY(QString techName MEMBER m_techName NOTIFY Changed)
    Q_PROPERTY(QString techAmount MEMBER m_techAmount NOTIFY Changed)

public:
    FeatureShowcaseModal& SetFeatureShowcaseType(FeatureIntroductionType type);
    /// The dialog stays until the player has seen it, whatever opens behind it.
    bool NeedsAnswer() const override { return true; }
    Q_INVOKABLE void OnOpenSettingsClicked();

protected:
    void OnCreated() override;

private:
    Service<const TechnologyModel> m_technologies{this};
    Service<IPanelControl> m_panels{this};
    Pressable* m_continueButton = nullptr;
    PageSwiper* m_pages = nullptr;
    QString m_techName;
    QString m_techAmount;
    bool m_isShipyard = false;
};

}  // namespace zorna
