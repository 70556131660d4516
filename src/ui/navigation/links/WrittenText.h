#pragma once

#include <QQuickItem>
#include <QStringList>

#include "core/formatting/ForumText.h"

namespace zorna {

/// A text that another player wrote, whole, however long it is: `WrittenText { written: alliance.news }`. It is laid
/// out piece by piece as the player reads on, so that nobody waits for all of it.
class WrittenText : public QQuickItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(WrittenTextBase)
    /// The text as it was written, with the forum's tags.
    Q_PROPERTY(QString written MEMBER m_written WRITE SetWritten NOTIFY Changed)
    /// The pieces of the text that are laid out so far, as markup.
    Q_PROPERTY(QStringList pieces MEMBER m_pieces NOTIFY Changed)
    Q_PROPERTY(bool more READ HasMore NOTIFY Changed)

public:
    Q_INVOKABLE void ShowMore();

signals:
    void Changed();

private:
    void SetWritten(const QString& written);
    bool HasMore() const { return m_text.HasMore(); }

    QString m_written;
    ForumText m_text;
    QStringList m_pieces;
};

}  // namespace zorna
