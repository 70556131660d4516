#pragma once

#include "fleet/records/FleetTemplate.h"
#include "ui/navigation/panels/BaseSubPanel.h"
#include "ui/scrolling/RecordRows.h"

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
    Q_PROPERTY(QAbstractItemModel* rows READ Rows CONSTANT)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void CreateNew();
    Q_INVOKABLE void Edit(int row);
    Q_INVOKABLE void ShowDetails(int row);
    Q_INVOKABLE void Delete(int row);

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    QAbstractItemModel* Rows() { return &m_rows; }
    static QVariant FaceOf(const FleetTemplate& preset);
    void Update();
    void Open(FleetPresetMode mode, std::optional<FleetTemplate> preset);

    Service<FleetController> m_fleets{this};
    Service<FleetPresetsModel> m_model{this};
    Service<const PlayerModel> m_player{this};
    Service<ModalFactory> m_modals{this};
    Service<ToolTipController> m_toasts{this};
    LoadedList* m_list = nullptr;
    ButtonSimple* m_createNewPresetButton = nullptr;
    RecordRows<FleetTemplate> m_rows{&FleetTemplate::Id, &FleetPresetsPanel::FaceOf};
};

}  // namespace zorna
