#pragma once

#include <QVariant>

#include "alliance/records/AllianceRanks.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class AllianceController;
class ButtonSimple;
class PlainInput;
class StaticSettingsModel;
class ToolTipController;

/// Makes a new rank.
class CreateRankModal : public BaseModalWindow<CreateRankModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::PlainInput* input MEMBER m_input)
    Q_PROPERTY(zorna::ButtonSimple* saveButton MEMBER m_saveButton)
    /// A `RightFace` each.
    Q_PROPERTY(QVariantList rights READ Rights NOTIFY Changed)

public:
    Q_INVOKABLE void ToggleRight(int option);
    Q_INVOKABLE void OnSaveClicked();

protected:
    void OnCreated() override;

private:
    QVariantList Rights() const;
    void Judge();

    Service<AllianceController> m_alliances{this};
    Service<ToolTipController> m_toasts{this};
    Service<const StaticSettingsModel> m_rules{this};
    PlainInput* m_input = nullptr;
    ButtonSimple* m_saveButton = nullptr;
    RankResult m_rank;
};

}  // namespace zorna
