#pragma once

#include "core/formatting/ForumText.h"
#include "social/models/ChatHistory.h"
#include "ui/cells/people/PersonFace.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/scrolling/gestures/Holdable.h"

namespace zorna {

class ConversationPanel;

/// A row of the conversation: a message, a date, or the mark above what is unread. It follows its place in the list. A
/// held message is selected; while one is, a press selects others, too. Otherwise a press follows the link under it;
/// one by a key or a screen reader follows the first link, or selects a message without any.
class ChatBubble : public Holdable {
    Q_OBJECT
    QML_NAMED_ELEMENT(ChatBubbleBase)
    Q_PROPERTY(zorna::ConversationPanel* panel MEMBER m_panel)
    Q_PROPERTY(int position READ Position WRITE SetPosition)
    Q_PROPERTY(zorna::LocalizedTextField* words MEMBER m_words)
    /// How many blanks at the end of the text keep room for the time.
    Q_PROPERTY(int blanks READ Blanks WRITE SetBlanks)
    /// The time stands below the text, whose letters run from right to left.
    Q_PROPERTY(bool hasOwnLine MEMBER m_hasOwnLine NOTIFY Changed)
    Q_PROPERTY(bool own READ IsOwn NOTIFY Changed)
    Q_PROPERTY(bool pending READ IsPending NOTIFY Changed)
    /// The player has written it, or has seen it.
    Q_PROPERTY(bool read READ IsRead NOTIFY ReadChanged)
    Q_PROPERTY(bool selected READ IsSelected NOTIFY Changed)
    /// The message above is by the same player.
    Q_PROPERTY(bool follows MEMBER m_follows NOTIFY Changed)
    /// Who has written it, in conversations of several players.
    Q_PROPERTY(zorna::PersonFace sender MEMBER m_sender NOTIFY Changed)
    Q_PROPERTY(QString time MEMBER m_time NOTIFY Changed)
    Q_PROPERTY(QString plainText MEMBER m_plainText NOTIFY Changed)
    // What stands in place of a message
    Q_PROPERTY(QString day MEMBER m_day NOTIFY Changed)
    Q_PROPERTY(bool isUnreadMark READ IsUnreadMark NOTIFY Changed)

signals:
    void ReadChanged();

protected:
    void OnCreated() override;
    void OnHeld() override;
    void OnButtonClicked() override;
    void mouseReleaseEvent(QMouseEvent* event) override;

private:
    int Position() const { return m_position; }
    void SetPosition(int position);
    int Blanks() const { return m_blanks; }
    void SetBlanks(int blanks);
    bool IsMessage() const { return m_row.IsMessage(); }
    bool IsOwn() const { return m_row.Type == ChatBubbleType::Self; }
    bool IsPending() const { return m_row.Id == ChatMessage::kPending; }
    bool IsRead() const;
    bool IsUnreadMark() const { return m_row.Type == ChatBubbleType::GeneralUnreadMessage; }
    bool IsSelected() const;
    void Update();
    void ShowText();
    /// Shows the next part of a long message, too.
    void ReadOn();

    ConversationPanel* m_panel = nullptr;
    LocalizedTextField* m_words = nullptr;
    /// Where the press that is being answered has ended.
    std::optional<QPointF> m_pressed;
    ChatHistory::Row m_row{ChatBubbleType::Self, 0};
    ForumText m_text;
    /// The part of the message that is shown so far.
    std::string m_markup;
    PersonFace m_sender;
    QString m_time;
    QString m_day;
    QString m_plainText;
    int m_position = -1;
    int m_blanks = 0;
    bool m_hasOwnLine = false;
    bool m_follows = false;
};

}  // namespace zorna
