#include "messages/screens/detail/MessageNavigation.h"

#include <algorithm>

#include "core/streams/FirstOrNone.h"
#include "messages/controllers/MessageController.h"
#include "messages/controllers/MessageResponses.h"
#include "messages/models/MessageModel.h"
#include "messages/models/MessageViewArguments.h"

namespace zorna {
namespace {
constexpr int kPageSize = 10;
}

int MessageNavigation::NumberInPage() const {
    const auto list = m_model.GetMessages(m_view.CategoryType.Value());
    const auto open = std::ranges::find(list, m_view.MessageId.Value(), &Message::Id);
    return open == list.end() ? 0 : static_cast<int>(open - list.begin()) % kPageSize + 1;
}

void MessageNavigation::Follow() {
    m_fetching.Dispose();
    UpdateButtons();
    const MessageCategoryType category = m_view.CategoryType.Value();
    const int number = NumberInPage();
    const int page = m_view.CurrentPage.Value();
    const bool isAllThere = m_model.GetMessages(category).size() >= m_model.PageOf(category)->Total;
    if (isAllThere) {
        return;
    }
    if (number == 1 && page > 1) {
        Fetch(page - 1, m_hasNewer);
    } else if (number == kPageSize && page < m_view.Pages) {
        Fetch(page + 1, m_hasOlder);
    }
}

void MessageNavigation::Stop() { m_fetching.Dispose(); }

/// Until the page is there, the neighbour that is known may be one of a page further away.
void MessageNavigation::Fetch(int page, ReactiveProperty<bool>& button) {
    button = false;
    m_fetching = FirstOrNone(m_controller.GetPlayerMessages(m_view.CategoryType.Value(), kPageSize, page))
                     .Subscribe([this](const auto&) { UpdateButtons(); });
}

void MessageNavigation::UpdateButtons() {
    const bool isInList = NumberInPage() > 0;
    const std::int64_t id = m_view.MessageId.Value();
    m_hasNewer = isInList && m_model.GetMessageBefore(id).has_value();
    m_hasOlder = isInList && m_model.GetMessageAfter(id).has_value();
}

void MessageNavigation::ShowNewer() {
    Show(m_model.GetMessageBefore(m_view.MessageId.Value()), NumberInPage() == 1 ? -1 : 0);
}

void MessageNavigation::ShowOlder() {
    Show(m_model.GetMessageAfter(m_view.MessageId.Value()), NumberInPage() == kPageSize ? 1 : 0);
}

void MessageNavigation::Show(const std::optional<Message>& neighbour, int pageStep) {
    if (neighbour) {
        m_view.CurrentPage = std::max(m_view.CurrentPage.Value() + pageStep, 1);
        m_controller.ShowMessageDetails(&*neighbour);
    }
}

}  // namespace zorna
