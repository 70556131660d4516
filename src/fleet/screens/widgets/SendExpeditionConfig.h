#pragma once

#include "fleet/screens/widgets/FleetConfig.h"

namespace zorna {

class FleetPresets;
class FleetPresetsModel;
class PlayerModel;

/// Which preset a planet sends into deep space, how fast and for how long. That takes the Admiral.
class SendExpeditionConfig : public FleetConfig {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::FleetPresets* presets MEMBER m_presets)
    Q_PROPERTY(bool hasAdmiral READ HasAdmiral NOTIFY Changed)

protected:
    bool Restore() override;
    std::string Store() const override;

private:
    bool HasAdmiral() const;

    Service<FleetPresetsModel> m_model{this};
    Service<const PlayerModel> m_player{this};
    FleetPresets* m_presets = nullptr;
    std::int64_t m_presetId = -1;
    std::chrono::hours m_holdingTime{};
};

}  // namespace zorna
