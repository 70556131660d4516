#include "alliance/screens/management/CreateRankModal.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/screens/management/RightFace.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void CreateRankModal::OnCreated() {
    SetTitle("Alliance.Management.Rank.CreateButton");
    m_input->Field()
        ->OnValueChanged()
        .Subscribe([this](const QString& name) {
            m_rank.Name = name.trimmed().toStdString();
            Judge();
        })
        .AddTo(Lasting());
    Judge();
}

/// Decides what can be pressed. Once something was entered, a tap beside the dialog does not close it.
void CreateRankModal::Judge() {
    m_saveButton->SetInteractable(m_input->Fits(QString::fromStdString(m_rank.Name)));
    SetCloseOnBackground(m_rank.Name.empty() && !m_rank.HasAnyPermission());
    emit Changed();
}

QVariantList CreateRankModal::Rights() const { return RightsOf(m_rank, m_rules); }

void CreateRankModal::ToggleRight(int option) {
    const auto right = static_cast<RankResult::Options>(option);
    m_rank.SetPermission(right, !m_rank.HasPermission(right));
    Judge();
}

void CreateRankModal::OnSaveClicked() {
    BusyUntil(*m_saveButton, m_alliances->AddAllianceRank(m_rank), [this](const AllianceAddRankResponse& result) {
        Close();
        if (!result.IsSuccess()) {
            m_toasts->ShowError(result);
        }
    }).WhileEnabled(this);
}

}  // namespace zorna

#include "moc_CreateRankModal.cpp"
