#pragma once

#include "alliance/screens/AllianceSection.h"

namespace zorna {

class AllianceController;
class AllianceModel;
class PageLoader;
class PageSwiper;
class StaticSettingsModel;
enum class AllianceClass : std::uint8_t;

/// The alliance's classes, a page each, and how each can be switched now.
class AllianceClassSelection : public AllianceSection {
    Q_OBJECT
    QML_NAMED_ELEMENT(AllianceClassSelectionBase)
    Q_PROPERTY(zorna::PageLoader* pages MEMBER m_pages)
    Q_PROPERTY(zorna::PageSwiper* swiper MEMBER m_swiper)
    Q_PROPERTY(bool loading MEMBER m_isLoading NOTIFY Changed)
    Q_PROPERTY(bool failed MEMBER m_hasFailed NOTIFY Changed)
    Q_PROPERTY(QString problem MEMBER m_problem NOTIFY Changed)

public:
    Localizable Localization() const override { return {"Alliance.SubPanel.Classes"}; }
    bool IsActivatable() const override;

    Q_INVOKABLE void Reload();

protected:
    void OnEnabled() override;

private:
    /// The class that the alliance has; `Unknown` until that has been read.
    AllianceClass OwnClass() const;
    /// Turns to the class that the alliance has, for a player who opens the screen.
    void TurnToOwnClass();

    Service<AllianceController> m_alliances{this};
    Service<const AllianceModel> m_model{this};
    Service<const StaticSettingsModel> m_rules{this};
    PageLoader* m_pages = nullptr;
    PageSwiper* m_swiper = nullptr;
    QString m_problem;
    bool m_isLoading = false;
    bool m_hasFailed = false;
};

}  // namespace zorna
