#pragma once

#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {

/// The bar on top of a scene's screens. Each screen puts it into the state that it needs when it is shown.
class BaseHeader : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* titleText MEMBER m_titleText)
    /// The smaller line below the title: coordinates, a place, a number.
    Q_PROPERTY(zorna::LocalizedTextField* detailText MEMBER m_detailText)
    Q_PROPERTY(QQuickItem* background MEMBER m_background)

public:
    virtual LocalizedTextField* TitleTextField() const { return m_titleText; }
    /// The smaller line below the title. It is empty for each new screen, and takes no room then.
    LocalizedTextField* DetailTextField() const { return m_detailText; }
    /// Gives the header to another screen, and clears what the last one has written.
    virtual void GiveTo(const QQuickItem& screen);
    bool BelongsTo(const QQuickItem& screen) const { return m_screen == &screen; }
    virtual void ToggleTitle(bool) {}
    virtual void ToggleBackButton(bool) {}
    void ToggleBackground(bool isShown);
    /// Shows what most screens need: a title and the way back.
    void ShowTitle(const Localizable& title);

private:
    LocalizedTextField* m_titleText = nullptr;
    LocalizedTextField* m_detailText = nullptr;
    QQuickItem* m_background = nullptr;
    /// The screen to which the header belongs. It may be gone, so it is only compared and never used.
    const QQuickItem* m_screen = nullptr;
};

/// The game's header as its screens see it.
class IGameHeader {
public:
    enum class HeaderType { NONE, GAMEPLAY, BASIC };

    virtual ~IGameHeader() = default;
    /// The right button of the header's current type.
    virtual ButtonSimple* RightButton() const = 0;
    virtual LocalizedTextField* TitleTextField() const = 0;
    /// The button behind the title, which is locked until a screen unlocks it: in the basic header the screen says what
    /// it opens, in the other one it opens the player's planets.
    virtual Pressable* HeaderButton() const = 0;
    virtual void SetHeaderType(HeaderType type) = 0;
};

}  // namespace zorna
