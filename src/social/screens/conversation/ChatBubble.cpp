#include "social/screens/conversation/ChatBubble.h"

#include <algorithm>

#include "core/formatting/BBCodeReplacer.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Links.h"
#include "core/localization/WordTables.h"
#include "social/screens/conversation/ConversationPanel.h"

namespace zorna {
namespace {

bool HasLettersFromTheRight(const QString& text) {
    return std::ranges::any_of(
        text, [](QChar letter) { return letter.direction() == QChar::DirR || letter.direction() == QChar::DirAL; });
}

}  // namespace

void ChatBubble::OnCreated() {
    connect(m_panel, &ConversationPanel::RowsChanged, this, &ChatBubble::Update);
    connect(m_panel, &ConversationPanel::Changed, this, &ChatBubble::ReadChanged);
    Update();
}

void ChatBubble::SetPosition(int position) {
    m_position = position;
    // While the row is being made, these are not set yet.
    if (m_words != nullptr && m_panel != nullptr) {
        Update();
    }
}

void ChatBubble::SetBlanks(int blanks) {
    if (m_blanks != blanks) {
        m_blanks = blanks;
        ShowText();
    }
}

void ChatBubble::Update() {
    const auto& rows = m_panel->History().Rows();
    if (m_position < 0 || std::cmp_greater_equal(m_position, rows.size())) {
        return;
    }
    const auto place = static_cast<std::size_t>(m_position);
    const bool isAnother = std::exchange(m_row, rows[place]) != rows[place];
    const ChatMessage& message = m_panel->History().MessageOf(m_row);
    m_day = m_row.Type == ChatBubbleType::GeneralDate
                ? QString::fromStdString(ToShortDateStringWithCulture(message.Timestamp))
                : QString();
    if (!IsMessage()) {
        m_plainText.clear();
    } else if (isAnother) {
        m_plainText = QString::fromStdString(ForumText::InOneLine(message.Text));
        m_hasOwnLine = HasLettersFromTheRight(m_plainText);
        m_time = QString::fromStdString(ToShortTimeStringWithCulture(message.Timestamp));
        m_text = ForumText(message.Text);
        m_markup.clear();
        ReadOn();
    }
    if (IsMessage()) {
        const ChatHistory::Row* above = place > 0 ? &rows[place - 1] : nullptr;
        m_follows = above != nullptr && above->Type == m_row.Type &&
                    m_panel->History().MessageOf(*above).Sender == message.Sender;
        m_sender = m_panel->IsGroup() ? PersonFace(message.Sender, {}) : PersonFace();
    }
    SetInteractable(IsMessage() && !IsPending());
    emit Changed();
    emit ReadChanged();
}

void ChatBubble::ReadOn() {
    m_markup += ParseUrlToRichTextLink(BBCodeReplacer::GetParsedString(m_text.Next(kLongestPiece)));
    ShowText();
}

/// Adds the blanks that keep room for the time. They are one word, which goes into a new line if it does not fit.
void ChatBubble::ShowText() {
    if (m_words == nullptr) {
        return;
    }
    std::string text = m_markup;
    if (m_text.HasMore()) {
        text += "…\n<b>" + WordTables::Text("Generic.ShowMore") + "</b>";
    }
    if (!m_hasOwnLine && m_blanks > 0) {
        text += ' ';
        for (int i = 0; i < m_blanks; ++i) {
            text += "\u00A0";
        }
        text += "\u2060";
    }
    m_words->SetText(text);
}

bool ChatBubble::IsRead() const { return IsOwn() || (m_panel != nullptr && m_panel->HasSeen(m_row.Id)); }
bool ChatBubble::IsSelected() const { return m_panel != nullptr && IsMessage() && m_panel->IsSelected(m_row.Id); }

void ChatBubble::OnHeld() {
    if (!m_panel->IsSelecting()) {
        m_panel->Toggle(m_row.Id);
    }
}

void ChatBubble::mouseReleaseEvent(QMouseEvent* event) {
    m_pressed = event->position();
    Holdable::mouseReleaseEvent(event);
    m_pressed.reset();
}

void ChatBubble::OnButtonClicked() {
    if (m_panel->IsSelecting()) {
        m_panel->Toggle(m_row.Id);
    } else if (!m_pressed) {
        // Keys and screen readers point at nothing inside the message.
        const std::string link = FirstLink(m_markup);
        link.empty() ? m_panel->Toggle(m_row.Id) : m_panel->OpenLink(QString::fromStdString(link));
    } else {
        const QPointF place = mapToItem(m_words, *m_pressed);
        if (const QString link = m_words->linkAt(place.x(), place.y()); !link.isEmpty()) {
            m_panel->OpenLink(link);
        } else if (m_text.HasMore()) {
            ReadOn();
        }
    }
}

}  // namespace zorna

#include "moc_ChatBubble.cpp"
