#pragma once

#include "core/time/NextEnd.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class ClassController;
class PageLoader;
class PageSwiper;
class PlayerModel;
class ToolTipController;
struct CharacterClassModel;
struct ClassActivationsResponse;

/// The player's classes, a page each, and how each can be switched now.
class ClassSelection : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::PageLoader* pages MEMBER m_pages)
    Q_PROPERTY(zorna::PageSwiper* swiper MEMBER m_swiper)
    Q_PROPERTY(bool isLoading MEMBER m_isLoading NOTIFY Changed)
    /// The player can choose a class now without an item.
    Q_PROPERTY(bool canChoose MEMBER m_canChoose NOTIFY Changed)
    /// There is no class to choose.
    Q_PROPERTY(bool isEmpty MEMBER m_isEmpty NOTIFY Changed)

public:
    void UpdateClassPages(const ClassActivationsResponse& response);
    Q_INVOKABLE void Reload();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    /// Turns to the class that the player has, when he opens the screen.
    void TurnToOwnClass();

    Service<ClassController> m_classes{this};
    Service<const CharacterClassModel> m_model{this};
    Service<const PlayerModel> m_player{this};
    Service<ToolTipController> m_toasts{this};
    PageLoader* m_pages = nullptr;
    PageSwiper* m_swiper = nullptr;
    NextEnd m_lock{[this] { Reload(); }};
    bool m_canChoose = false;
    bool m_isLoading = true;
    bool m_isEmpty = false;
};

}  // namespace zorna
