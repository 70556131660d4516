#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

#include "core/streams/Observable.h"
#include "messages/reports/ReportPage.h"

namespace zorna {

class BuddiesController;
class BuddiesModel;
class IDailyGifts;
class MessageActions;
class PeopleActions;
class PlayerModel;
enum class PanelEnum : std::int32_t;
struct Message;

/// What a button below a report does. The one without a sign is the next step.
struct ReportCommand {
    std::string TextKey;
    /// A sprite or a letter of the icon font. A command without one shows its text.
    std::string Sign;
    std::function<Observable<Unit>()> Run;
    /// Commands with the same lock exclude each other: while one is under way, the others wait.
    std::string Lock = {};

    const std::string& GetLock() const { return Lock.empty() ? TextKey : Lock; }
};

/// How the button of a command looks.
class ReportButtonFace {
    Q_GADGET
    QML_VALUE_TYPE(reportButton)
    Q_PROPERTY(QString textKey MEMBER TextKey)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString glyph MEMBER Glyph)
    /// The command is under way, or one that excludes it.
    Q_PROPERTY(bool locked MEMBER IsLocked)
    Q_PROPERTY(bool busy MEMBER IsBusy)
    /// What the button does, and with which message.
    Q_PROPERTY(QString job MEMBER Job)

public:
    ReportButtonFace() = default;
    bool operator==(const ReportButtonFace&) const = default;
    ReportButtonFace(const ReportCommand& command, std::int64_t message, bool isLocked, bool isBusy);

    QString TextKey;
    QString Sprite;
    QString Glyph;
    bool IsLocked = false;
    bool IsBusy = false;
    QString Job;
};

/// Which commands a report offers; the next step comes last.
class ReportCommands {
public:
    ReportCommands(MessageActions& actions, PeopleActions& people, BuddiesController& buddies,
        const BuddiesModel& buddyList, IDailyGifts& gifts, const PlayerModel& player);

    std::vector<ReportCommand> Of(const Message& message);
    /// Reads what the commands of this message depend on.
    void Prepare(const Message& message);
    /// Tells each time that a message may have other commands than before.
    Observable<Unit> Changes() const;

private:
    std::vector<ReportCommand> OfCombat(const Message& message);
    std::vector<ReportCommand> OfSpies(const Message& message);
    std::vector<ReportCommand> OfPage(const Message& message, const ReportPage& page);
    /// The answers to a buddy request; none once it has been answered.
    std::vector<ReportCommand> AnswersTo(const Message& request);

    ReportCommand Attack(const ResultSpaceObject& target, PanelEnum backTarget);
    ReportCommand Spy(const ResultSpaceObject& target);
    ReportCommand Write(const SpaceObjectOwner& owner);

    MessageActions& m_actions;
    PeopleActions& m_people;
    BuddiesController& m_buddies;
    const BuddiesModel& m_buddyList;
    IDailyGifts& m_gifts;
    const PlayerModel& m_player;
};

}  // namespace zorna
