#include "api/staticdata/StaticSettingsModel.h"

namespace zorna {

StaticSettingsModel::StaticSettingsModel() {
    Settings
        .Subscribe([this](const std::optional<StaticSettings>& settings) {
            const Static::Features features = settings ? settings->Features : Static::Features();
            m_areArtifactsEnabled.SetValueAndNotify(features.Lifeform.Artifacts);
            m_isLifeformEnabled.SetValueAndNotify(features.Lifeform.Enabled);
            m_isAllianceClassEnabled.SetValueAndNotify(features.IsAllianceClassEnabled);
            m_isTutorialSupported.SetValueAndNotify(features.IsImmersivePlayerIntroductionActive);
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna
