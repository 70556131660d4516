#pragma once

#include <map>
#include <variant>

#include "ui/cells/numbers/RewardFace.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class BlingBlingFactory;
class ModalFactory;
class RewardCounters;

/// Shows what the player has just received. The rewards fly one after the other to the places that show what he has:
///
///     if (auto* modal = RewardModal::Create(*m_modals)) {
///         modal->SetRewards({{ResourceType::Metal, 2000}, {transporter, 1}}).Show();
///     }
class RewardModal : public BaseModalWindow<RewardModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Pressable* continueButton MEMBER m_continueButton)
    Q_PROPERTY(zorna::RewardCounters* counters MEMBER m_counters)
    /// A `RewardFace` each.
    Q_PROPERTY(QVariantList rewards MEMBER m_faces NOTIFY Changed)

public:
    struct Reward {
        std::variant<ResourceType, std::shared_ptr<const Static::Technology>> Kind;
        std::int64_t Amount = 0;
        /// The look of a reward whose amount does not say it all, such as one of levels.
        std::optional<RewardFace> Face;
    };

    /// Makes the dialog; none while another dialog of rewards is up.
    static RewardModal* Create(ModalFactory& modals, bool closeOnBackground = true);
    /// Resources come first, in their order.
    RewardModal& SetRewards(std::vector<Reward> rewards);
    void Show() override;
    /// The sign from which a reward flies.
    Q_INVOKABLE void SetSign(int reward, QQuickItem* sign) { m_signs[reward] = sign; }

protected:
    void OnCreated() override;

private:
    void Fly(int reward);

    Service<const BlingBlingFactory> m_rewards{this};
    Pressable* m_continueButton = nullptr;
    RewardCounters* m_counters = nullptr;
    std::vector<Reward> m_given;
    QVariantList m_faces;
    std::map<int, QPointer<QQuickItem>> m_signs;
};

}  // namespace zorna
