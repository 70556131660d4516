#include "ui/inputs/fields/InputField.h"

#include <QGuiApplication>
#include <QInputMethod>
#include <QQuickWindow>
#include <QScopedValueRollback>
#include <QTextBoundaryFinder>

#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/buttons/UnseenPress.h"

namespace zorna {
namespace {

/// No more of a text is edited at once than this, which is longer than anybody writes. Laying out more would keep the
/// player waiting.
constexpr qsizetype kLongestEdited = 50'000;

/// How much of a text is edited at once: all of it, or what ends at a blank where there is one near.
qsizetype EditedLength(const QString& text) {
    if (text.size() <= kLongestEdited) {
        return text.size();
    }
    QTextBoundaryFinder words(QTextBoundaryFinder::Word, text.constData() + kLongestEdited / 2, kLongestEdited / 2);
    words.toEnd();
    const qsizetype end = words.toPreviousBoundary();
    return end > 0 ? kLongestEdited / 2 + end : kLongestEdited;
}

bool IsEditor(const QQuickItem& item) { return item.flags().testFlag(QQuickItem::ItemAcceptsInputMethod); }

/// The place where a finger or a button goes down, or a screen reader presses.
std::optional<QPointF> PressIn(const QEvent& event) {
    if (event.type() == QEvent::MouseButtonPress || event.type() == QEvent::TouchBegin) {
        return static_cast<const QPointerEvent&>(event).points().first().scenePosition();
    }
    if (event.type() == UnseenPress::kBegin) {
        return static_cast<const UnseenPress&>(event).ScenePosition;
    }
    return {};
}

bool IsRelease(const QEvent& event) {
    const auto type = event.type();
    return type == QEvent::MouseButtonRelease || type == QEvent::TouchEnd || type == QEvent::TouchCancel ||
           type == UnseenPress::kEnd;
}

/// Hides the keyboard on the screen, unless the press has begun another edit.
void HideUnusedKeyboard() {
    const auto* focused = qobject_cast<QQuickItem*>(QGuiApplication::focusObject());
    if (focused == nullptr || !IsEditor(*focused)) {
        QGuiApplication::inputMethod()->hide();
    }
}

}  // namespace

InputField::InputField(QQuickItem* parent)
    : Component(parent) {
    connect(QGuiApplication::inputMethod(), &QInputMethod::visibleChanged, this, &InputField::FollowKeyboard);
}

InputField::~InputField() {
    if (m_editor != nullptr) {
        m_editor->disconnect(this);
    }
}

void InputField::SetEditor(QQuickItem* editor) {
    if (m_editor == editor) {
        return;
    }
    EndEdit();
    const QString text = m_lastText;
    m_editor = editor;
    m_rest.clear();
    if (editor != nullptr) {
        SetTextWithoutNotify(text);
        connect(editor, SIGNAL(textChanged()), this, SLOT(Follow()));
        connect(editor, &QQuickItem::activeFocusChanged, this, &InputField::FollowFocus);
        if (IsOneLine()) {
            // An editor of several lines tells of what is being composed together with its text.
            connect(editor, SIGNAL(preeditTextChanged()), this, SLOT(Follow()));
            connect(editor, SIGNAL(accepted()), this, SLOT(GoOn()));
        }
    }
    emit EditorChanged();
}

bool InputField::IsOneLine() const { return m_editor != nullptr && m_editor->inherits("QQuickTextInput"); }

QString InputField::Text() const {
    if (m_editor == nullptr) {
        return m_lastText;
    }
    const QString text = m_editor->property("text").toString();
    const QString composed = m_editor->property("preeditText").toString();
    return (composed.isEmpty() ? text : QString(text).insert(CaretPosition(), composed)) + m_rest;
}

void InputField::SetText(const QString& text) {
    if (m_editor == nullptr) {
        m_lastText = text;
        emit TextChanged();
    } else if (text != Text()) {
        const auto length = [this] { return m_editor->property("length").toInt(); };
        const int behindCaret = length() - CaretPosition();
        Fill(text);
        if (m_isEditing) {
            SetCaretPosition(std::max(0, length() - behindCaret));
        }
    }
}

void InputField::Fill(const QString& text) {
    const qsizetype length = EditedLength(text);
    m_rest = text.mid(length);
    m_editor->setProperty("text", text.left(length));
    // The editor does not tell when only the rest of the text has changed.
    Follow();
}

void InputField::SetTextWithoutNotify(const QString& text) {
    const QScopedValueRollback guard(m_isSilent, true);
    SetText(text);
}

int InputField::CaretPosition() const { return m_editor != nullptr ? m_editor->property("cursorPosition").toInt() : 0; }

void InputField::SetCaretPosition(int position) {
    if (m_editor != nullptr) {
        m_editor->setProperty("cursorPosition", position);
    }
}

void InputField::SetContent(Content content) {
    if (m_content != content) {
        m_content = content;
        m_isSecret = m_isSecret || content == Password;
        emit ContentChanged();
    }
}

bool InputField::IsComposing() const {
    return m_editor != nullptr && !m_editor->property("preeditText").toString().isEmpty();
}

void InputField::Activate() {
    if (m_editor != nullptr) {
        m_editor->forceActiveFocus(Qt::OtherFocusReason);
        QGuiApplication::inputMethod()->show();
    }
}

void InputField::EndEdit() {
    if (!m_isEditing || m_editor == nullptr) {
        return;
    }
    if (IsComposing()) {
        QGuiApplication::inputMethod()->commit();
    }
    m_editor->setFocus(false);
    FollowFocus();
}

QString InputField::Tidy(const QString& text) const {
    QString tidy = text;
    if (IsOneLine()) {
        if (std::ranges::any_of(text, [](QChar character) { return character.category() == QChar::Other_Control; })) {
            tidy = text.simplified();
        }
    }
    const auto tooMuch = m_characterLimit > 0 ? tidy.size() - m_characterLimit : 0;
    if (tooMuch <= 0) {
        return tidy;
    }
    // What is too much is cut off before the caret, where it was typed or put in last.
    const auto begin = std::max<qsizetype>(0, std::min<qsizetype>(CaretPosition(), tidy.size()) - tooMuch);
    tidy.remove(begin, tooMuch);
    if (begin > 0 && tidy.at(begin - 1).isHighSurrogate()) {
        tidy.remove(begin - 1, 1);
    }
    return tidy;
}

void InputField::Follow() {
    if (!IsComposing() && m_rest.isEmpty()) {
        const QString text = Text();
        if (const QString tidy = Tidy(text); tidy != text) {
            SetText(tidy);
            return;
        }
    }
    const QString text = Text();
    const bool isComposing = IsComposing();
    if (text == m_lastText && isComposing == m_wasComposing) {
        return;
    }
    m_lastText = text;
    m_wasComposing = isComposing;
    m_isConfirmed = false;
    const auto typing = TapRule::Type(m_isEditing);
    emit TextChanged();
    if (!m_isSilent) {
        m_changes.OnNext(text);
    }
}

void InputField::FollowFocus() {
    const bool isFocused = m_editor->hasActiveFocus();
    // If the player only looks at another window, the edit is as it was when he comes back.
    const bool isOnlyAway = m_editor->hasFocus() && isVisible() && window() != nullptr && !window()->isActive();
    if (isFocused == m_isEditing || (m_isEditing && isOnlyAway)) {
        return;
    }
    m_isEditing = isFocused;
    emit FocusedChanged();
    if (isFocused) {
        m_isConfirmed = false;
        window()->installEventFilter(this);
        if (m_selectsAll) {
            // The text is selected after the tap, which itself puts the caret somewhere.
            QMetaObject::invokeMethod(m_editor, "selectAll", Qt::QueuedConnection);
        }
        m_selects.OnNext(Text());
        return;
    }
    if (window() != nullptr && !m_isPressedBeside) {
        window()->removeEventFilter(this);
    }
    Confirm();
    m_deselects.OnNext(Text());
}

void InputField::Confirm() {
    if (m_content == Email || m_content == Code) {
        // White space around an address or a code goes: keyboards put some behind what they have completed, and what
        // was copied often has some.
        SetText(Text().trimmed());
    }
    if (HasMore()) {
        Fill(Text());
        emit TextChanged();
    }
    if (!std::exchange(m_isConfirmed, true)) {
        m_ends.OnNext(Text());
    }
}

/// Goes to the next field when that is still empty; after the last one the form can be sent.
void InputField::GoOn() {
    QQuickItem* next = m_editor->nextItemInFocusChain();
    if (next != nullptr && next != m_editor && IsEditor(*next) && next->property("text").toString().isEmpty()) {
        next->forceActiveFocus(Qt::TabFocusReason);
        return;
    }
    if (QGuiApplication::inputMethod()->isVisible()) {
        EndEdit();
        QGuiApplication::inputMethod()->hide();
    } else {
        Confirm();
    }
    emit Submitted();
}

void InputField::FollowKeyboard() {
    if (m_isEditing) {
        m_keyboard.OnNext(QGuiApplication::inputMethod()->isVisible());
    }
}

bool InputField::IsBeside(const QPointF& press) const {
    const auto isOn = [&](const QQuickItem& item) { return item.contains(item.mapFromScene(press)); };
    return !isOn(*this) && (m_sendButton == nullptr || !isOn(*m_sendButton));
}

/// A press beside the field ends the edit before the press does anything: a button finds the confirmed text. The
/// keyboard on the screen goes when the press is over, as the screen moves with it.
bool InputField::eventFilter(QObject* watched, QEvent* event) {
    if (const auto press = PressIn(*event); press && m_isEditing && IsBeside(*press)) {
        m_isPressedBeside = true;
        EndEdit();
    } else if (m_isPressedBeside && IsRelease(*event)) {
        m_isPressedBeside = false;
        if (!m_isEditing) {
            watched->removeEventFilter(this);
        }
        QMetaObject::invokeMethod(QGuiApplication::inputMethod(), &HideUnusedKeyboard, Qt::QueuedConnection);
    }
    return Component::eventFilter(watched, event);
}

}  // namespace zorna

#include "moc_InputField.cpp"
