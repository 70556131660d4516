#pragma once

#include <QtQml/qqmlregistration.h>
#include <QFont>
#include <QObject>

namespace zorna {

/// Measures the longest word of a text in letters of one pixel: for places that are as wide as their words, and for
/// texts that share one size. A single label sees to its words by itself.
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
    /// Whoever only asks for words that are wider than `least` need not wait for the others to be measured.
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
