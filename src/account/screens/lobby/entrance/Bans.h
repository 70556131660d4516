#pragma once

namespace zorna {

class ModalFactory;
struct GameAccount;

/// Tells the player until when an account is banned, and why.
void ShowBan(ModalFactory& modals, const GameAccount& account);

}  // namespace zorna
