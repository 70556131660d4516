#include "messages/models/MessageModel.h"

#include <algorithm>

#include "core/collections/Merge.h"
#include "core/collections/Sequences.h"
#include "core/enums/EnumAttributeReaders.h"
#include "messages/models/MessageViewArguments.h"

namespace zorna {
namespace {

/// Their messages stand in other categories, too.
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
    std::int64_t sum = 0;
    for (const MessageCategory& category : m_categories.Value()) {
        const auto type = category.Type();
        sum += type && !IsCountedElsewhere(*type) && isCounted(*type) ? category.UnreadCount : 0;
    }
    return sum;
}

std::int64_t MessageModel::GetUnreadMessages() const {
    return SumUnread([](MessageCategoryType) { return true; });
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
    m_pages.at(category).Change([&page](Messages& known) {
        known.Total = page.Total;
        return AddOrReplace(known.Results, page.Results, &Message::Id);
    });
}

void MessageModel::SetIdsOnPage(const Messages& page, MessageCategoryType category, std::int64_t number) {
    Inbox& inbox = m_inboxes[category];
    if (inbox.Total != page.Total) {
        // The others have moved.
        inbox = {.Total = page.Total, .Pages = {}};
    }
    auto& ids = inbox.Pages[number];
    ids.clear();
    std::ranges::transform(page.Results, std::back_inserter(ids), &Message::Id);
}

const std::vector<std::int64_t>* MessageModel::IdsOnPage(MessageCategoryType category, std::int64_t number) const {
    const auto inbox = m_inboxes.find(category);
    if (inbox == m_inboxes.end()) {
        return nullptr;
    }
    const auto page = inbox->second.Pages.find(number);
    return page == inbox->second.Pages.end() ? nullptr : &page->second;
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

std::optional<Message> MessageModel::GetMessageWithOffset(std::int64_t id, std::int32_t offset) const {
    if (GetMessage(id) == nullptr) {
        return std::nullopt;
    }
    const std::vector<Message> all = GetMessages(m_view.CategoryType.Value());
    const auto index =
        IndexOf(all, id, [](const Message& message, std::int64_t wanted) { return message.Id == wanted; }) + offset;
    return index >= 0 && std::cmp_less(index, all.size())
               ? std::optional(all[static_cast<std::size_t>(index)])
               : std::nullopt;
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

void MessageModel::SetRead(std::int64_t id, TimePoint time) {
    std::vector<MessageCategory> counts = m_categories.Value();
    Change({id}, [&](Message& message, MessageCategoryType type) {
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
    m_inboxes.clear();
    Change(ids, [isTrashed](Message& message, MessageCategoryType) {
        return std::exchange(message.IsTrashed, isTrashed) != isTrashed;
    });
}

}  // namespace zorna
