#pragma once

#include <QtQml/qqmlregistration.h>
#include <QFont>
#include <QObject>

namespace zorna {

/// Measures the longest word of a text in letters of one pixel: for places that are as wide as their words, and for
/// texts that share one size. A single label keeps its words whole by itself.
class WidestWord : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString text MEMBER m_text WRITE SetText)
    Q_PROPERTY(QFont font MEMBER m_font WRITE SetFont)
    Q_PROPERTY(double width MEMBER m_width NOTIFY Changed)

public:
    void SetText(const QString& text);
    /// Sets the font, whose size does not matter.
    void SetFont(const QFont& font);
    /// The width of the widest word. Words that are no wider than `least` need not be measured.
    static double In(const QString& text, const QFont& font, double least = 0);

signals:
    void Changed();

private:
    void Measure();

    QString m_text;
    QFont m_font;
    double m_width = 0;
};

}  // namespace zorna
