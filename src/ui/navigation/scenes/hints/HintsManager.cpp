#include "ui/navigation/scenes/hints/HintsManager.h"

#include <algorithm>

#include "account/models/UserModel.h"

namespace zorna {
namespace {

struct HintData {
    const char* Value;
    HintType Type;
    /// How likely this hint is drawn, compared with the others.
    double Probability;
};
constexpr HintData kHints[] = {
    {"General.Hint.RegisterAccount", HintType::GhostAccount, 0.5},
    {"General.Hint.JoinDiscord", HintType::General, 0.1},
    {"General.Hint.ProtectYourAccount", HintType::General, 0.1},
    {"General.Hint.FleetSave", HintType::Gameplay, 0.1},
    {"General.Hint.UseEspionageProbes", HintType::Gameplay, 0.1},
    {"General.Hint.ConsiderNightRaid", HintType::Gameplay, 0.1},
    {"General.Hint.SendExpeditions", HintType::Gameplay, 0.1},
    {"General.Hint.AllianceDefense", HintType::Gameplay, 0.1},
    {"General.Hint.UsePhalanx", HintType::Gameplay, 0.1},
    {"General.Hint.UpgradeEspionageTech", HintType::Gameplay, 0.1},
    {"General.Hint.MoonDestruction", HintType::Gameplay, 0.1},
    {"General.Hint.HireCommandingStaff", HintType::Gameplay, 0.1},
    {"General.Hint.RefreshPlanetData", HintType::Gameplay, 0.1},
};

}  // namespace

void HintsManager::UpdateHint() {
    std::vector<HintType> types;
    if (m_userModel->IsSignedIn() && m_userModel->IsGhostUser()) {
        types = {HintType::GhostAccount, HintType::General, HintType::Gameplay};
    }
    m_hintsText->Localize(GetHint(types, m_random));
}

std::string HintsManager::GetHint(const std::vector<HintType>& types, std::mt19937& random) {
    if (types.empty()) {
        return GetHint({HintType::General, HintType::Gameplay}, random);
    }
    std::vector<double> weights;
    for (const HintData& hint : kHints) {
        weights.push_back(std::ranges::count(types, hint.Type) > 0 ? hint.Probability : 0);
    }
    return kHints[std::discrete_distribution<std::size_t>(weights.begin(), weights.end())(random)].Value;
}

}  // namespace zorna

#include "moc_HintsManager.cpp"
