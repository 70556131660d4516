#pragma once

#include <QColor>
#include <functional>

class QSGNode;

namespace zorna {

/// One colour on rings inside each other, more or less opaque; what lies between two goes over evenly.
struct Rings {
    struct Point {
        double X = 0;
        double Y = 0;
        /// From 0 to 1, of the colour's own.
        double Opacity = 0;
    };

    int Count = 0;
    /// Between the first point of a ring and its last.
    int Steps = 0;
    QColor Color;
    std::function<Point(int ring, int step)> At;
};

/// The node that draws them, for `updatePaintNode`: the old one, where there is one.
QSGNode* DrawRings(QSGNode* old, const Rings& rings);

}  // namespace zorna
