#include "messages/screens/detail/MessageNavigation.h"

#include "messages/controllers/MessageController.h"
#include "messages/controllers/MessageResponses.h"
#include "messages/models/MessageModel.h"
#include "messages/models/MessageViewArguments.h"

namespace zorna {
namespace {

constexpr int kPageSize = MessageModel::kPageSize;
/// How many pages are fetched at most for the neighbours of one message. While others arrive, pages move and have to be
/// asked for again.
constexpr int kMostFetches = 4;

int PageOf(std::int64_t place) { return static_cast<int>(place / kPageSize) + 1; }

}  // namespace

void MessageNavigation::Follow() {
    m_newer = m_older = {};
    m_fetches = 0;
    LookAround();
}

void MessageNavigation::LookForNewer() {
    m_fetches = 0;
    Fetch(1);
}

void MessageNavigation::Stop() { m_fetching.Dispose(); }

void MessageNavigation::LookAround() {
    m_hasFailed = false;
    // New messages only move the others, so a neighbour stays until the next one is known.
    const auto learn = [](MessageModel::Neighbour& known, const MessageModel::Neighbour& now) {
        if (now.Found || now.Place < 0 || !known.Found) {
            known = now;
        }
    };
    learn(m_newer, m_model.GetMessageBefore(m_view.MessageId.Value()));
    learn(m_older, m_model.GetMessageAfter(m_view.MessageId.Value()));
    m_changes.OnNext({});
    const std::int64_t missing =
        !m_newer.Found && m_newer.Place >= 0 ? m_newer.Place
        : !m_older.Found && m_older.Place >= 0
            ? m_older.Place
            : -1;
    if (missing < 0 || m_fetches++ == kMostFetches) {
        m_fetching.Dispose();
        return;
    }
    Fetch(PageOf(missing));
}

void MessageNavigation::Fetch(int page) {
    m_fetching = m_controller.GetPlayerMessages(m_view.CategoryType.Value(), kPageSize, page)
                     .SubscribeOnce([this](const PlayerMessagesResponse& response) {
                         if (response.IsSuccess()) {
                             LookAround();
                         } else {
                             const auto* error = response.Get<General::Error>();
                             m_hasFailed = error != nullptr && !error->IsRefusal();
                         }
                     });
}

void MessageNavigation::Show(MessageModel::Neighbour neighbour) {
    if (neighbour.Found) {
        m_view.CurrentPage = PageOf(neighbour.Place);
        m_controller.ShowMessageDetails(&*neighbour.Found);
    }
}

}  // namespace zorna
