#pragma once

#include <QImage>
#include <string_view>

namespace zorna {

/// Reads a picture that comes from outside: one that holds nothing but pixels. It is no larger than a screen needs,
/// and in the form that screens take. Null when it cannot be read.
QImage DecodePicture(std::string_view bytes);
/// The same form for a picture that was drawn.
QImage AsScreensTakeIt(QImage image);

}  // namespace zorna
