#pragma once

#include <QVariantList>

#include "fleet/records/FleetTemplate.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

enum class FleetPresetMode;

class FleetController;
class FleetPresetsModel;
class LoadedList;
class ModalFactory;
class PlayerModel;
class ToolTipController;

/// The player's presets of one type.
class FleetPresetsPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    Q_PROPERTY(zorna::ButtonSimple* createNewPresetButton MEMBER m_createNewPresetButton)
    /// `{name, ships, more}` each; of the ships only the first ones, and how many types there are besides.
    Q_PROPERTY(QVariantList presets READ Presets NOTIFY PresetsChanged)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void CreateNew();
    Q_INVOKABLE void Edit(int preset);
    Q_INVOKABLE void ShowDetails(int preset);
    Q_INVOKABLE void Delete(int preset);

signals:
    void PresetsChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    QVariantList Presets() const;
    void Update();
    void Open(FleetPresetMode mode, std::optional<FleetTemplate> preset);

    Service<FleetController> m_fleets{this};
    Service<FleetPresetsModel> m_model{this};
    Service<const PlayerModel> m_player{this};
    Service<ModalFactory> m_modals{this};
    Service<ToolTipController> m_toasts{this};
    LoadedList* m_list = nullptr;
    ButtonSimple* m_createNewPresetButton = nullptr;
    std::vector<FleetTemplate> m_shown;
};

}  // namespace zorna
