#pragma once

#include "core/streams/ReactiveProperty.h"
#include "messages/records/Message.h"

namespace zorna {

class MessageController;
class MessageModel;
struct MessageViewArguments;

/// The way from the open message to the newer and older ones of its category, across the pages of the list.
class MessageNavigation {
public:
    MessageNavigation(MessageController& controller, const MessageModel& model, MessageViewArguments& view)
        : m_controller(controller)
        , m_model(model)
        , m_view(view) {}

    /// The open message is another one: brings the page next to it when it stands at the edge of its own.
    void Follow();
    void Stop();

    const ReactiveProperty<bool>& HasNewer() const { return m_hasNewer; }
    const ReactiveProperty<bool>& HasOlder() const { return m_hasOlder; }
    void ShowNewer();
    void ShowOlder();

private:
    /// From 1 to the length of a page; 0 for a message that is not in the list, such as one from the trash.
    int NumberInPage() const;
    void Fetch(int page, ReactiveProperty<bool>& button);
    void UpdateButtons();
    void Show(const std::optional<Message>& neighbour, int pageStep);

    MessageController& m_controller;
    const MessageModel& m_model;
    MessageViewArguments& m_view;
    ReactiveProperty<bool> m_hasNewer;
    ReactiveProperty<bool> m_hasOlder;
    Subscription m_fetching;
};

}  // namespace zorna
