#include "ui/cells/gifts/RewardModal.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Technologies.h"
#include "core/time/Clock.h"
#include "ui/cells/numbers/RewardCounters.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/rewards/BlingBlingFactory.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// When the first reward flies, so that the dialog is there already.
constexpr Milliseconds kFirst = 300ms;
constexpr Milliseconds kBetween = 350ms;

Size SizeOf(const RewardModal::Reward& reward) {
    const bool isResource = std::holds_alternative<ResourceType>(reward.Kind);
    const std::int64_t medium = isResource ? 100 : 2;
    const std::int64_t large = isResource ? 1000 : 3;
    return reward.Amount >= large ? Size::Large : reward.Amount >= medium ? Size::Medium : Size::Small;
}

RewardFace FaceOf(const RewardModal::Reward& reward) {
    if (reward.Face) {
        return *reward.Face;
    }
    if (const auto* resource = std::get_if<ResourceType>(&reward.Kind)) {
        return {*resource, reward.Amount};
    }
    const auto& technology = std::get<std::shared_ptr<const Static::Technology>>(reward.Kind);
    return {*technology, reward.Amount};
}

}  // namespace

RewardModal* RewardModal::Create(ModalFactory& modals, bool closeOnBackground) {
    auto* modal = modals.Create<RewardModal>(closeOnBackground);
    return modal != nullptr ? &modal->SetTitle("Modal.Reward.Title") : nullptr;
}

RewardModal& RewardModal::SetRewards(std::vector<Reward> rewards) {
    std::erase_if(rewards, [](const Reward& reward) {
        const auto* technology = std::get_if<std::shared_ptr<const Static::Technology>>(&reward.Kind);
        return technology != nullptr && *technology == nullptr;
    });
    std::ranges::stable_sort(rewards, {}, [](const Reward& reward) {
        const auto* resource = std::get_if<ResourceType>(&reward.Kind);
        return std::pair(reward.Kind.index(), resource != nullptr ? static_cast<int>(*resource) : 0);
    });
    m_given = std::move(rewards);
    std::vector<ResourceType> counted;
    std::set<BuildTypes> technologies;
    m_faces.clear();
    for (const Reward& reward : m_given) {
        m_faces.append(QVariant::fromValue(FaceOf(reward)));
        if (const auto* resource = std::get_if<ResourceType>(&reward.Kind)) {
            counted.push_back(*resource);
        } else {
            technologies.insert(std::get<std::shared_ptr<const Static::Technology>>(reward.Kind)->BuildTypes());
        }
    }
    m_counters->Count(std::move(counted), technologies);
    emit Changed();
    return *this;
}

void RewardModal::OnCreated() {
    m_continueButton->OnClickAsObservable().Subscribe([this](Unit) { Close(); }).AddTo(Lasting());
}

void RewardModal::Show() {
    BaseModalWindow::Show();
    for (int i = 0; std::cmp_less(i, m_given.size()); ++i) {
        Timer(kFirst + i * kBetween).Subscribe([this, i](std::int64_t) { Fly(i); }).AddTo(Lasting());
    }
}

void RewardModal::Fly(int reward) {
    QQuickItem* from = m_signs[reward];
    if (from == nullptr) {
        return;
    }
    const Reward& given = m_given.at(static_cast<std::size_t>(reward));
    if (const auto* resource = std::get_if<ResourceType>(&given.Kind)) {
        m_rewards->Show(*from, *resource, SizeOf(given));
    } else {
        m_rewards->Show(*from, *std::get<std::shared_ptr<const Static::Technology>>(given.Kind), SizeOf(given));
    }
}

}  // namespace zorna

#include "moc_RewardModal.cpp"
