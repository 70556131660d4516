#include "messages/models/MessageModel.h"

#include <algorithm>

#include "core/collections/Merge.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Messages.h"
#include "core/enums/NewsFeedType.h"
#include "core/values/NumberExtensions.h"
#include "messages/models/MessageViewArguments.h"

namespace zorna {
namespace {

/// How many messages of each category are kept: ten pages of the list.
constexpr std::int64_t kMostKept = 10 * MessageModel::kPageSize;

/// Whether the messages of this category stand in other categories, too.
bool IsCountedElsewhere(MessageCategoryType type) {
    return type == MessageCategoryType::Favourites || type == MessageCategoryType::TrashedFleetSubgroupReports;
}

}  // namespace

MessageModel::MessageModel(const MessageViewArguments& view)
    : m_view(view) {
    for (const MessageCategoryType type : GetValues<MessageCategoryType>()) {
        m_pages[type];
    }
}

const std::vector<NewsFeedType>& MessageModel::Categories() {
    using enum NewsFeedType;
    static const std::vector<NewsFeedType> types{Fleet, Communication, Economy, GameWorld, Game};
    return types;
}

std::vector<MessageCategoryType> MessageModel::GetSubcategory(NewsFeedType type) {
    auto all = GetValues<MessageCategoryType>();
    std::erase_if(all, [type](MessageCategoryType category) { return GetNewsFeed(category) != type; });
    return all;
}

void MessageModel::Set(std::vector<MessageCategory> categories) {
    m_categories = std::move(categories);
    m_countedSubject.OnNext({});
}

const MessageCategory* MessageModel::GetMessageCategory(MessageCategoryType type) const {
    const auto& all = m_categories.Value();
    const auto found = std::ranges::find_if(all, [type](const MessageCategory& category) { return category.Is(type); });
    return found == all.end() ? nullptr : &*found;
}

template <class F>
std::int64_t MessageModel::SumUnread(F isCounted) const {
    return NumberExtensions::SumOf(m_categories.Value(), [isCounted](const MessageCategory& category) {
        const auto type = category.Type();
        return type && !IsCountedElsewhere(*type) && isCounted(*type) ? category.UnreadCount : 0;
    });
}

std::int64_t MessageModel::GetUnreadMessages() const {
    // What this version does not know yet stands in no tab, where it could be read.
    return SumUnread([](MessageCategoryType category) { return category != MessageCategoryType::Unknown; });
}

std::int64_t MessageModel::GetUnreadMessages(NewsFeedType type) const {
    return SumUnread([type](MessageCategoryType category) { return GetNewsFeed(category) == type; });
}

const ReactiveProperty<Messages>& MessageModel::PageOf(MessageCategoryType category) const {
    return m_pages.at(category);
}

void MessageModel::Replace(const Messages& page, MessageCategoryType category) {
    if (page.Results.empty()) {
        return;
    }
    m_pages.at(category).Change([&](Messages& known) {
        known.Total = page.Total;
        const bool isChanged = AddOrReplace(known.Results, page.Results, &Message::Id);
        Forget(known.Results, page.Results, category);
        return isChanged;
    });
}

/// Forgets the oldest knowledge of a category. The open message and those that have just come stay. Where the others
/// stand in the list is asked for again.
void MessageModel::Forget(
    std::vector<Message>& known, const std::vector<Message>& latest, MessageCategoryType category) {
    const auto inbox = m_inboxes.find(category);
    std::int64_t surplus = std::ssize(known) - kMostKept;
    std::erase_if(known, [&](const Message& message) {
        const bool isNeeded =
            message.Id == m_view.MessageId.Value() || std::ranges::count(latest, message.Id, &Message::Id) > 0;
        if (surplus <= 0 || isNeeded) {
            return false;
        }
        --surplus;
        if (inbox != m_inboxes.end()) {
            std::erase_if(inbox->second.Order, [&](const auto& place) { return place.second == message.Id; });
        }
        return true;
    });
}

void MessageModel::SetOrder(
    const Messages& page, MessageCategoryType category, std::int64_t firstPlace, std::int64_t limit) {
    Inbox& inbox = m_inboxes[category];
    if (inbox.Total != page.Total) {
        // The number of messages has changed, so the others stand in other places now.
        inbox = {.Total = page.Total, .Order = {}};
    }
    const auto end = std::min<std::int64_t>(firstPlace + limit, page.Total);
    for (std::int64_t place = firstPlace; place < end; ++place) {
        const auto index = static_cast<std::size_t>(place - firstPlace);
        // A message that could not be read leaves its place empty.
        inbox.Order[place] = index < page.Results.size() ? page.Results[index].Id : 0;
    }
}

MessageModel::Neighbour MessageModel::NextTo(std::int64_t id, int step) const {
    const Message* open = GetMessage(id);
    if (open == nullptr || open->IsTrashed) {
        return {};
    }
    const auto inbox = m_inboxes.find(m_view.CategoryType.Value());
    const std::int64_t pageBegin = (m_view.CurrentPage.Value() - 1) * kPageSize;
    if (inbox == m_inboxes.end()) {
        return {.Place = pageBegin};
    }
    const auto& order = inbox->second.Order;
    const std::int64_t total = inbox->second.Total;
    const auto own = std::ranges::find(order, id, &std::pair<const std::int64_t, std::int64_t>::second);
    // A message that is not on the page where it was has moved towards the end, as newer ones have arrived.
    const std::int64_t first = own == order.end() ? pageBegin : own->first + step;
    for (std::int64_t place = first; place >= 0 && place < total; place += own == order.end() ? 1 : step) {
        const auto known = order.find(place);
        if (known == order.end()) {
            return {.Place = place};
        }
        const Message* next = own == order.end() ? nullptr : GetMessage(known->second);
        const bool isThere = next != nullptr && !next->IsTrashed && !m_leaving.contains(next->Id);
        if (isThere && next->Type() != MessageType::Unknown) {
            return {*next, place};
        }
    }
    return {};
}

/// Takes messages out of the order of an inbox. Those behind them move up; when it is not known which these are, the
/// order is forgotten.
void MessageModel::TakeOut(Inbox& inbox, const std::vector<std::int64_t>& ids) {
    std::map<std::int64_t, std::int64_t> left;
    std::int64_t gone = 0;
    for (const auto& [place, id] : inbox.Order) {
        if (std::ranges::count(ids, id) > 0) {
            ++gone;
        } else {
            left[place - gone] = id;
        }
    }
    inbox.Order = std::cmp_equal(gone, ids.size()) ? std::move(left) : std::map<std::int64_t, std::int64_t>();
    inbox.Total -= static_cast<std::uint32_t>(gone);
}

void MessageModel::SetLeaving(const std::vector<std::int64_t>& ids, bool isLeaving) {
    for (const std::int64_t id : ids) {
        isLeaving ? void(m_leaving.insert(id)) : void(m_leaving.erase(id));
    }
}

std::vector<Message> MessageModel::GetMessages(MessageCategoryType category) const {
    std::vector<Message> shown = m_pages.at(category)->Results;
    std::erase_if(
        shown, [](const Message& message) { return message.IsTrashed || message.Type() == MessageType::Unknown; });
    std::ranges::stable_sort(shown, std::ranges::greater(), [](const Message& message) { return message.Header.Time; });
    return shown;
}

const Message* MessageModel::GetMessage(std::int64_t id) const {
    for (const auto& [category, page] : m_pages) {
        const auto found = std::ranges::find(page->Results, id, &Message::Id);
        if (found != page->Results.end()) {
            return &*found;
        }
    }
    return nullptr;
}

void MessageModel::Change(
    const std::vector<std::int64_t>& ids, const std::function<bool(Message&, MessageCategoryType)>& change) {
    for (auto& [category, page] : m_pages) {
        page.Change([&, type = category](Messages& known) {
            bool isChanged = false;
            for (Message& message : known.Results) {
                isChanged |= std::ranges::count(ids, message.Id) > 0 && change(message, type);
            }
            return isChanged;
        });
    }
}

void MessageModel::SetRead(const std::vector<std::int64_t>& ids, TimePoint time) {
    std::vector<MessageCategory> counts = m_categories.Value();
    Change(ids, [&](Message& message, MessageCategoryType type) {
        if (message.IsRead()) {
            return false;
        }
        message.ReadTime = time;
        const auto count =
            std::ranges::find_if(counts, [type](const MessageCategory& category) { return category.Is(type); });
        if (count != counts.end() && count->UnreadCount > 0 && !message.IsTrashed) {
            --count->UnreadCount;
        }
        return true;
    });
    m_categories = std::move(counts);
}

void MessageModel::SetFavourite(std::int64_t id, bool isFavourite) {
    Change({id}, [isFavourite](Message& message, MessageCategoryType) {
        return std::exchange(message.IsFavourite, isFavourite) != isFavourite;
    });
}

void MessageModel::SetTrashed(const std::vector<std::int64_t>& ids, bool isTrashed) {
    for (auto& [category, inbox] : m_inboxes) {
        isTrashed ? TakeOut(inbox, ids) : inbox.Order.clear();
    }
    Change(ids, [isTrashed](Message& message, MessageCategoryType) {
        return std::exchange(message.IsTrashed, isTrashed) != isTrashed;
    });
}

}  // namespace zorna
