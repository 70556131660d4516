#include "fleet/screens/dispatch/hub/UnionChoice.h"

#include <algorithm>

#include "core/streams/Combine.h"
#include "core/time/FrameLoop.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/models/UnionModel.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {
const Injects<UnionChoice> kInjects;
}

void UnionChoice::OnEnabled() {
    if (!m_unionModel->AreUnionsEnabled()) {
        return;
    }
    // What an earlier screen has prepared stays until the server has told which unions there are.
    m_unionModel->Invitations().NotNull().Subscribe([this](const auto&) { OnUnionsChanged(); }).WhileEnabled(this);
    m_dropdown->Field()
        ->OnPicked()
        .Subscribe([this](std::int64_t option) {
            const auto* id = m_dropdown->GetAdditionalData<std::int64_t>(option);
            if (const UnionInvitation* invitation = id != nullptr ? Find(*id) : nullptr) {
                Join(*invitation);
            } else {
                m_fleet->UnionId = std::nullopt;
            }
        })
        .WhileEnabled(this);
    WhenAny(m_fleet->ToLocation, m_fleet->ToLocationType, m_fleet->MissionType)
        .Subscribe([this](Unit) {
            // Several of them change together.
            if (m_nextLook.IsDisposed()) {
                m_nextLook = EndOfFrame().Subscribe([this](std::int64_t) { LeaveWhenElsewhere(); });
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
    } else {
        m_fleet->UnionId = std::nullopt;
    }
    ShowChoice();
}

void UnionChoice::Join(const UnionInvitation& invitation) {
    m_fleet->UnionId = invitation.Id;
    m_fleet->ToLocationType = invitation.Target.Type;
    m_fleet->ToLocation = invitation.Target.Coordinates;
    m_fleet->MissionType = MissionTypes::AcsAttack;
}

void UnionChoice::LeaveWhenElsewhere() {
    const UnionInvitation* joined = Find(m_fleet->UnionId.Value());
    const bool isThere = joined != nullptr && m_fleet->MissionType.Value() == MissionTypes::AcsAttack &&
                         m_fleet->ToLocation.Value() == joined->Target.Coordinates &&
                         m_fleet->ToLocationType.Value() == joined->Target.Type;
    if (!isThere && m_unionModel->Invitations().Value()) {
        m_fleet->UnionId = std::nullopt;
        ShowChoice();
    }
}

void UnionChoice::ShowChoice() {
    const auto& unionId = m_fleet->UnionId.Value();
    if (!unionId || !m_dropdown->Select<std::int64_t>(*unionId)) {
        m_dropdown->SelectFirst();
    }
}

}  // namespace zorna

#include "moc_UnionChoice.cpp"
