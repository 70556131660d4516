#pragma once

class QObject;

namespace zorna {

/// Whether the player's system asks for less motion, as the theme of the object's look says.
bool WantsLessMotion(const QObject& object);

}  // namespace zorna
