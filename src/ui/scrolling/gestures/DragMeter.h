#pragma once

#include <optional>

#include "ui/scrolling/ScrollMotion.h"

namespace zorna {

/// How far a drag has gone on the axis on which it has gone farthest.
struct DragLength {
    std::size_t Axis = 0;
    double Length = 0;
    bool operator==(const DragLength&) const = default;
};

/// Decides which moments of a drag are worth telling.
class DragMeter {
public:
    double IgnoreLength = 10;
    /// Whether each axis is told of only once a drag, and not with every move.
    bool StopAfterFirstInvokation = true;

    void Press() { m_isTold = {}; }
    /// Takes the way since the press, and returns what is worth telling.
    std::optional<DragLength> Drag(const AxisPair& travel);
    static DragLength Longest(const AxisPair& travel);

private:
    std::array<bool, 2> m_isTold{};
};

}  // namespace zorna
