#include "ui/widgets/PlanetInfoComponent.h"

#include <algorithm>

#include "core/enums/EnumAttributeReaders.h"
#include "planet/models/PlanetModel.h"
#include "player/models/PlayerModel.h"
#include "ui/kit/texts/ToText.h"
#include "ui/layouts/FlowLayoutGroup.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/widgets/OfficerPrerequisite.h"
#include "ui/widgets/WidgetController.h"
#include "ui/widgets/modals/WidgetConfigurationModal.h"
#include "ui/widgets/modals/WidgetSelectionModal.h"

namespace zorna {

PlanetInfoComponent::PlanetInfoComponent(QQuickItem* parent)
    : Component(parent) {}
PlanetInfoComponent::~PlanetInfoComponent() = default;

void PlanetInfoComponent::OnCreated() {
    m_layout->OnMoved()
        .Subscribe([this](FlowLayoutGroup::Move move) {
            // The places of the move are those of the full widgets, so these have to stand first.
            std::ranges::stable_partition(
                m_widgets, [](const auto& widget) { return GetWidgetType(widget->Id) == WidgetSize::Full; });
            move.ApplyTo(m_widgets);
            std::vector<WidgetId> order;
            std::ranges::transform(m_widgets, std::back_inserter(order), [](const auto& widget) { return widget->Id; });
            m_controller->SaveWidgetListForSpaceObject(m_spaceObjectId, order);
            emit WidgetsChanged();
        })
        .AddTo(m_lifetime);
}

void PlanetInfoComponent::OnEnabled() {
    m_controller->ConfigurationModeActive.Subscribe([this](bool) { emit ModeChanged(); }).WhileEnabled(this);
    m_player->CurrentSpaceObjectId()
        .Subscribe([this](std::int64_t id) {
            m_spaceObjectId = id;
            m_controller->ConfigurationModeActive = false;
            Populate();
        })
        .WhileEnabled(this);
    m_controller->SpaceObjectWidgetUpdate()
        .Subscribe([this](const WidgetCacheKey&) {
            m_controller->ConfigurationModeActive = false;
            Populate();
        })
        .WhileEnabled(this);
    m_controller->LastUpdatedWidget()
        .Subscribe([this](WidgetId changed) {
            m_controller->ConfigurationModeActive = false;
            for (const auto& widget : m_widgets) {
                if (widget->Id == changed) {
                    widget->RefreshWidget();
                }
            }
        })
        .WhileEnabled(this);
}

void PlanetInfoComponent::OnDisabled() {
    m_controller->ConfigurationModeActive = false;
    const auto before = std::exchange(m_widgets, {});
    emit WidgetsChanged();
}

void PlanetInfoComponent::Populate() {
    // The look lets go of the old widgets before these are destroyed.
    const auto before = std::exchange(m_widgets, {});
    for (const WidgetId id : m_controller->LoadWidgetsForPlanet(m_spaceObjectId)) {
        const WidgetData& kind = *m_kinds->Find(id);
        auto widget = kind.Make(*m_services);
        widget->Id = id;
        widget->SpaceObjectId = m_spaceObjectId;
        widget->Sprite = ToText(kind.Sprite);
        widget->NameKey = ToText(kind.DisplayName);
        widget->IsConfigurable = !kind.ConfigTemplate.empty();
        connect(widget.get(), &WidgetBase::SetupAsked, this, [this, asked = widget.get()] { ConfigureWidget(*asked); });
        widget->RefreshWidget();
        m_widgets.push_back(std::move(widget));
    }
    emit WidgetsChanged();
}

QVariantList PlanetInfoComponent::Widgets(WidgetSize size) const {
    QVariantList widgets;
    for (const auto& widget : m_widgets) {
        if (GetWidgetType(widget->Id) == size) {
            widgets.append(QVariant::fromValue(widget.get()));
        }
    }
    return widgets;
}

bool PlanetInfoComponent::IsConfigurationMode() const {
    return m_controller != nullptr && m_controller->ConfigurationModeActive.Value();
}

void PlanetInfoComponent::ToggleConfigurationMode() {
    if (LoadedTotalWidgets() > 0) {
        m_controller->ConfigurationModeActive = !IsConfigurationMode();
    }
}

void PlanetInfoComponent::OnWidgetClicked(WidgetBase* widget) {
    if (m_planet->IsSwitchingPlanets.Value()) {
        return;
    }
    if (IsConfigurationMode()) {
        if (widget->IsConfigurable) {
            ConfigureWidget(*widget);
        } else {
            m_toasts->ShowInfo({"Generic.NoConfigurationOptionAvailable"});
        }
    } else if (!OfficerPrerequisite::IsFulfilled(*m_player, m_kinds->Find(widget->Id)->Officer)) {
        Select(widget->Id);
    } else if (widget->HasAction()) {
        widget->ActivateWidget();
    }
}

void PlanetInfoComponent::OnWidgetRemoveClicked(WidgetBase* widget) {
    m_controller->RemoveWidgetForSpaceObject({widget->Id, m_spaceObjectId});
}

void PlanetInfoComponent::ConfigureWidget(const WidgetBase& widget) {
    if (auto* modal = m_modals->Create<WidgetConfigurationModal>()) {
        modal->InitializeModal({widget.Id, m_spaceObjectId});
        modal->Show();
    }
}

void PlanetInfoComponent::Select(WidgetId focused) {
    if (auto* modal = m_modals->Create<WidgetSelectionModal>()) {
        modal->InitializeModal(m_spaceObjectId, focused);
        modal->Show();
    }
}

}  // namespace zorna

#include "moc_PlanetInfoComponent.cpp"
