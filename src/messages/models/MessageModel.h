#pragma once

#include <map>
#include <set>

#include "core/streams/ReactiveProperty.h"
#include "core/streams/Subject.h"
#include "messages/records/Messages.h"

namespace zorna {

enum class NewsFeedType : std::int32_t;

struct MessageViewArguments;

/// The messages that the server has sent so far, and how many there are of each kind.
class MessageModel final {
public:
    /// How many messages the lists show at once.
    static constexpr std::int64_t kPageSize = 10;

    explicit MessageModel(const MessageViewArguments& view);

    /// The categories that the message centre shows, in this order.
    static const std::vector<NewsFeedType>& Categories();
    static std::vector<MessageCategoryType> GetSubcategory(NewsFeedType type);

    const ReactiveProperty<std::vector<MessageCategory>>& MessageCategories() const { return m_categories; }
    /// Tells each time that the messages were counted, also when nothing is new.
    const Observable<Unit>& Counted() const { return m_counted; }
    void Set(std::vector<MessageCategory> categories);
    const MessageCategory* GetMessageCategory(MessageCategoryType type) const;
    /// The number of unread messages in all categories, each message counted once.
    std::int64_t GetUnreadMessages() const;
    std::int64_t GetUnreadMessages(NewsFeedType type) const;

    /// What is known of a category: its inbox, its trash, and the total of the page that came last.
    const ReactiveProperty<zorna::Messages>& PageOf(MessageCategoryType category) const;
    /// Adds the messages of a page. Those that came before are kept for a while, but not for the whole run.
    void Replace(const zorna::Messages& page, MessageCategoryType category);

    /// Notes in which order a page has the messages of an inbox, from a place on that counts from 0.
    void SetOrder(
        const zorna::Messages& page, MessageCategoryType category, std::int64_t firstPlace, std::int64_t limit);
    /// Messages that are on their way into the trash are not shown any more.
    void SetLeaving(const std::vector<std::int64_t>& ids, bool isLeaving);

    /// The messages that can be shown, the newest first.
    std::vector<Message> GetMessages(MessageCategoryType category) const;
    const Message* GetMessage(std::int64_t id) const;

    struct Neighbour {
        std::optional<Message> Found = {};
        /// The place of the message in the inbox. Without a message, this is the place that has to be known first, or
        /// -1 when there is none.
        std::int64_t Place = -1;
    };
    /// The next newer message in the current category.
    Neighbour GetMessageBefore(std::int64_t id) const { return NextTo(id, -1); }
    Neighbour GetMessageAfter(std::int64_t id) const { return NextTo(id, 1); }

    // What became of messages, wherever they stand
    /// The numbers of unread messages follow at once.
    void SetRead(const std::vector<std::int64_t>& ids, TimePoint time);
    void SetFavourite(std::int64_t id, bool isFavourite);
    void SetTrashed(const std::vector<std::int64_t>& ids, bool isTrashed);

private:
    /// Changes the messages with these ids where the change says that there is something to do.
    void Change(const std::vector<std::int64_t>& ids, const std::function<bool(Message&, MessageCategoryType)>& change);
    template <class F>
    std::int64_t SumUnread(F isCounted) const;

    struct Inbox {
        std::uint32_t Total = 0;
        std::map<std::int64_t, std::int64_t> Order;
    };
    Neighbour NextTo(std::int64_t id, int step) const;
    /// Forgets those messages of a category that came first, when there are too many.
    void Forget(std::vector<Message>& known, const std::vector<Message>& latest, MessageCategoryType category);
    static void TakeOut(Inbox& inbox, const std::vector<std::int64_t>& ids);

    const MessageViewArguments& m_view;
    ReactiveProperty<std::vector<MessageCategory>> m_categories;
    Subject<Unit> m_countedSubject;
    Observable<Unit> m_counted = m_countedSubject;
    std::map<MessageCategoryType, ReactiveProperty<zorna::Messages>> m_pages;
    std::map<MessageCategoryType, Inbox> m_inboxes;
    std::set<std::int64_t> m_leaving;
};

}  // namespace zorna
