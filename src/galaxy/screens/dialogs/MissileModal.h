#pragma once

#include <QVariant>

#include "core/values/Coordinate.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

enum class DefenseTypes;
enum class SpaceObjectType : std::uint8_t;

class FleetController;
class MaxAmountInput;
class TechnologyModel;
class ToolTipController;
class WaitableButton;

/// How many missiles fly, and which defence they hit first.
class MissileModal : public BaseModalWindow<MissileModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* target MEMBER m_targetText)
    Q_PROPERTY(zorna::LocalizedTextField* arrival MEMBER m_arrivalText)
    Q_PROPERTY(zorna::MaxAmountInput* missiles MEMBER m_missiles)
    Q_PROPERTY(zorna::WaitableButton* fireButton MEMBER m_fireButton)
    /// `UnitFace` each, and which of them is hit first; -1 leaves it to the server.
    Q_PROPERTY(QVariantList defences MEMBER m_defences NOTIFY Changed)
    Q_PROPERTY(int chosen MEMBER m_chosen NOTIFY Changed)

public:
    bool IsAboutPlanet() const override { return true; }

    MissileModal& SetTarget(
        const Coordinate& target, SpaceObjectType type, const std::string& name, Milliseconds flight);

    /// Chooses the defence that is hit first. The chosen one once more chooses none.
    Q_INVOKABLE void Choose(int defence);
    Q_INVOKABLE void Fire();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    Service<FleetController> m_fleets{this};
    Service<const TechnologyModel> m_technologies{this};
    Service<ToolTipController> m_toasts{this};
    LocalizedTextField* m_targetText = nullptr;
    LocalizedTextField* m_arrivalText = nullptr;
    MaxAmountInput* m_missiles = nullptr;
    WaitableButton* m_fireButton = nullptr;
    Coordinate m_target;
    SpaceObjectType m_type{};
    Milliseconds m_flight{};
    std::vector<DefenseTypes> m_types;
    QVariantList m_defences;
    int m_chosen = -1;
};

}  // namespace zorna
