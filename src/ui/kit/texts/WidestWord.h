#pragma once

#include <QtQml/qqmlregistration.h>
#include <QFont>
#include <QObject>

namespace zorna {

/// Measures the longest word of a text in letters of one pixel. Where it is too wide for its place, the letters get
/// smaller and the word does not break:
///
///     WidestWord { id: word; text: title.text; font: title.font }
///     Label { id: title; font.pixelSize: Math.min(Theme.titleSize, width / word.width) }
class WidestWord : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString text MEMBER m_text WRITE SetText)
    Q_PROPERTY(QFont font MEMBER m_font WRITE SetFont)
    Q_PROPERTY(double width MEMBER m_width NOTIFY Changed)

public:
    using QObject::QObject;

    void SetText(const QString& text);
    /// Its size does not matter.
    void SetFont(const QFont& font);
    double Width() const { return m_width; }

signals:
    void Changed();

private:
    void Measure();

    QString m_text;
    QFont m_font;
    double m_width = 0;
};

}  // namespace zorna
