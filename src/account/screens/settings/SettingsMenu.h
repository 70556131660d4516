#pragma once

#include <QVariantList>

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class PlayerModel;
class PlayerProfileModel;
struct PanelList;

/// Leads to everything that a player may decide in the game.
class SettingsMenu : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    /// Of each entry `glyph`, `textKey`, `detailKey` and `destructive`; a group of them each.
    Q_PROPERTY(QVariantList groups MEMBER m_groups NOTIFY Changed)
    Q_PROPERTY(QString playerName MEMBER m_playerName NOTIFY Changed)
    Q_PROPERTY(QVariant picture MEMBER m_picture NOTIFY Changed)

public:
    using BaseSubPanel::BaseSubPanel;
    void InjectDependencies(const PanelList& screens, const PlayerModel& player, const PlayerProfileModel& profile) {
        m_screens = &screens;
        m_player = &player;
        m_profile = &profile;
    }
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void Open(int panel);
    Q_INVOKABLE void OnProfileCategoryClick();

signals:
    void Changed();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    const PanelList* m_screens = nullptr;
    const PlayerModel* m_player = nullptr;
    const PlayerProfileModel* m_profile = nullptr;
    QVariantList m_groups;
    QString m_playerName;
    QVariant m_picture;
};

}  // namespace zorna
