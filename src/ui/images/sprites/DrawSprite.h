#pragma once

#include <QBrush>
#include <QImage>
#include <optional>

#include "ui/images/sprites/SpriteTable.h"

namespace zorna {

/// A brush that goes from one colour at the top to another at the bottom.
QBrush Shaded(const QColor& upper, const QColor& lower, double height);

/// Draws a sprite as large as it is shown, so that it is crisp. In a colour of its own it is flat, as letters are; in
/// the table's it has a little depth.
QImage DrawSprite(const SpriteLook& look, QSize size, const std::optional<QBrush>& brush = {});

}  // namespace zorna
