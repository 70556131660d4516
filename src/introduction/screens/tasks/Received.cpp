#include "introduction/screens/tasks/Received.h"

#include <ranges>

#include "core/enums/EnumTable.h"
#include "core/enums/Shop.h"
#include "core/logging/CrashHandler.h"
#include "ui/cells/gifts/RewardModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {
namespace {

using ImmersivePlayerIntroduction::Reward;
using ImmersivePlayerIntroduction::TechnologyType;

RewardFace FaceOf(const ImmersivePlayerIntroduction::Technology& reward) {
    const Static::Technology& technology = *reward.TechnologyDetails;
    return reward.TechType == TechnologyType::Level ? RewardFace::OfLevel(technology, reward.Value)
           : reward.TechType == TechnologyType::AdditionalLevel
               ? RewardFace::OfMoreLevels(technology, reward.Value)
               : RewardFace(technology, reward.Value);
}

/// A reward in a line has its name written out, as nothing else tells there what its sign stands for.
RewardFace InLine(const ImmersivePlayerIntroduction::Technology& reward) {
    RewardFace face = FaceOf(reward);
    const bool isUnit =
        reward.TechType == TechnologyType::Amount || reward.TechType == TechnologyType::AdditionalAmount;
    face.Amount = isUnit ? face.Amount + " × " + face.Name : face.Name + ", " + face.Amount;
    face.Name.clear();
    return face;
}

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
        [&](const ImmersivePlayerIntroduction::Technology& each) { faces.append(QVariant::fromValue(InLine(each))); });
    return faces;
}

void ShowReceived(ModalFactory& modals, const std::vector<Reward>& rewards) {
    std::vector<RewardModal::Reward> received;
    ForEach(
        rewards, [&](const Cost& cost) { received.push_back({cost.Resource, cost.Amount}); },
        [&](const ImmersivePlayerIntroduction::Technology& each) {
            received.push_back({each.TechnologyDetails, each.Value, FaceOf(each)});
        });
    for (const auto type : rewards | std::views::transform(&Reward::RewardType)) {
        if (type != RewardType::Resources && type != RewardType::Technology) {
            const std::string name = TableOf<RewardType>().NameText(static_cast<std::int64_t>(type));
            CrashHandler::CaptureMessage("Failed to create reward for item " + name, CrashHandler::Level::Error);
        }
    }
    if (received.empty()) {
        return;
    }
    // The dialogs wait for each other, so that a player who claims several things in a row sees what each has brought.
    if (auto* modal = modals.Queue<RewardModal>()) {
        modal->SetTitle("Modal.Reward.Title").SetRewards(std::move(received));
    }
}

}  // namespace zorna
