#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>
#include <optional>

#include "core/enums/Unknown.h"
#include "ui/cells/people/AllianceFace.h"

namespace zorna {

enum class OccupierStatusType : std::uint8_t;

namespace General {
struct Activity;
}
class PlayerName;
enum class PlayerType;
struct Player;
struct StatusPlayer;

/// What `PersonName` and `PersonRow` show of a player. All of it is plain text: what somebody calls himself is never
/// read as markup.
class PersonFace {
    Q_GADGET
    QML_VALUE_TYPE(personFace)
    Q_PROPERTY(QString name MEMBER Name)
    /// The sprite of the flag of the player's language, where the universe shows flags.
    Q_PROPERTY(QString flag MEMBER Flag)
    /// The tag of his alliance.
    Q_PROPERTY(QString tag MEMBER Tag)
    /// His alliance, where the answer tells enough of it to open it.
    Q_PROPERTY(zorna::AllianceFace alliance READ GetAlliance)
    /// He is in the same alliance as the player who looks at him.
    Q_PROPERTY(bool ally MEMBER IsAlly)
    /// The colour for his status, by its name in the theme, and the words that say it: "Inactive, Strong".
    Q_PROPERTY(QString tone MEMBER Tone)
    Q_PROPERTY(QString status MEMBER Status)
    /// The status in letters, for narrow rows: "s i". It is markup, as each letter has its own colour.
    Q_PROPERTY(QString marks MEMBER Marks)
    Q_PROPERTY(bool banned MEMBER IsBanned)
    /// The sprite of his honour rank, and its name for those who cannot see that.
    Q_PROPERTY(QString rank MEMBER Rank)
    Q_PROPERTY(QString rankName MEMBER RankName)
    /// His position in the highscore: "#3,912".
    Q_PROPERTY(QString position MEMBER Position)
    /// The same in words: "Highscore #3,912".
    Q_PROPERTY(QString standing READ Standing)
    Q_PROPERTY(bool online MEMBER IsOnline)
    /// That he is online, in words.
    Q_PROPERTY(QString presence READ Presence)

    /// Whether there is a profile to open.
    Q_PROPERTY(bool known READ IsKnown)

public:
    PersonFace() = default;
    bool operator==(const PersonFace&) const = default;
    PersonFace(
        const PlayerName& name, const std::vector<OccupierStatusType>& status, HPRankType rank = kUnknown<HPRankType>);
    /// A player of whom nothing else is known. Only those of type player have a profile.
    PersonFace(const std::string& name, PlayerType type, std::int64_t id);
    explicit PersonFace(const StatusPlayer& player);
    explicit PersonFace(const Player& player);

    PersonFace& SetStatus(const std::vector<OccupierStatusType>& status, bool isBuddy = false);
    PersonFace& SetAlliance(const std::string& tag, bool isOwn = false);
    /// Adds his alliance. If it is known by its id, the tag leads to it.
    PersonFace& SetAlliance(const zorna::Alliance& alliance, bool isOwn = false);
    /// Adds his position in the highscore, if he has one.
    PersonFace& SetPosition(std::int64_t position);
    PersonFace& SetActivity(const std::optional<General::Activity>& activity);
    QString Standing() const;
    QString Presence() const;

    /// The id of his profile in the lobby; empty where an answer doesn't tell it.
    std::string ProfileId;
    std::int64_t PlayerId = 0;
    /// His profile is the one for all servers, not only for this one.
    bool IsGlobal = false;
    QString Name;
    QString Flag;
    QString Tag;
    AllianceFace Alliance;
    bool IsAlly = false;
    QString Tone = "heading";
    QString Status;
    QString Marks;
    bool IsBanned = false;
    QString Rank;
    QString RankName;
    QString Position;
    bool IsOnline = false;

    bool IsKnown() const { return PlayerId != 0 || !ProfileId.empty(); }

private:
    AllianceFace GetAlliance() const { return Alliance; }
};

}  // namespace zorna
