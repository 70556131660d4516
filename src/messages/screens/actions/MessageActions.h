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
struct Message;
struct ResultSpaceObject;

/// What the player does about a report. Each stream ends when he can go on; without a place, nothing happens.
class MessageActions final : public ToldOperations {
public:
    MessageActions(MessageController& messages, FleetController& fleets, ConversationController& conversations,
        IPanelControl& panels, ToolTipController& toasts);

    /// Into the trash, out of it or away for good.
    Observable<Unit> Move(const Message& message, MessageActionTypes action, std::function<void()> onMoved = [] {});

    Observable<Unit> MoveAll(const std::vector<Message>& messages, MessageActionTypes action);
    /// Deletes all that lies in the category's trash.
    Observable<Unit> EmptyTrash(MessageCategoryType category);

    /// Leads to the ships, and from there back to `backTarget`.
    Observable<Unit> Attack(const ResultSpaceObject& target, PanelEnum backTarget);
    Observable<Unit> Spy(const ResultSpaceObject& target);
    Observable<Unit> Harvest(const ResultSpaceObject& debris, std::int64_t recyclers);
    Observable<Unit> Write(std::int64_t playerId, const std::string& name);
    /// With it, others can look the report up.
    void CopyKey(const std::string& reportKey);

private:
    MessageController& m_messages;
    FleetController& m_fleets;
    ConversationController& m_conversations;
    IPanelControl& m_panels;
};

}  // namespace zorna
