#pragma once

#include "core/enums/EnumTexts.h"
#include "ui/kit/buttons/ButtonSimple.h"

namespace zorna {

/// What an option button shows.
namespace BaseIcons {
Q_NAMESPACE
QML_NAMED_ELEMENT(BaseIcon)

// Its type is named as that of `ButtonType`.
enum BaseIcon : int {
    DISABLED,
    SETTINGS,
    MENU,
    USER_SETTING,
    HOME,
    USER_ADD,
    MESSAGE,
    EXCLAMATION,
    PROHIBIT,
    BOOK,
    CHAT,
    INVENTORY,
    HELP,
    REWARDS,
    NOTES,
    BUDDIES,
    BACK,
    EXIT,
    SUPPORT,
    PLANET,
    JUMPGATE,
    TASKS,
    SEARCH,
    SHOP,
    CUSTOM,
    LOCATION,
    TEMPERATURE,
    FEEDBACK,
};
Q_ENUM_NS(BaseIcon)

}  // namespace BaseIcons

/// A standard button with an icon, and a badge where its look has one. Without an icon it is hidden.
class OptionButton : public ButtonSimple {
    Q_OBJECT
    QML_NAMED_ELEMENT(OptionButtonBase)
    Q_PROPERTY(zorna::BaseIcons::BaseIcon icon READ Icon WRITE SetButtonType NOTIFY IconChanged)
    /// The name of the sprite that a custom icon shows.
    Q_PROPERTY(QString sprite READ Sprite NOTIFY IconChanged)
    Q_PROPERTY(QQuickItem* indicatorContainer MEMBER m_indicatorContainer)
    Q_PROPERTY(zorna::LocalizedTextField* indicator MEMBER m_indicator)

public:
    using BaseIcon = BaseIcons::BaseIcon;

    BaseIcon Icon() const { return m_icon; }
    void SetButtonType(BaseIcon icon);
    /// Shows the sprite of an enumeration's member. A hidden button stays hidden.
    template <Enumeration E>
    void SetImage(E value) {
        SetSprite(GetSpriteName(value));
    }
    template <Enumeration E>
    void SetLocalization(E value) {
        Localize(GetLocaKey(value));
    }
    void ClickButton() { Click(); }

    void SetIndicatorValue(const std::string& value);
    void ToggleIndicator(bool isShown);

signals:
    void IconChanged();

private:
    QString Sprite() const { return m_sprite; }
    void SetSprite(const std::string& name);

    QQuickItem* m_indicatorContainer = nullptr;
    LocalizedTextField* m_indicator = nullptr;
    QString m_sprite;
    BaseIcon m_icon = BaseIcon::CUSTOM;
    bool m_isLeftOut = false;
};

}  // namespace zorna
