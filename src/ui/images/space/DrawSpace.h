#pragma once

#include <QImage>

namespace zorna {

/// Draws the space behind every screen: nearly black, a faint shine of far gas and a few stars.
QImage DrawSpace(QSize size);

}  // namespace zorna
