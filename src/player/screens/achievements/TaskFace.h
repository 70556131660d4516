#pragma once

#include <QtQml/qqmlregistration.h>
#include <QColor>
#include <QVariant>

#include "player/models/Achievement.h"

namespace zorna {

/// What rows, tiles and dialogs show of a task and of what it gives.
class TaskFace {
    Q_GADGET
    QML_VALUE_TYPE(taskFace)
    Q_PROPERTY(QString id MEMBER Id)
    /// The kind of the task's reward, or its season, and the colour of that.
    Q_PROPERTY(QString kind MEMBER Kind)
    Q_PROPERTY(QColor tint MEMBER Tint)
    // Name and description, both with markup
    Q_PROPERTY(QString name MEMBER Name)
    Q_PROPERTY(QString description MEMBER Description)
    /// "178/250"; empty when the server does not count it.
    Q_PROPERTY(QString amount MEMBER Amount)
    /// How far the task has come, from 0 to 1.
    Q_PROPERTY(double value MEMBER Value)
    Q_PROPERTY(bool unlocked MEMBER IsUnlocked)
    Q_PROPERTY(bool starred MEMBER IsStarred)
    /// The words of the title that the task gives; else a picture, unless it gives nothing.
    Q_PROPERTY(QString title MEMBER Title)
    Q_PROPERTY(QVariant image MEMBER Image)
    Q_PROPERTY(bool planet MEMBER IsPlanet)
    /// The film that plays for a title that is earned.
    Q_PROPERTY(QVariant film MEMBER Film)
    /// How grey the picture is, from 0 to 1.
    Q_PROPERTY(double grey MEMBER Grey)
    /// The player wears what the task has given; for a planet's look, `place` tells where.
    Q_PROPERTY(bool worn MEMBER IsWorn)
    Q_PROPERTY(QString place MEMBER Place)
    /// The reward is being put on or taken off.
    Q_PROPERTY(bool busy MEMBER IsBusy)
    /// Another task is busy, so this one has to wait.
    Q_PROPERTY(bool waiting MEMBER IsWaiting)

public:
    TaskFace() = default;
    bool operator==(const TaskFace&) const = default;
    explicit TaskFace(const Achievements::Task& task);

    /// How far a task has come in percent, in few steps: one that has begun is not quite grey, and one that is not
    /// finished not quite bright.
    static int StepOf(const Progress& progress);

    QString Id;
    QString Kind;
    QColor Tint;
    QString Name;
    QString Description;
    QString Amount;
    double Value = 0;
    bool IsUnlocked = false;
    bool IsStarred = false;
    QString Title;
    QVariant Image;
    bool IsPlanet = false;
    QVariant Film;
    double Grey = 0;
    bool IsWorn = false;
    QString Place;
    bool IsBusy = false;
    bool IsWaiting = false;
};

/// What stands for a task's kind: its season, or what it gives.
std::string KindOf(const Achievements::Task& task);

}  // namespace zorna
