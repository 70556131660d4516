#pragma once

#include <QVariantList>

#include "api/records/spaceobjects/BasicSpaceObject.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class PlayerModel;
class SendFleetViewModel;

/// The player's other planets, each followed by its moon. A tap makes one the target. The present target is lit,
/// however it was chosen.
class Shortcuts : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ShortcutsBase)
    /// `WorldFace` each.
    Q_PROPERTY(QVariantList worlds MEMBER m_worlds NOTIFY Changed)
    /// The index of the target; -1 for none.
    Q_PROPERTY(int chosen READ Chosen NOTIFY Changed)

public:
    Q_INVOKABLE void Choose(int place);

protected:
    void OnEnabled() override;

private:
    int Chosen() const;
    void PopulateShortcuts();

    Service<const PlayerModel> m_player{this};
    Service<SendFleetViewModel> m_fleet{this};
    std::vector<BasicSpaceObject> m_spaceObjects;
    QVariantList m_worlds;
};

}  // namespace zorna
