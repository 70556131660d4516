#pragma once

#include "galaxy/screens/actions/ToldOperations.h"

namespace zorna {

class AllianceController;
class BuddiesController;
class IgnoredPlayersController;
class MessageController;
class ModalFactory;

/// What the player can do with others wherever he meets them.
class PeopleActions final : public ToldOperations {
public:
    PeopleActions(BuddiesController& buddies, IgnoredPlayersController& ignored, AllianceController& alliances,
        MessageController& messages, ModalFactory& modals, ToolTipController& toasts)
        : ToldOperations(toasts)
        , m_buddies(buddies)
        , m_ignored(ignored)
        , m_alliances(alliances)
        , m_messages(messages)
        , m_modals(modals) {}

    void Write(std::int64_t playerId, const std::string& name);
    /// Asks for a few words to go with the request.
    void AskToBeBuddies(std::int64_t playerId);
    /// To join an alliance, with a few words.
    void Apply(std::int64_t allianceId);
    Observable<Unit> Ignore(std::int64_t playerId);
    Observable<Unit> StopIgnoring(std::int64_t playerId);

private:
    struct Letter {
        const char* Header;
        int Shortest;
        int Longest;
        const char* Sent;
    };
    template <class F>
    void Ask(const Letter& letter, F send);

    BuddiesController& m_buddies;
    IgnoredPlayersController& m_ignored;
    AllianceController& m_alliances;
    MessageController& m_messages;
    ModalFactory& m_modals;
};

}  // namespace zorna
