#include "alliance/screens/management/Management.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "alliance/screens/AllianceActions.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"

namespace zorna {
namespace {

template <class R>
void Judge(const std::optional<R>& result, std::optional<Localizable>& problem) {
    if (!IsSuccess(result) && !problem) {
        problem = result ? result->LocalizedError() : Localizable();
    }
}

}  // namespace

bool Management::IsActivatable() const {
    return m_model->HasAlliance.Value() && m_model->HasPermission(RankResult::Options::ManageAlliance);
}

void Management::OnEnabled() { Reload(); }

void Management::Reload() {
    // After a change of alliance, nothing of the former one is shown as that of the new one.
    m_isReady = m_isReady && IsSuccess(m_model->Information.Value()) && !m_model->Ranks()->empty();
    m_hasFailed = false;
    emit Changed();
    SubscribeEach(WhenAll(FirstOrNone(m_alliances->UpdateInformation()), FirstOrNone(m_alliances->UpdateRanks()),
                      FirstOrNone(m_alliances->UpdateMembers())),
        [this](const auto& information, const auto& ranks, const auto& members) {
            std::optional<Localizable> problem;
            // The overview has read it before.
            if (!IsSuccess(m_model->Information.Value())) {
                Judge(information, problem);
            }
            Judge(ranks, problem);
            // A leader who may not see the members can still manage the rest.
            using enum Alliances::Members::ForbiddenErrorType;
            const auto* forbidden = members ? members->template Get<Alliances::Members::ForbiddenError>() : nullptr;
            if (forbidden == nullptr || forbidden->Error() != AlliancePermissionsInsufficient) {
                Judge(members, problem);
            }
            // Once everything was loaded, the page stays in sight while it is loaded again.
            m_isReady = m_isReady || !problem;
            m_hasFailed = problem && !m_isReady;
            emit Changed();
            if (problem && !problem->Key.empty()) {
                m_actions->GoBack(*problem);
            }
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_Management.cpp"
