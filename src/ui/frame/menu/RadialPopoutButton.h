#pragma once

#include <QAbstractAnimation>
#include <vector>

#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/kit/components/FocusFence.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"

namespace zorna {

class StaticSettingsModel;

/// Lets the buttons inside it slide out from behind another one, one after the other, and back.
class RadialPopoutButton : public Component, public IBackTargetOverrideable {
    Q_OBJECT
    QML_NAMED_ELEMENT(RadialPopoutButtonBase)
    Q_PROPERTY(zorna::Pressable* mainButton MEMBER m_mainButton)
    /// Takes the buttons back, wherever the player presses beside them.
    Q_PROPERTY(zorna::Pressable* cancelAll MEMBER m_cancelAll)
    /// Seconds.
    Q_PROPERTY(double duration MEMBER m_duration)
    Q_PROPERTY(bool shown READ IsShown NOTIFY ShownChanged)

public:
    using Component::Component;
    void InjectDependencies(SignalBus& signalBus, const StaticSettingsModel& staticSettingsModel);

    bool IsShown() const { return m_isShown; }
    Q_INVOKABLE void Show();
    Q_INVOKABLE void Hide();

    bool CanNavigateBack() const override { return !m_isShown; }
    void OnNavigateBack() override { Hide(); }

signals:
    void ShownChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override { Hide(); }

private:
    struct Popout {
        Pressable* Button;
        QPointF Position;
    };
    void SetShown(bool isShown);
    /// Sends a button on its way after a delay in milliseconds.
    void Move(const Popout& popout, int delay);
    bool IsAvailable(const Pressable& button) const;
    QPointF PlaceBehindMainButton(const QQuickItem& button) const;

    SignalBus* m_signalBus = nullptr;
    const StaticSettingsModel* m_staticSettingsModel = nullptr;
    Pressable* m_mainButton = nullptr;
    Pressable* m_cancelAll = nullptr;
    std::vector<Popout> m_popoutButtons;
    std::vector<std::unique_ptr<QAbstractAnimation>> m_moves;
    double m_duration = 1;
    bool m_isShown = false;
    FocusFence m_focus{*this};
};

}  // namespace zorna
