#include "alliance/screens/management/RankEntry.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/screens/AllianceActions.h"
#include "alliance/screens/management/RightFace.h"
#include "core/collections/Texts.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

void RankEntry::OnCreated() {
    m_input->Field()
        ->OnValueChanged()
        .Subscribe([this](const QString& name) {
            m_modifiedRank.Name = name.trimmed().toStdString();
            emit Changed();
        })
        .AddTo(m_lifetime);
}

void RankEntry::SetRank(const RankResult& rank) {
    const RankResult before = std::exchange(m_rank, rank);
    RankResult modified = rank;
    if (rank.Id != before.Id) {
        SetOpen(false);
    } else {
        const auto keep = [&](auto part) {
            if (m_modifiedRank.*part != before.*part) {
                modified.*part = m_modifiedRank.*part;
            }
        };
        keep(&RankResult::Name);
        keep(&RankResult::ActiveOptions);
    }
    if (modified != m_modifiedRank) {
        Modify(modified);
    }
    emit Changed();
}

void RankEntry::Modify(const RankResult& rank) {
    m_modifiedRank = rank;
    if (Trim(m_input->Value()) != rank.Name) {
        m_input->SetValueWithoutNotify(rank.Name);
    }
    m_input->ResetError();
    emit Changed();
}

void RankEntry::SetOpen(bool isOpen) {
    if (std::exchange(m_isOpen, isOpen) == isOpen) {
        return;
    }
    if (!isOpen) {
        Modify(m_rank);
    }
    emit Changed();
    m_visibility.OnNext(isOpen);
}

void RankEntry::ToggleDetails() { SetOpen(!m_isOpen); }

QVariantList RankEntry::Rights() const { return RightsOf(m_isOpen ? m_modifiedRank : m_rank, m_rules); }

void RankEntry::ToggleRight(int option) {
    const auto right = static_cast<RankResult::Options>(option);
    m_modifiedRank.SetPermission(right, !m_modifiedRank.HasPermission(right));
    emit Changed();
}

void RankEntry::OnSaveButtonClicked() {
    m_input->ResetError();
    const auto saving = m_told->Tell(m_alliances->UpdateAllianceRank(m_modifiedRank), {},
        [entry = QPointer(this), name = m_input->GetValue()](const Localizable& reason) {
            return entry != nullptr && entry->m_isOpen && entry->m_input->ShowRefusal(name, reason);
        });
    BusyUntil(*m_saveButton, saving, [this, sent = m_modifiedRank](Unit) {
        if (m_modifiedRank == sent) {
            m_rank = sent;
            SetOpen(false);
        }
    }).AddTo(m_lifetime);
}

void RankEntry::OnDeleteButtonClicked() { m_actions->DeleteRank(m_rank); }

}  // namespace zorna

#include "moc_RankEntry.cpp"
