#pragma once

#include "core/container/AppWide.h"
#include "core/values/Coordinate.h"

namespace zorna {

/// Opens the galaxy at a solar system. The galaxy's screens are higher in the house than what leads there.
class IGalaxyWindow : public AppWide<IGalaxyWindow> {
public:
    virtual ~IGalaxyWindow() = default;
    virtual void Show(const Coordinate& place) = 0;
};

}  // namespace zorna
