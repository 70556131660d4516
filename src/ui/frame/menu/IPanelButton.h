#pragma once

#include <cstdint>

namespace zorna {

enum class PanelEnum : std::int32_t;

/// A menu button that leads to one screen and can be taken out of the menu.
class IPanelButton {
public:
    virtual ~IPanelButton() = default;
    virtual PanelEnum Type() const = 0;
    virtual void SetActive(bool isActive) = 0;
};

}  // namespace zorna
