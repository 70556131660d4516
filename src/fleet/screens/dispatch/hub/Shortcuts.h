#pragma once

#include <QVariantList>

#include "api/records/spaceobjects/BasicSpaceObject.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class PlayerModel;
class SendFleetViewModel;

/// The player's other planets, each followed by its moon. A tap makes one the target; lit is the one that is it,
/// whoever has chosen it.
class Shortcuts : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ShortcutsBase)
    /// `WorldFace` each.
    Q_PROPERTY(QVariantList worlds MEMBER m_worlds NOTIFY Changed)
    /// -1 for none.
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
