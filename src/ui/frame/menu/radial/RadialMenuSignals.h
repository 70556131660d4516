#pragma once

namespace zorna {

class RadialFooterButton;

/// A button of the radial bar is about to fan out its screens.
struct RadialMenuOpening {
    const RadialFooterButton* Button = nullptr;
};
struct RadialMenuClosing {
    const RadialFooterButton* Button = nullptr;
};

}  // namespace zorna
