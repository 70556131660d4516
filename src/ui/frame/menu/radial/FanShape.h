#pragma once

namespace zorna {

/// The arc on which the entries of a radial menu stand: upwards, and inside the screen.
struct FanShape {
    /// The middle of the circle, from the screen's left edge.
    double Middle = 0;
    double Radius = 0;
    /// How far the arc reaches to either side, in degrees.
    double FanOutAngle = 0;

    /// The shape for so many entries, as near to the button as the screen allows.
    static FanShape For(int entries, double button, double screenWidth);
};

}  // namespace zorna
