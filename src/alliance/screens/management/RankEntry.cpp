#include "alliance/screens/management/RankEntry.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/screens/AllianceActions.h"
#include "alliance/screens/management/RightFace.h"
#include "core/collections/Texts.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/buttons/ButtonSimple.h"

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
    const bool isOther = rank.Id != m_rank.Id;
    const bool isUntouched = !IsModified();
    m_rank = rank;
    if (isOther) {
        SetOpen(false);
    }
    if (isOther || isUntouched) {
        Modify(rank);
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

QVariantList RankEntry::Rights() const { return RightsOf(m_isOpen ? m_modifiedRank : m_rank); }

void RankEntry::ToggleRight(int option) {
    const auto right = static_cast<RankResult::Options>(option);
    m_modifiedRank.SetPermission(right, !m_modifiedRank.HasPermission(right));
    emit Changed();
}

void RankEntry::OnSaveButtonClicked() {
    m_isBusy = true;
    m_input->ResetError();
    emit Changed();
    m_sent->Follow(m_alliances->UpdateAllianceRank(m_modifiedRank), {},
        [entry = QPointer(this), sent = m_modifiedRank](const std::optional<SentForms::Answer>& answer) {
            return entry != nullptr && entry->ShowAnswer(answer, sent);
        });
}

bool RankEntry::ShowAnswer(const std::optional<SentForms::Answer>& answer, const RankResult& sent) {
    m_isBusy = false;
    if (IsSuccess(answer) && m_modifiedRank == sent) {
        m_rank = sent;
        SetOpen(false);
    } else if (answer && !answer->IsSuccess() && m_isOpen) {
        const Localizable reason = answer->LocalizedError();
        m_input->SetError(reason.Key, reason.Parameters);
    }
    emit Changed();
    return m_isOpen && IsEnabledInHierarchy();
}

void RankEntry::OnDeleteButtonClicked() { m_actions->DeleteRank(m_rank); }

}  // namespace zorna

#include "moc_RankEntry.cpp"
