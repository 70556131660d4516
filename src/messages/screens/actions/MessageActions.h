#pragma once

#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

class ConversationController;
class FleetController;
class IPanelControl;
class MessageController;
enum class PanelEnum : std::int32_t;
enum class MessageActionTypes : std::uint8_t;
enum class MessageCategoryType;
struct CombatTechnology;
struct Message;
struct ResultSpaceObject;

/// What the player does about a report. Each stream ends when he can go on; if the report names no place, nothing
/// happens.
class MessageActions final : public ToldOperations {
public:
    MessageActions(MessageController& messages, FleetController& fleets, ConversationController& conversations,
        IPanelControl& panels, ToolTipController& toasts);

    /// Moves a message into the trash, out of it, or deletes it for good.
    Observable<Unit> Move(const Message& message, MessageActionTypes action, std::function<void()> onMoved = [] {});

    Observable<Unit> MoveAll(const std::vector<Message>& messages, MessageActionTypes action);
    /// Deletes all that lies in the category's trash.
    Observable<Unit> EmptyTrash(MessageCategoryType category);

    /// Opens the choice of ships for an attack, and leads back to `backTarget` afterwards.
    Observable<Unit> Attack(const ResultSpaceObject& target, PanelEnum backTarget);
    Observable<Unit> Spy(const ResultSpaceObject& target);
    /// Collects the debris with recyclers or, where the report asks only for other ships, with those.
    Observable<Unit> Harvest(const ResultSpaceObject& debris, const std::vector<CombatTechnology>& needed);
    Observable<Unit> Write(std::int64_t playerId, const std::string& name);
    /// Copies the key with which others can look the report up.
    void CopyKey(const std::string& reportKey);

private:
    MessageController& m_messages;
    FleetController& m_fleets;
    ConversationController& m_conversations;
    IPanelControl& m_panels;
};

}  // namespace zorna
