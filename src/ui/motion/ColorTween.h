#pragma once

#include <QColor>
#include <QVariantAnimation>

#include "ui/kit/components/Component.h"

namespace zorna {

/// A colour that goes back and forth between two. The looks ImageColorTween, GradientColorTween and OutlineTween put it
/// where it belongs.
class ColorTween : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QColor color1 MEMBER m_color1 NOTIFY ColorChanged)
    Q_PROPERTY(QColor color2 MEMBER m_color2)
    /// How long one way takes, in seconds.
    Q_PROPERTY(double duration MEMBER m_duration)
    /// Whether the motion runs by itself while it is in sight, or only when it is started.
    Q_PROPERTY(bool startsWhenEnabled MEMBER m_startsWhenEnabled)
    Q_PROPERTY(QColor color READ CurrentColor NOTIFY ColorChanged)
    Q_PROPERTY(bool running READ IsRunning NOTIFY RunningChanged)

public:
    explicit ColorTween(QQuickItem* parent = nullptr);

    Q_INVOKABLE void StartColorTween();
    Q_INVOKABLE void StopColorTween() { m_way.stop(); }
    QColor Color1() const { return m_color1; }
    QColor Color2() const { return m_color2; }
    QColor CurrentColor() const;
    bool IsRunning() const { return m_way.state() == QAbstractAnimation::Running; }

signals:
    void ColorChanged();
    void RunningChanged();

protected:
    void OnEnabled() override;
    void OnDisabled() override { StopColorTween(); }

private:
    QVariantAnimation m_way;
    QColor m_color1;
    QColor m_color2;
    double m_duration = 0.5;
    bool m_startsWhenEnabled = true;
};

}  // namespace zorna
