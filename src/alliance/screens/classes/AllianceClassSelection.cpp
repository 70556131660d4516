#include "alliance/screens/classes/AllianceClassSelection.h"

#include <algorithm>

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "alliance/screens/classes/AllianceClassInformation.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/streams/FirstOrNone.h"
#include "ui/paging/PageLoader.h"
#include "ui/paging/PageSwiper.h"

namespace zorna {

bool AllianceClassSelection::IsActivatable() const {
    return m_rules->IsAllianceClassEnabled().Value() && m_model->HasAlliance.Value() &&
           m_model->HasPermission(RankResult::Options::ClassSelection);
}

void AllianceClassSelection::OnEnabled() {
    m_model->Classes
        .Subscribe([this, isFirst = true](const std::optional<AllianceClassesResponse>& classes) mutable {
            // Nothing is known yet of another alliance than before, and the pages of that one go.
            m_pages->UpdatePages<AllianceClassInformation>(classes ? classes->Success() : AllianceClasses());
            if (classes && std::exchange(isFirst, false)) {
                TurnToOwnClass();
            }
        })
        .WhileEnabled(this);
    // Another leader may have changed the class since.
    const auto isOver = [own = OwnClass()](const AllianceClassOffer& offer) {
        return IsPutDown(offer.Actions) != (offer.Type == own);
    };
    const auto& classes = m_model->Classes.Value();
    if (!classes || std::ranges::any_of(classes->Success(), isOver)) {
        Reload();
    }
}

AllianceClass AllianceClassSelection::OwnClass() const {
    const auto& information = m_model->Information.Value();
    return IsSuccess(information) ? information->Success().ClassId : AllianceClass::Unknown;
}

void AllianceClassSelection::TurnToOwnClass() {
    const AllianceClasses& offers = m_model->Classes.Value()->Success();
    const auto page = std::ranges::find(offers, OwnClass(), &AllianceClassOffer::Type);
    m_swiper->MoveToPage(page != offers.end() ? static_cast<int>(page - offers.begin()) : 0);
}

void AllianceClassSelection::Reload() {
    m_isLoading = true;
    m_hasFailed = false;
    emit Changed();
    FirstOrNone(m_alliances->UpdateAllianceClasses())
        .Subscribe([this](const std::optional<AllianceClassesResponse>& classes) {
            m_isLoading = false;
            m_hasFailed = !IsSuccess(classes);
            m_problem =
                classes && m_hasFailed
                    ? QString::fromStdString(ILocalizationProvider::Current().Localize(classes->LocalizedError()))
                    : QString();
            emit Changed();
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_AllianceClassSelection.cpp"
