#pragma once

#include "core/enums/EnumAttributes.h"
#include "ui/kit/components/Component.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"
#include "ui/widgets/WidgetBase.h"

namespace zorna {

class Container;
class FlowLayoutGroup;
class ModalFactory;
class PlanetModel;
class PlayerModel;
class ToolTipController;
class WidgetController;
struct WidgetList;

/// The widgets of the planet or moon that the player looks at: full ones above each other, compact ones in a row with
/// room for more. They can be arranged, set up and taken away.
class PlanetInfoComponent : public Component, public IBackTargetOverrideable {
    Q_OBJECT
    QML_NAMED_ELEMENT(PlanetInfoComponentBase)
    /// The widgets by their size; each is a `WidgetBase`.
    Q_PROPERTY(QVariantList fullWidgets READ FullWidgets NOTIFY WidgetsChanged)
    Q_PROPERTY(QVariantList compactWidgets READ CompactWidgets NOTIFY WidgetsChanged)
    Q_PROPERTY(bool configurationMode READ IsConfigurationMode NOTIFY ModeChanged)
    /// The layout in which the player puts the full widgets in order.
    Q_PROPERTY(zorna::FlowLayoutGroup* layout MEMBER m_layout)

public:
    explicit PlanetInfoComponent(QQuickItem* parent = nullptr);
    ~PlanetInfoComponent() override;

    std::size_t LoadedTotalWidgets() const { return m_widgets.size(); }

    /// Begins or ends arranging the widgets. Does nothing where there are none.
    Q_INVOKABLE void ToggleConfigurationMode();
    Q_INVOKABLE void OnWidgetClicked(zorna::WidgetBase* widget);
    Q_INVOKABLE void OnWidgetRemoveClicked(zorna::WidgetBase* widget);
    Q_INVOKABLE void DisplayWidgetSelectorModal() { Select(WidgetId::Unknown); }

    /// A step back ends the arranging before it leaves the screen.
    bool CanNavigateBack() const override { return !IsConfigurationMode(); }
    void OnNavigateBack() override { ToggleConfigurationMode(); }

signals:
    void WidgetsChanged();
    void ModeChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    QVariantList FullWidgets() const { return Widgets(WidgetSize::Full); }
    QVariantList CompactWidgets() const { return Widgets(WidgetSize::Compact); }
    QVariantList Widgets(WidgetSize size) const;
    bool IsConfigurationMode() const;
    void Populate();
    void ConfigureWidget(const WidgetBase& widget);
    void Select(WidgetId focused);

    Service<Container> m_services{this};
    Service<const PlayerModel> m_player{this};
    Service<const PlanetModel> m_planet{this};
    Service<const WidgetList> m_kinds{this};
    Service<WidgetController> m_controller{this};
    Service<ModalFactory> m_modals{this};
    Service<ToolTipController> m_toasts{this};
    FlowLayoutGroup* m_layout = nullptr;
    std::vector<std::unique_ptr<WidgetBase>> m_widgets;
    std::int64_t m_spaceObjectId = 0;
    Lifetime m_lifetime;
};

}  // namespace zorna
