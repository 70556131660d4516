#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QVariant>

#include "core/streams/Subscription.h"
#include "ui/widgets/WidgetId.h"

namespace zorna {

/// What a widget says and does. It lives while the home screen shows it; its size decides which look it has.
class WidgetBase : public QObject {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QString sprite MEMBER Sprite CONSTANT)
    Q_PROPERTY(QString nameKey MEMBER NameKey CONSTANT)
    Q_PROPERTY(QString text READ Text NOTIFY Changed)
    /// Pictures from the internet, for a widget that shows some in place of its sign.
    Q_PROPERTY(QVariantList images READ Images NOTIFY Changed)
    /// Whether a press on the widget does something.
    Q_PROPERTY(bool hasAction READ HasAction CONSTANT)
    /// Whether a press can do what the widget is for, and whether that is under way.
    Q_PROPERTY(bool isValid MEMBER IsValid NOTIFY Changed)
    Q_PROPERTY(bool isWorking MEMBER IsWorking NOTIFY Changed)
    Q_PROPERTY(bool isConfigurable MEMBER IsConfigurable CONSTANT)

public:
    /// Shows the widget anew, after its settings have changed.
    virtual void RefreshWidget() = 0;
    virtual void ActivateWidget() {}
    virtual bool HasAction() const { return false; }

    WidgetId Id = WidgetId::Unknown;
    std::int64_t SpaceObjectId = 0;
    QString Sprite;
    QString NameKey;
    bool IsConfigurable = false;
    bool IsValid = true;
    bool IsWorking = false;

signals:
    void Changed();
    /// The widget asks to be set up before it can be used.
    void SetupAsked();

protected:
    void Show(const std::string& text);
    void Show(QVariantList images);
    Lifetime m_lifetime;

private:
    QString Text() const { return m_text; }
    QVariantList Images() const { return m_images; }

    QString m_text;
    QVariantList m_images;
};

}  // namespace zorna
