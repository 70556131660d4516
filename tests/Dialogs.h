#pragma once

#include <functional>

namespace zorna {

class ModalWindow;
class PracticeClient;

/// Opens every dialog of the game, one after the other, with as much in it as there ever is. Each is handed to `look`
/// and closed again.
void VisitDialogs(PracticeClient& game, const std::function<void(const ModalWindow&)>& look);

}  // namespace zorna
