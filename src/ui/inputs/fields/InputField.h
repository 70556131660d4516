#pragma once

#include <QPointer>

#include "core/streams/Subject.h"
#include "ui/kit/components/Component.h"

namespace zorna {

/// The place where the player edits a text. Its look gives it the editor: a TextInput for one line, a TextEdit for
/// several. What an input method is still composing counts already.
class InputField : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(InputFieldBase)
    Q_CLASSINFO("Optional", "sendButton")
    Q_PROPERTY(QQuickItem* editor READ Editor WRITE SetEditor NOTIFY EditorChanged)
    Q_PROPERTY(QString text READ Text WRITE SetText NOTIFY TextChanged)
    /// Whether the text is longer than what its editor shows of it.
    Q_PROPERTY(bool hasMore READ HasMore NOTIFY TextChanged)
    Q_PROPERTY(bool focused READ IsFocused NOTIFY FocusedChanged)
    Q_PROPERTY(zorna::InputField::Content content READ GetContent WRITE SetContent NOTIFY ContentChanged)
    /// The text is a password, and stays one also while it can be read: keyboards must not learn it.
    Q_PROPERTY(bool secret MEMBER m_isSecret NOTIFY ContentChanged)
    /// The tap that begins an edit selects all of the text, so that what is typed replaces it.
    Q_PROPERTY(bool selectsAll MEMBER m_selectsAll)
    /// The button beside the field that sends its text, where the player goes on writing after a press on it.
    Q_PROPERTY(QQuickItem* sendButton MEMBER m_sendButton)
    /// The greatest length in UTF-16 units; 0 for as long as the player likes.
    Q_PROPERTY(int characterLimit READ CharacterLimit WRITE SetCharacterLimit)

public:
    enum Content { Standard, Password, Email, Code, Number };
    Q_ENUM(Content)

    explicit InputField(QQuickItem* parent = nullptr);
    ~InputField() override;

    QQuickItem* Editor() const { return m_editor; }
    void SetEditor(QQuickItem* editor);

    QString Text() const;
    /// Sets the text. If it is too long to be edited at once, only the beginning is; the rest follows when there is
    /// room. A player who is typing goes on where he was: his caret keeps what is behind it.
    void SetText(const QString& text);
    bool HasMore() const { return !m_rest.isEmpty(); }
    void SetTextWithoutNotify(const QString& text);
    int CaretPosition() const;
    void SetCaretPosition(int position);

    Content GetContent() const { return m_content; }
    void SetContent(Content content);
    int CharacterLimit() const { return m_characterLimit; }
    void SetCharacterLimit(int limit) { m_characterLimit = limit; }

    bool IsFocused() const { return m_isEditing; }
    bool IsComposing() const;
    /// Begins an edit.
    Q_INVOKABLE void Activate();
    void EndEdit();

    Observable<QString> OnValueChanged() const { return m_changes; }
    /// Tells the followers of the text once more.
    void NotifyOfValue() { m_changes.OnNext(Text()); }
    /// The text at the end of each edit.
    Observable<QString> OnEndEdit() const { return m_ends; }
    Observable<QString> OnSelect() const { return m_selects; }
    Observable<QString> OnDeselect() const { return m_deselects; }
    /// Tells when the keyboard on the screen has come or gone while the player edits.
    Observable<bool> OnSoftKeyboardShown() const { return m_keyboard; }

signals:
    void EditorChanged();
    void TextChanged();
    void FocusedChanged();
    void ContentChanged();
    /// The return key was pressed in the last of several fields.
    void Submitted();

protected:
    void OnDisabled() override { EndEdit(); }
    bool eventFilter(QObject* watched, QEvent* event) override;

private slots:
    void Follow();
    void FollowFocus();
    void FollowKeyboard();
    void GoOn();

private:
    bool IsOneLine() const;
    bool IsBeside(const QPointF& press) const;
    /// The text without what does not belong there: line breaks in a field of one line, and what is longer than the
    /// limit.
    QString Tidy(const QString& text) const;
    /// Gives the editor as much of the text as it takes.
    void Fill(const QString& text);
    void Confirm();

    QPointer<QQuickItem> m_editor;
    QQuickItem* m_sendButton = nullptr;
    QString m_lastText;
    /// Some of the text was still being composed.
    bool m_wasComposing = false;
    /// The part of the text behind what the editor shows.
    QString m_rest;
    Subject<QString> m_changes;
    Subject<QString> m_ends;
    Subject<QString> m_selects;
    Subject<QString> m_deselects;
    Subject<bool> m_keyboard;
    int m_characterLimit = 0;
    Content m_content = Standard;
    bool m_isSecret = false;
    bool m_selectsAll = false;
    bool m_isEditing = false;
    bool m_isConfirmed = true;
    bool m_isSilent = false;
    bool m_isPressedBeside = false;
};

}  // namespace zorna
