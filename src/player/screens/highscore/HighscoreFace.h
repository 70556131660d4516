#pragma once

#include <QVariant>

#include "ui/cells/people/PersonFace.h"
#include "ui/people/OfferedActions.h"

namespace zorna {

enum class RankingType;
struct AllianceDetailed;
struct HighScoreResult;

namespace Highscores {
struct Player;
}

/// What a row of the highscore shows. All of it is plain text.
class HighscoreFace {
    Q_GADGET
    QML_VALUE_TYPE(highscoreFace)
    Q_PROPERTY(QString position MEMBER Position)
    /// By how many places the player has risen; negative when he has fallen.
    Q_PROPERTY(int rise MEMBER Rise)
    Q_PROPERTY(QString change MEMBER Change)
    /// The player; for an alliance, only its name.
    Q_PROPERTY(zorna::PersonFace person READ GetPerson)
    Q_PROPERTY(QVariant picture MEMBER Picture)
    /// Honour points; empty where they don't count.
    Q_PROPERTY(QString honor MEMBER Honor)
    Q_PROPERTY(bool dishonored MEMBER IsDishonored)
    /// How many members an alliance has; empty for a player.
    Q_PROPERTY(QString members MEMBER Members)
    Q_PROPERTY(QString points MEMBER Points)
    /// This is the player himself, or his alliance.
    Q_PROPERTY(bool own MEMBER IsMe)
    Q_PROPERTY(zorna::OfferedActions offer READ GetOffer)
    Q_PROPERTY(bool hasActions READ HasActions)

public:
    HighscoreFace() = default;
    bool operator==(const HighscoreFace&) const = default;
    /// `ranking` says whether the row shows the player or his alliance.
    HighscoreFace(const HighScoreResult& result, RankingType ranking);
    bool IsOfAlliance() const { return !Members.isEmpty(); }
    /// Names the player or the alliance of the row, so that a row that slides open never passes to somebody else.
    QString Key() const;

    QString Position;
    int Rise = 0;
    QString Change;
    PersonFace Person;
    QVariant Picture;
    QString Honor;
    bool IsDishonored = false;
    QString Members;
    QString Points;
    bool IsMe = false;
    OfferedActions Offer;

private:
    void ShowPlayer(const Highscores::Player& player, std::vector<ActionType> actions);
    void ShowAlliance(const AllianceDetailed& alliance, std::vector<ActionType> actions);
    PersonFace GetPerson() const { return Person; }
    OfferedActions GetOffer() const { return Offer; }
    bool HasActions() const { return Offer.Id != 0 && !Offer.Actions.empty(); }
};

}  // namespace zorna
