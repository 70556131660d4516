#include "introduction/screens/tasks/Received.h"

#include "ui/cells/gifts/RewardModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {
namespace {

using ImmersivePlayerIntroduction::Reward;
using ImmersivePlayerIntroduction::TechnologyType;

bool IsLevel(TechnologyType type) { return type == TechnologyType::Level || type == TechnologyType::AdditionalLevel; }

template <class F, class G>
void ForEach(const std::vector<Reward>& rewards, F resource, G technology) {
    for (const Reward& reward : rewards) {
        for (const Cost& each : reward.Resources) {
            resource(each);
        }
        for (const auto& each : reward.Technologies) {
            if (each.TechnologyDetails != nullptr) {
                technology(each);
            }
        }
    }
}

}  // namespace

QVariantList FacesOf(const std::vector<Reward>& rewards) {
    QVariantList faces;
    ForEach(
        rewards, [&](const Cost& cost) { faces.append(QVariant::fromValue(RewardFace(cost.Resource, cost.Amount))); },
        [&](const ImmersivePlayerIntroduction::Technology& each) {
            faces.append(
                QVariant::fromValue(IsLevel(each.TechType) ? RewardFace::OfLevel(*each.TechnologyDetails, each.Value)
                                                           : RewardFace(*each.TechnologyDetails, each.Value)));
        });
    return faces;
}

void ShowReceived(ModalFactory& modals, const std::vector<Reward>& rewards) {
    std::vector<RewardModal::Reward> received;
    ForEach(
        rewards,
        [&](const Cost& cost) {
            received.push_back({cost.Resource, cost.Amount});
        },
        [&](const ImmersivePlayerIntroduction::Technology& each) {
            received.push_back({each.TechnologyDetails, each.Value});
        });
    if (received.empty()) {
        return;
    }
    // Who claims several things in a row sees what each has brought.
    if (auto* modal = modals.Queue<RewardModal>()) {
        modal->SetTitle("Modal.Reward.Title").SetRewards(std::move(received));
    }
}

}  // namespace zorna
