#pragma once

#include <QImage>
#include <string_view>

namespace zorna {

/// The greatest side in pixels: as wide as a picture is on the largest screen.
inline constexpr int kScreenSide = 2048;

/// Reads a picture that comes from outside: one that holds nothing but pixels. It is no larger than it is shown, and in
/// the form that screens take. Null when it cannot be read.
QImage DecodePicture(std::string_view bytes, int largestSide = kScreenSide);
/// A picture that was drawn, in the form that screens take.
QImage AsScreensTakeIt(QImage image);

}  // namespace zorna
