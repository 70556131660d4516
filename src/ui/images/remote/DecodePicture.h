#pragma once

#include <QImage>
#include <string_view>

namespace zorna {

/// In pixels: as wide as a picture is on the largest screen.
inline constexpr int kScreenSide = 2048;

/// Reads a picture that comes from outside: one that holds nothing but pixels. It is no larger than it is shown, and in
/// the form that screens take. Null when it cannot be read.
QImage DecodePicture(std::string_view bytes, int largestSide = kScreenSide);
/// The same form for a picture that was drawn.
QImage AsScreensTakeIt(QImage image);

}  // namespace zorna
