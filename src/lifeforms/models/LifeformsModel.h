#pragma once

#include "api/staticdata/StaticData.h"
#include "core/streams/ReactiveProperty.h"
#include "lifeforms/records/LifeformResponses.h"

namespace zorna {

/// Who can live on planets, and what those on the current one research.
class LifeformsModel final {
public:
    explicit LifeformsModel(const StaticData& staticData)
        : m_staticData(staticData) {}

    const std::vector<Static::Lifeform>& StaticLifeforms() const { return m_staticData.StaticLifeforms.Value(); }
    /// Nothing for a lifeform that the server does not know.
    const Static::Lifeform* GetStaticLifeform(LifeformTypes type) const;

    /// The research of the planet that the player looks at; nothing until the server has told it.
    ReactiveProperty<std::optional<LifeformResearchTiersResponse>> LifeFormResearchTiers;

private:
    const StaticData& m_staticData;
};

}  // namespace zorna
