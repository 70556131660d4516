#include "fleet/screens/dispatch/hub/UnionChoice.h"

#include <algorithm>

#include "fleet/models/SendFleetViewModel.h"
#include "fleet/models/UnionModel.h"
#include "ui/choices/dropdowns/DataDropdown.h"

namespace zorna {

void UnionChoice::OnEnabled() {
    if (!m_unionModel->AreUnionsEnabled()) {
        return;
    }
    // Who looks at another mission can still come back to the joint attack, until he sees here that he is alone.
    if (!m_fleet->UnionId.Value() && m_fleet->MissionType.Value() != MissionTypes::AcsAttack) {
        m_fleet->LeaveUnion();
    }
    m_unionModel->Invitations().NotNull().Subscribe([this](const auto&) { OnUnionsChanged(); }).WhileEnabled(this);
    m_fleet->UnionId.Subscribe([this](const auto&) { ShowChoice(); }).WhileEnabled(this);
    m_dropdown->Field()
        ->OnPicked()
        .Subscribe([this](std::int64_t option) {
            const auto* id = m_dropdown->GetAdditionalData<std::int64_t>(option);
            if (const UnionInvitation* invitation = id != nullptr ? Find(*id) : nullptr) {
                Join(*invitation);
            } else {
                m_fleet->LeaveUnion();
            }
        })
        .WhileEnabled(this);
}

const UnionInvitation* UnionChoice::Find(std::optional<std::int64_t> unionId) const {
    const auto& invitations = m_unionModel->Invitations().Value();
    if (!invitations) {
        return nullptr;
    }
    const auto found = std::ranges::find(*invitations, unionId, &UnionInvitation::Id);
    return found != invitations->end() ? &*found : nullptr;
}

void UnionChoice::OnUnionsChanged() {
    m_dropdown->Clear();
    m_dropdown->AddKey("FleetShipSelection.NoUnion");
    for (const UnionInvitation& invitation : *m_unionModel->Invitations().Value()) {
        m_dropdown->Add(invitation.Name, "fleet", invitation.Id);
    }
    if (const UnionInvitation* joined = Find(m_fleet->UnionId.Value())) {
        Join(*joined);
    }
    ShowChoice();
}

void UnionChoice::Join(const UnionInvitation& invitation) {
    m_fleet->JoinUnion(invitation.Id, invitation.Target.Coordinates, invitation.Target.Type);
}

void UnionChoice::ShowChoice() {
    const auto& unionId = m_fleet->UnionId.Value();
    if (!unionId || !m_dropdown->Select<std::int64_t>(*unionId)) {
        m_dropdown->SelectFirst();
    }
}

}  // namespace zorna

#include "moc_UnionChoice.cpp"
