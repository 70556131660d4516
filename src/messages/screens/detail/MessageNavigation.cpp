#include "messages/screens/detail/MessageNavigation.h"

#include <algorithm>

#include "core/time/AcrossPauses.h"
#include "messages/controllers/MessageController.h"
#include "messages/controllers/MessageResponses.h"
#include "messages/models/MessageModel.h"
#include "messages/models/MessageViewArguments.h"

namespace zorna {
namespace {

constexpr int kPageSize = 10;
/// For one message. While others arrive, pages move and have to be asked for again.
constexpr int kMostFetches = 4;

}  // namespace

void MessageNavigation::Follow() {
    m_fetches = 0;
    LookAround();
}

void MessageNavigation::Stop() { m_fetching.Dispose(); }

/// The model may know messages that lie many pages apart. Two are neighbours when every page between them is known.
MessageNavigation::Way MessageNavigation::Look(int step) const {
    const std::int64_t id = m_view.MessageId.Value();
    const MessageCategoryType category = m_view.CategoryType.Value();
    if (std::ranges::count(m_model.GetMessages(category), id, &Message::Id) == 0) {
        // It lies in the trash.
        return {};
    }
    const auto neighbour = m_model.GetMessageWithOffset(id, step);
    const int open = m_view.CurrentPage.Value();
    for (int page = open; page == open || (page >= 1 && page <= m_view.Pages); page += step) {
        const auto* ids = m_model.IdsOnPage(category, page);
        if (ids == nullptr) {
            return {.MissingPage = page};
        }
        if (neighbour && std::ranges::count(*ids, neighbour->Id) > 0) {
            return {neighbour, page};
        }
    }
    return {neighbour, open};
}

void MessageNavigation::LookAround() {
    m_newer = Look(-1);
    m_older = Look(1);
    m_hasNewer = m_newer.Neighbour.has_value();
    m_hasOlder = m_older.Neighbour.has_value();
    const int missing = m_newer.MissingPage != 0 ? m_newer.MissingPage : m_older.MissingPage;
    if (missing == 0 || m_fetches++ == kMostFetches) {
        m_fetching.Dispose();
        return;
    }
    m_fetching = FirstAcrossPauses([this, missing] {
        return m_controller.GetPlayerMessages(m_view.CategoryType.Value(), kPageSize, missing);
    }).Subscribe([this](const std::optional<PlayerMessagesResponse>& response) {
        if (response && response->IsSuccess()) {
            LookAround();
        }
    });
}

void MessageNavigation::Show(Way way) {
    if (way.Neighbour) {
        m_view.CurrentPage = way.Page;
        m_controller.ShowMessageDetails(&*way.Neighbour);
    }
}

}  // namespace zorna
