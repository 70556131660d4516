#pragma once

#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

class AllianceController;
class BuddiesController;
class ConversationController;
class IgnoredPlayersController;
class ModalFactory;
class TextDrafts;
struct ConversationKey;

/// What the player can do with others wherever he meets them.
class PeopleActions final : public ToldOperations {
public:
    PeopleActions(BuddiesController& buddies, IgnoredPlayersController& ignored, AllianceController& alliances,
        ConversationController& conversations, TextDrafts& drafts, ModalFactory& modals, ToolTipController& toasts)
        : ToldOperations(toasts)
        , m_buddies(buddies)
        , m_ignored(ignored)
        , m_alliances(alliances)
        , m_conversations(conversations)
        , m_drafts(drafts)
        , m_modals(modals) {}

    Observable<Unit> Write(std::int64_t playerId, const std::string& name);
    /// Asks the player for a few words and sends them with a buddy request.
    void AskToBeBuddies(std::int64_t playerId, const std::string& name);
    Observable<Unit> SendBuddyRequest(std::int64_t playerId, const std::string& text);
    /// Asks the player for a few words and sends them with an application to an alliance.
    void Apply(std::int64_t allianceId, const std::string& name);
    // What the player can do with a buddy request
    Observable<Unit> Accept(std::int64_t requestId, const std::string& name);
    Observable<Unit> Decline(std::int64_t requestId);
    Observable<Unit> Withdraw(std::int64_t requestId);
    Observable<Unit> ReportRequest(std::int64_t requestId);
    /// Asks the player, and removes the buddy when he has said yes.
    void RemoveBuddy(std::int64_t playerId, const std::string& name);
    /// Reports messages that break the rules.
    Observable<Unit> Report(const ConversationKey& conversation, const std::vector<std::int64_t>& messages);
    Observable<Unit> Ignore(std::int64_t playerId);
    Observable<Unit> StopIgnoring(std::int64_t playerId);
    /// The same without a toast, for the list of those whom the player ignores: it shows that by itself.
    Observable<Unit> StopIgnoringSilently(std::int64_t playerId);

private:
    struct Letter {
        const char* Header;
        const std::string& To;
        std::int64_t Id;
        int Shortest;
        int Longest;
        const char* Sent;
    };
    template <class F>
    void Ask(const Letter& letter, F send);

    BuddiesController& m_buddies;
    IgnoredPlayersController& m_ignored;
    AllianceController& m_alliances;
    ConversationController& m_conversations;
    TextDrafts& m_drafts;
    ModalFactory& m_modals;
};

}  // namespace zorna
