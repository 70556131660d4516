#include "social/screens/chats/ChatFace.h"

#include <algorithm>

#include "core/enums/Classes.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Messages.h"
#include "core/formatting/Dates.h"
#include "core/formatting/ForumText.h"
#include "core/localization/WordTables.h"
#include "core/time/ServerDateTime.h"
#include "social/records/Conversations.h"
#include "ui/cells/people/PersonFace.h"

namespace zorna {
namespace {

QString Word(const char* key) { return QString::fromStdString(WordTables::Text(key)); }

}  // namespace

ChatFace::ChatFace(const DirectConversation& conversation, std::int64_t unread, std::int64_t ownId)
    : Unread(static_cast<int>(std::min<std::int64_t>(unread, std::numeric_limits<int>::max()))) {
    const bool isOfAlliance = conversation.Type == ConversationType::Alliance;
    if (isOfAlliance) {
        const auto alliance = conversation.Alliance.value_or(Alliance());
        Sprite = QString::fromStdString(GetSpriteName(alliance.ClassId));
        Name = Word("Chat.Alliance.Sender.Title");
    } else if (conversation.Player) {
        Sprite = QString::fromStdString(GetSpriteName(conversation.Player->ClassId));
        const PersonFace player(conversation.Player->Name, {});
        Name = player.Name;
        Flag = player.Flag;
        Tag = conversation.Player->Alliance ? QString::fromStdString(conversation.Player->Alliance->Tag) : QString();
    }
    if (const auto& message = conversation.DirectMessage) {
        Text = QString::fromStdString(ForumText::InOneLine(message->Text));
        Date = QString::fromStdString(ToNaturalTimeString(message->Timestamp, ServerDateTime::UtcNow()));
        if (isOfAlliance) {
            const PersonFace author(message->From.Name, {});
            Sender = author.Name;
            SenderFlag = author.Flag;
        } else if (message->From.Id == ownId) {
            Sender = Word("Chat.Alliance.Sender.You");
        }
    } else {
        Text = Word("LOCA_CHAT_NO_MESSAGE");
    }
}

}  // namespace zorna

#include "moc_ChatFace.cpp"
