#pragma once

#include "core/streams/Subject.h"
#include "messages/models/MessageModel.h"

namespace zorna {

class MessageController;
struct MessageViewArguments;

/// The way from the open message to the newer and older ones of its category, across the pages of the list.
class MessageNavigation {
public:
    MessageNavigation(MessageController& controller, const MessageModel& model, MessageViewArguments& view)
        : m_controller(controller)
        , m_model(model)
        , m_view(view) {}

    /// Called when another message is open: fetches the pages that are still needed to know its neighbours.
    void Follow();
    /// Called when the category has more or fewer messages than before: the newest page tells which.
    void LookForNewer();
    /// The last look has brought no answer, so it is worth another one.
    bool HasFailed() const { return m_hasFailed; }
    void Stop();

    const MessageModel::Neighbour& Newer() const { return m_newer; }
    const MessageModel::Neighbour& Older() const { return m_older; }
    const Observable<Unit>& Changes() const { return m_changes; }
    void ShowNewer() { Show(m_newer); }
    void ShowOlder() { Show(m_older); }

private:
    void LookAround();
    void Fetch(int page);
    void Show(MessageModel::Neighbour neighbour);

    MessageController& m_controller;
    const MessageModel& m_model;
    MessageViewArguments& m_view;
    // The neighbours that the buttons lead to. What the model learns meanwhile does not change them.
    MessageModel::Neighbour m_newer;
    MessageModel::Neighbour m_older;
    Subject<Unit> m_changes;
    int m_fetches = 0;
    bool m_hasFailed = false;
    Subscription m_fetching;
};

}  // namespace zorna
