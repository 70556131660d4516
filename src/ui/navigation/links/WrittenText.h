#pragma once

#include <QQuickItem>
#include <QStringList>

#include "core/formatting/ForumText.h"

namespace zorna {

/// What another player wrote, whole, however long it is: `WrittenText { written: alliance.news }`. Who reads on asks
/// for more: nobody waits until all of it is laid out.
class WrittenText : public QQuickItem {
    Q_OBJECT
    QML_NAMED_ELEMENT(WrittenTextBase)
    /// With the forum's tags.
    Q_PROPERTY(QString written MEMBER m_written WRITE SetWritten NOTIFY Changed)
    /// Markup.
    Q_PROPERTY(QStringList pieces MEMBER m_pieces NOTIFY Changed)
    Q_PROPERTY(bool more READ HasMore NOTIFY Changed)

public:
    using QQuickItem::QQuickItem;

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
