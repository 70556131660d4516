#pragma once

#include <QVariantList>

#include "ui/kit/components/Component.h"
#include "ui/people/OfferedActions.h"
#include "ui/scrolling/BusyRows.h"

namespace zorna {

class AllianceModel;
class PeopleActions;
class PlayerModel;

/// The buttons at the end of a person's row. Whom the player has ignored since the list was read can be heard again;
/// the screen with the list reads whom he ignores.
class PersonActions : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(PersonActionsBase)
    Q_PROPERTY(zorna::OfferedActions offer READ Offer WRITE SetOffer NOTIFY Changed)
    /// The buttons, each with `action`, `glyph`, `nameKey` and `enabled`. One that `isAlone` says its name in words.
    /// `does` is the action for which the introduction may ask.
    Q_PROPERTY(QVariantList buttons MEMBER m_buttons NOTIFY Changed)

public:
    Q_INVOKABLE void Run(int action);

signals:
    /// The player is ignored, or heard again, or neither was possible.
    void ignoringEnded();  // NOLINT(readability-identifier-naming)

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    OfferedActions Offer() const { return m_offer; }
    void SetOffer(const OfferedActions& offer);
    bool IsIgnored() const;
    void Add(ActionType action, const char* glyph, const char* nameKey);
    void Refresh();
    void AwaitIgnoring(std::int64_t id, const Observable<Unit>& operation);

    Service<PeopleActions> m_people{this};
    Service<const PlayerModel> m_player{this};
    Service<const AllianceModel> m_alliance{this};
    OfferedActions m_offer;
    QVariantList m_buttons;
    /// The people with whom something is under way, as the row may show somebody else by now.
    BusyRows<> m_busy{[this] { Refresh(); }};
    Lifetime m_lifetime;
};

}  // namespace zorna
