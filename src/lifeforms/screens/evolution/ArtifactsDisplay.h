#pragma once

#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class PlayerModel;
class StaticSettingsModel;
class ToolTipController;

/// How many artifacts the player has, and how many he can hold. A tap says what they are.
class ArtifactsDisplay : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(ArtifactsDisplayBase)
    /// "1,240 / 3,600"; empty where there are none.
    Q_PROPERTY(QString artifacts MEMBER m_artifacts NOTIFY Changed)
    /// The player can hold no more artifacts: what he finds from now on is lost.
    Q_PROPERTY(bool full MEMBER m_isFull NOTIFY Changed)

protected:
    void OnEnabled() override;
    void OnButtonClicked() override;

private:
    void Show();

    Service<const PlayerModel> m_player{this};
    Service<const StaticSettingsModel> m_rules{this};
    Service<ToolTipController> m_toasts{this};
    QString m_artifacts;
    bool m_isFull = false;
};

}  // namespace zorna
