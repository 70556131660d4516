#include "alliance/screens/management/CreateRankModal.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/screens/management/RightFace.h"
#include "core/streams/FirstOrNone.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {
const Injects<CreateRankModal> kInjects;
}

void CreateRankModal::OnCreated() {
    BaseModalWindow::OnCreated();
    SetTitle("Alliance.Management.Rank.CreateButton");
    m_saveButton->SetInteractable(false);
    m_input->Field()
        ->OnValueChanged()
        .Subscribe([this](const QString& name) {
            m_rank.Name = name.toStdString();
            m_saveButton->SetInteractable(m_input->IsValidInputLength());
        })
        .AddTo(Lasting());
}

QVariantList CreateRankModal::Rights() const { return RightsOf(m_rank); }

void CreateRankModal::ToggleRight(int option) {
    const auto right = static_cast<RankResult::Options>(option);
    m_rank.SetPermission(right, !m_rank.HasPermission(right));
    emit Changed();
}

void CreateRankModal::OnSaveClicked() {
    ShowBusy();
    m_input->ResetError();
    m_saveButton->SetInteractable(false);
    FirstOrNone(m_alliances->AddAllianceRank(m_rank))
        .Subscribe([this](const std::optional<AllianceAddRankResponse>& result) {
            ShowBusy(false);
            m_saveButton->SetInteractable(m_input->IsValidInputLength());
            if (IsSuccess(result)) {
                Close();
            } else if (result) {
                const Localizable reason = result->LocalizedError();
                m_input->SetError(reason.Key, reason.Parameters);
            }
        })
        .AddTo(Lasting());
}

}  // namespace zorna

#include "moc_CreateRankModal.cpp"
