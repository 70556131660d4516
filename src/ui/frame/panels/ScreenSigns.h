#pragma once

#include <string_view>

#include "core/enums/PanelEnum.h"
#include "ui/kit/buttons/ButtonType.h"

namespace zorna {

/// How the game's menus name a screen: its sign, the key of its name, and the type of the buttons that lead there.
struct ScreenSign {
    PanelEnum Panel;
    std::string_view Sprite;
    std::string_view TextKey;
    ButtonType Button = ButtonType::ANY_NONOTIFY;
};

/// Nothing for a screen that no menu leads to.
const ScreenSign* SignOf(PanelEnum panel);
const ScreenSign* SignOf(ButtonType button);

}  // namespace zorna
