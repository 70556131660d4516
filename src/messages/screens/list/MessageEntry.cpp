#include "messages/screens/list/MessageEntry.h"

#include "messages/screens/list/MessageList.h"
#include "ui/kit/buttons/ReactiveButtonExtensions.h"

namespace zorna {

void MessageEntry::OnCreated() {
    connect(m_panel, &MessageList::MessagesChanged, this, &MessageEntry::Update);
    OnClickInactiveWhile(*m_trashButton, [this] { return m_panel->Trash(m_message); }).AddTo(m_lifetime);
    OnClickInactiveWhile(*m_restoreButton, [this] { return m_panel->Restore(m_message); }).AddTo(m_lifetime);
    Update();
}

void MessageEntry::SetPosition(int position) {
    m_position = position;
    // While the row is being made, it has no list yet.
    if (m_panel != nullptr) {
        Update();
    }
}

/// A row that is about to go keeps its look.
void MessageEntry::Update() {
    const Message* message = m_panel->MessageAt(m_position);
    if (message != nullptr && (m_face.Topic.isEmpty() || m_message != *message)) {
        m_isUnfolded = m_isUnfolded && m_message.Id == message->Id;
        m_message = *message;
        m_face = MessageFace(m_message);
        emit MessageChanged();
    }
}

void MessageEntry::Open() {
    if (!m_panel->Open(m_message)) {
        m_isUnfolded = !m_isUnfolded;
        emit MessageChanged();
    }
}

}  // namespace zorna

#include "moc_MessageEntry.cpp"
