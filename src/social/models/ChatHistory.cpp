#include "social/models/ChatHistory.h"

#include <QDateTime>
#include <algorithm>
#include <limits>

namespace zorna {
namespace {

std::int32_t DayOf(TimePoint time) {
    return static_cast<std::int32_t>(
        QDateTime::fromMSecsSinceEpoch(time.time_since_epoch().count()).date().toJulianDay());
}

std::int64_t PlaceOf(std::int64_t id) {
    return id == ChatMessage::kPending ? std::numeric_limits<std::int64_t>::max() : id;
}

}  // namespace

ChatHistory::Messages::const_iterator ChatHistory::Place(std::int64_t id) const {
    return std::ranges::lower_bound(
        m_messages, PlaceOf(id), {}, [](const ChatMessage& message) { return PlaceOf(message.Id); });
}

bool ChatHistory::Has(std::int64_t id) const {
    const auto place = Place(id);
    return place != m_messages.end() && place->Id == id;
}

void ChatHistory::Insert(ChatMessage message) {
    if (!Has(message.Id)) {
        m_messages.insert(Place(message.Id), std::move(message));
    }
}

void ChatHistory::Clear() {
    DropPages();
    m_messages.clear();
    Arrange(HasNewer());
}

void ChatHistory::DropPages() {
    std::erase_if(m_messages, [this](const ChatMessage& message) { return PlaceOf(message.Id) <= m_newest; });
    m_oldest = 0;
    m_newest = 0;
    m_firstUnread.reset();
    m_isFromStart = false;
}

void ChatHistory::Add(const DirectConversationMessagesResult& page, std::int64_t ownId) {
    const bool hadNewer = HasNewer();
    if (m_newest == 0) {
        m_firstUnread = page.FirstUnreadMessageId;
    }
    for (const DirectConversationMessage& message : page.Results) {
        if (message.Id <= 0) {
            continue;
        }
        m_oldest = m_oldest == 0 ? message.Id : std::min(m_oldest, message.Id);
        m_newest = std::max(m_newest, message.Id);
        Insert({.Id = message.Id,
            .Type = message.From.Id == ownId ? ChatBubbleType::Self : ChatBubbleType::Other,
            .Day = DayOf(message.Timestamp),
            .Timestamp = message.Timestamp,
            .Text = message.Text,
            .Sender = message.From.Name});
    }
    m_isFromStart = m_isFromStart || m_oldest <= page.FirstMessageId;
    m_isToEnd = page.LatestMessageId.value_or(0) <= m_newest;
    Arrange(hadNewer);
}

void ChatHistory::AddPending(const PlayerName& sender, const std::string& text, TimePoint now) {
    Insert({.Day = DayOf(now), .Timestamp = now, .Text = text, .Sender = sender});
    Arrange(HasNewer());
}

void ChatHistory::SetSent(std::int64_t id) {
    if (Has(ChatMessage::kPending)) {
        ChatMessage message = std::move(m_messages.back());
        m_messages.pop_back();
        message.Id = id;
        Insert(std::move(message));
        Arrange(HasNewer());
    }
}

void ChatHistory::DropPending() {
    if (Has(ChatMessage::kPending)) {
        m_messages.pop_back();
        Arrange(HasNewer());
    }
}

std::int64_t ChatHistory::CountAfter(std::int64_t id) const {
    return std::count_if(Place(id), m_messages.end(),
        [id](const ChatMessage& message) { return message.Type == ChatBubbleType::Other && message.Id > id; });
}

/// Puts the date above the first message of each day. The oldest day's date moves up when more of that day come.
void ChatHistory::Arrange(bool hadNewer) {
    std::vector<Row> rows;
    rows.reserve(m_rows.size() + 1);
    std::int32_t day = 0;
    for (const ChatMessage& message : m_messages) {
        if (message.Day != day) {
            rows.push_back({ChatBubbleType::GeneralDate, message.Id});
            day = message.Day;
        }
        if (message.Id == m_firstUnread) {
            rows.push_back({ChatBubbleType::GeneralUnreadMessage, message.Id});
        }
        rows.push_back({message.Type, message.Id});
    }
    const auto [before, now] = std::ranges::mismatch(m_rows, rows);
    const auto first = static_cast<std::size_t>(now - rows.begin());
    std::size_t removed = m_rows.size() - first;
    std::size_t inserted = rows.size() - first;
    while (removed > 0 && inserted > 0 && m_rows[first + removed - 1] == rows[first + inserted - 1]) {
        --removed;
        --inserted;
    }
    m_rows = std::move(rows);
    if (removed > 0 || inserted > 0) {
        m_changes.OnNext({first, removed, inserted, hadNewer});
    }
}

}  // namespace zorna
