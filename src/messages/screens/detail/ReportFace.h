#pragma once

#include <QtQml/qqmlregistration.h>
#include <QVariant>

namespace zorna {

struct Message;
struct ReportPage;

/// One thing that a plain report tells.
class ReportLineFace {
    Q_GADGET
    QML_VALUE_TYPE(reportLine)
    /// The line as markup.
    Q_PROPERTY(QString text MEMBER Text)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    /// A picture in place of a sprite: a RemoteImageData.
    Q_PROPERTY(QVariant picture MEMBER Picture)
    Q_PROPERTY(bool heading MEMBER IsHeading)
    Q_PROPERTY(QString amount MEMBER Amount)
    Q_PROPERTY(QString lost MEMBER Lost)

public:
    bool operator==(const ReportLineFace&) const = default;
    QString Text;
    QString Sprite;
    QVariant Picture;
    bool IsHeading = false;
    QString Amount;
    QString Lost;
};

class ReportFace {
    Q_GADGET
    QML_VALUE_TYPE(plainReport)
    Q_PROPERTY(QString title MEMBER Title)
    Q_PROPERTY(QString date MEMBER Date)
    /// `reportLine` each.
    Q_PROPERTY(QVariantList lines MEMBER Lines)
    /// How many lines are shown before the player asks for more.
    Q_PROPERTY(int beginning READ Beginning)

public:
    ReportFace() = default;
    bool operator==(const ReportFace&) const = default;
    ReportFace(const Message& message, const ReportPage& page);

    QString Title;
    QString Date;
    QVariantList Lines;

private:
    int Beginning() const;
};

}  // namespace zorna
