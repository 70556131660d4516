#pragma once

#include <stop_token>

#include "core/results/Localizable.h"
#include "core/results/Report.h"
#include "core/tasks/Task.h"

namespace zorna {

class GameManager;
class ModalFactory;

/// How a scene's start-up learns that a step went wrong, and what it does then.
namespace StartUp {

/// What a step gave. Whatever it throws counts as an error; once the token is cancelled, nobody goes on.
Task<SuccessOrError<>> ResultOf(Task<SuccessOrError<>> step, std::stop_token token);

/// Leads back to the lobby with a message. When something else tells the player what is wrong already, that has to do.
void ShowFailure(ModalFactory& modalFactory, GameManager& gameManager, Localizable message);
/// Leads back to the lobby with a code that the player can pass on, and reports the code.
void ShowFailure(
    ModalFactory& modalFactory, GameManager& gameManager, const std::string& bootstrapper, const std::string& code);

}  // namespace StartUp
}  // namespace zorna
