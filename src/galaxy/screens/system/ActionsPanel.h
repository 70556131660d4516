#pragma once

#include <QVariant>

#include "core/streams/Observable.h"
#include "ui/kit/buttons/BusyPart.h"

namespace zorna {

class GalaxyMissions;
class GalaxyModel;
class PlanetModel;
class PlayerModel;
class RelocationHelper;
class SystemBrowser;
class TechnologyModel;

/// What concerns the whole solar system: what is left out of it, what can be done with it, and the planet that is on
/// its way to another place.
class ActionsPanel : public BusyPart {
    Q_OBJECT
    QML_NAMED_ELEMENT(ActionsPanelBase)
    /// Names of the filters, and whether each is on.
    Q_PROPERTY(QVariantList filters MEMBER m_filters NOTIFY Changed)
    Q_PROPERTY(int filtersOn READ FiltersOn NOTIFY Changed)
    /// `SlotSign` each.
    Q_PROPERTY(QVariantList actions MEMBER m_actions NOTIFY Changed)
    /// The introduction leads to one of the actions.
    Q_PROPERTY(bool asked MEMBER m_isAsked NOTIFY Changed)
    /// The actions are for another system than the one that the player has asked for.
    Q_PROPERTY(bool late READ IsLate NOTIFY Changed)
    Q_PROPERTY(QString relocation MEMBER m_relocation NOTIFY Changed)
    /// The colour of the theme for it.
    Q_PROPERTY(QString relocationTone MEMBER m_relocationTone NOTIFY Changed)

public:
    Q_INVOKABLE void ToggleFilter(int filter);
    Q_INVOKABLE void Press(int action);

signals:
    /// An action was carried out, not only refused.
    void done();  // NOLINT(readability-identifier-naming)

protected:
    void OnEnabled() override;

private:
    int FiltersOn() const;
    bool IsLate() const;
    void Show();

    Service<GalaxyMissions> m_missions{this};
    Service<GalaxyModel> m_model{this};
    Service<SystemBrowser> m_browser{this};
    Service<const RelocationHelper> m_relocations{this};
    Service<const PlanetModel> m_planet{this};
    Service<const PlayerModel> m_player{this};
    Service<const TechnologyModel> m_technologies{this};
    std::vector<std::function<Observable<Unit>()>> m_runs;
    QVariantList m_filters;
    QVariantList m_actions;
    QString m_relocation;
    QString m_relocationTone = "label";
    bool m_isAsked = false;
};

}  // namespace zorna
