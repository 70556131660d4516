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
    using Component::Component;

    virtual LocalizedTextField* TitleTextField() const { return m_titleText; }
    /// Empty for every screen that comes; it takes no room then.
    LocalizedTextField* DetailTextField() const { return m_detailText; }
    /// Another screen has it from now on: what the last one has written goes.
    void GiveTo(const QQuickItem& screen);
    bool BelongsTo(const QQuickItem& screen) const { return m_screen == &screen; }
    virtual void ToggleTitle(bool) {}
    virtual void ToggleBackButton(bool) {}
    void ToggleBackground(bool isShown);
    /// What most screens need: a title and the way back.
    void ShowTitle(const Localizable& title);

private:
    LocalizedTextField* m_titleText = nullptr;
    LocalizedTextField* m_detailText = nullptr;
    QQuickItem* m_background = nullptr;
    /// Only known, never asked.
    const QQuickItem* m_screen = nullptr;
};

/// The game's header as its screens see it.
class IGameHeader {
public:
    enum class HeaderType { NONE, GAMEPLAY, BASIC };

    virtual ~IGameHeader() = default;
    /// That of the mode that is on.
    virtual ButtonSimple* RightButton() const = 0;
    virtual LocalizedTextField* TitleTextField() const = 0;
    /// The title, which is locked until a screen unlocks it: in the basic mode something of its own stands behind it,
    /// in the other one the player's planets.
    virtual Pressable* HeaderButton() const = 0;
    virtual void SetHeaderType(HeaderType type) = 0;
};

}  // namespace zorna
