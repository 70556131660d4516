#pragma once

#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// An entry of the menu is locked while its screen is there, and a tap on it closes that screen. The second of two
/// quick taps belongs to the first, which has opened it.
inline void LockWhileOpen(Pressable& entry, bool isOpen) {
    entry.SetInteractable(!isOpen);
    entry.SetJob(isOpen ? "close" : "open");
}

}  // namespace zorna
