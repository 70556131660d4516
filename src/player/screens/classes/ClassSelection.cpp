#include "player/screens/classes/ClassSelection.h"

#include <algorithm>

#include "core/enums/Classes.h"
#include "core/streams/FirstOrNone.h"
#include "player/controllers/ClassController.h"
#include "player/models/CharacterClassModel.h"
#include "player/models/PlayerModel.h"
#include "player/records/ClassLock.h"
#include "ui/cells/offers/ClassInformation.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/paging/PageLoader.h"
#include "ui/paging/PageSwiper.h"

namespace zorna {

void ClassSelection::OnEnabled() {
    m_model->ClassActivations.NotNull()
        .Subscribe([this, isFirst = true](const auto& response) mutable {
            UpdateClassPages(*response);
            if (response->IsSuccess() && std::exchange(isFirst, false)) {
                TurnToOwnClass();
            }
        })
        .WhileEnabled(this);
    Reload();
}

void ClassSelection::TurnToOwnClass() {
    const auto& offers = m_model->ClassActivations.Value()->Success();
    const auto own = std::ranges::find(offers, m_player->ClassType().Value(), &ClassActivation::ClassId);
    m_swiper->MoveToPage(own != offers.end() ? static_cast<int>(own - offers.begin()) : 0);
}

void ClassSelection::OnDisabled() { m_lock.WaitFor(std::nullopt); }

void ClassSelection::Reload() {
    m_isLoading = true;
    emit Changed();
    FirstOrNone(m_classes->UpdateClassActivationMethods())
        .Subscribe([this](const std::optional<ClassActivationsResponse>& response) {
            m_isLoading = false;
            emit Changed();
            if (response && !response->IsSuccess()) {
                m_toasts->ShowError(*response);
            }
        })
        .WhileEnabled(this);
}

void ClassSelection::UpdateClassPages(const ClassActivationsResponse& response) {
    if (!response.IsSuccess()) {
        return;
    }
    m_lock.WaitFor(EndOfClassLock(response.Success()));
    m_isEmpty = response.Success().empty();
    m_canChoose = std::ranges::any_of(response.Success(), [](const ClassActivation& offer) {
        const auto way = offer.Actions.empty() ? ClassActivationType::Unknown : offer.Actions.back().Type;
        return way == ClassActivationType::Activate || way == ClassActivationType::FreeActivation;
    });
    if (!m_isEmpty) {
        m_pages->UpdatePages<ClassInformation>(response.Success());
    }
    emit Changed();
}

}  // namespace zorna

#include "moc_ClassSelection.cpp"
