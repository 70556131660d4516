#pragma once

#include <QImage>
#include <string_view>

namespace zorna {

/// Draws somebody in a helmet in front of his world. Each name has its own, always the same one. This is work for a
/// thread of its own.
QImage DrawPortrait(std::string_view name, int side);

}  // namespace zorna
