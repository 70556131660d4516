#pragma once

#include "galaxy/screens/actions/IExpeditions.h"

namespace zorna {

class OneTapFleets;

/// Lets the galaxy send presets the way in which widgets send theirs.
class Expeditions final : public IExpeditions {
public:
    explicit Expeditions(OneTapFleets& fleets)
        : m_fleets(fleets) {}

    Observable<Unit> Send(const FleetTemplate& preset, const Coordinate& target) override;

private:
    OneTapFleets& m_fleets;
};

}  // namespace zorna
