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

public:
    using FleetConfig::FleetConfig;
    void InjectDependencies(FleetPresetsModel& model, const PlayerModel& player) {
        m_model = &model;
        m_player = &player;
    }

protected:
    bool Restore() override;
    std::string Store() const override;

private:
    bool HasAdmiral() const;

    FleetPresetsModel* m_model = nullptr;
    const PlayerModel* m_player = nullptr;
    FleetPresets* m_presets = nullptr;
    std::int64_t m_presetId = -1;
    std::chrono::hours m_holdingTime{};
};

}  // namespace zorna
