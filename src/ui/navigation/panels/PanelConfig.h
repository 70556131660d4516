#pragma once

#include <string_view>
#include <vector>

#include "ui/kit/buttons/ButtonType.h"

namespace zorna {

enum class PanelEnum : std::int32_t;

/// The slot of its scene that a sub panel is laid into. While a panel stands in the slot `Development`, the game's menu
/// stays in sight.
enum class DisplayOption : std::int32_t { FullScreen, Development, Base, FixedDevelopment };
/// How far the footer sheet opens for a panel in the slot `Base`.
enum class FooterOption : std::int32_t { Default, Half, Full };

/// How menus and headers name a screen: its sign, the key of its name, and the type of the buttons that lead there.
struct ScreenSign {
    std::string_view Sprite;
    std::string_view TextKey;
    ButtonType Button = ButtonType::ANY_NONOTIFY;
};

/// One screen: its id, its look, and where it stands among the others.
struct PanelConfig {
    PanelEnum Type{};
    /// The name of the QML file, such as "AllianceView".
    std::string_view View;
    /// The screen's sign in menus; empty when no menu leads there. The menus themselves are in `LinearMenu.qml`,
    /// `RadialMenu.qml` and `NavigationDrawer.cpp`.
    ScreenSign Sign{};
    DisplayOption Option = DisplayOption::FullScreen;
    FooterOption Footer = FooterOption::Default;
    /// The screen to which a step back leads from here, in place of the one that opened this. `IgnoreAsBackTarget`: no
    /// step back leads to this screen.
    PanelEnum BackTargetOverride{};
};

/// The screens of one scene, bound by the scene's container.
struct PanelList {
    /// The screen with this id; none when the scene does not have it.
    const PanelConfig* Find(PanelEnum panel) const;
    /// The screen that buttons of this type lead to.
    const PanelConfig* Find(ButtonType button) const;

    std::vector<PanelConfig> Panels;
};

/// The signal that a sub panel has been laid into its slot and shown.
struct SubPanelOpened {
    PanelEnum Target{};
    DisplayOption Option{};
};

}  // namespace zorna
