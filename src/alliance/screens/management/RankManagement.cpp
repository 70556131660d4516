#include "alliance/screens/management/RankManagement.h"

#include "alliance/models/AllianceModel.h"
#include "alliance/screens/management/CreateRankModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {

void RankManagement::OnCreated() {
    m_entries.OnMade = [this](RankEntry& entry) {
        entry.OnDetailsVisibilityChanged()
            .WhenTrue()
            .Subscribe([this, &entry](bool) { HideAllDetails(&entry); })
            .AddTo(m_lifetime);
    };
}

void RankManagement::OnEnabled() {
    m_model->Ranks()
        .Subscribe([this](const RankResults& ranks) {
            // While no ranks are known, the entries stay as they are.
            if (!ranks.empty()) {
                m_entries.Show(*m_entryLook, *m_place, ranks, &RankResult::Id,
                    [](RankEntry& entry, const RankResult& rank) { entry.SetRank(rank); });
            }
        })
        .WhileEnabled(this);
}

void RankManagement::HideAllDetails(const RankEntry* except) {
    for (RankEntry* entry : m_entries.Shown()) {
        if (entry != except) {
            entry->SetOpen(false);
        }
    }
}

void RankManagement::OnCreateClicked() {
    if (auto* modal = m_modals->Create<CreateRankModal>()) {
        modal->Show();
    }
}

}  // namespace zorna

#include "moc_RankManagement.cpp"
