#pragma once

#include "messages/records/Message.h"
#include "messages/screens/list/MessageFace.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class MessageList;

/// A message in the list. It follows its place there.
class MessageEntry : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(MessageEntryBase)
    Q_PROPERTY(zorna::MessageList* panel MEMBER m_panel)
    Q_PROPERTY(int position READ Position WRITE SetPosition)
    Q_PROPERTY(zorna::MessageFace message MEMBER m_face NOTIFY MessageChanged)
    /// A long text is shown to its end.
    Q_PROPERTY(bool unfolded MEMBER m_isUnfolded NOTIFY MessageChanged)
    /// What stands below the message, for screen readers.
    Q_PROPERTY(QString words READ Words NOTIFY MessageChanged)
    Q_PROPERTY(zorna::Pressable* trashButton MEMBER m_trashButton)
    Q_PROPERTY(zorna::Pressable* restoreButton MEMBER m_restoreButton)

public:
    Q_INVOKABLE void Open();

signals:
    void MessageChanged();

protected:
    void OnCreated() override;

private:
    int Position() const { return m_position; }
    void SetPosition(int position);
    QString Words() const { return m_face.Words(m_isUnfolded); }
    void Update();

    MessageList* m_panel = nullptr;
    int m_position = -1;
    Message m_message;
    MessageFace m_face;
    bool m_isUnfolded = false;
    Pressable* m_trashButton = nullptr;
    Pressable* m_restoreButton = nullptr;
    Lifetime m_lifetime;
};

}  // namespace zorna
