#pragma once

#include <QBrush>
#include <QImage>
#include <optional>

#include "ui/images/sprites/SpriteTable.h"

namespace zorna {

/// Draws a sprite as large as it is shown, so that it is crisp. In a colour of its own it is flat, as letters are; in
/// the table's it has a little depth.
QImage DrawSprite(const SpriteLook& look, QSize size, const std::optional<QBrush>& brush = {});

}  // namespace zorna
