#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>

#include "introduction/records/Chapters.h"

namespace zorna {

/// What a list of steps shows of one action.
class ActionFace {
    Q_GADGET
    QML_VALUE_TYPE(actionFace)
    Q_PROPERTY(QString name MEMBER Name)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(bool done MEMBER IsDone)
    /// The player is being led to this action.
    Q_PROPERTY(bool tracked MEMBER IsTracked)

public:
    ActionFace() = default;
    bool operator==(const ActionFace&) const = default;
    explicit ActionFace(const TaskTrackingAction& action)
        : IsDone(action.Type == TaskCompletionStateType::Done || action.Type == TaskCompletionStateType::Claimable)
        , IsTracked(action.Type == TaskCompletionStateType::Tracked) {
        if (action.StaticData != nullptr) {
            Name = QString::fromStdString(action.StaticData->Name);
            Sprite = QString::fromStdString(action.StaticData->GetSprite());
        }
    }

    QString Name;
    QString Sprite;
    bool IsDone = false;
    bool IsTracked = false;
};

}  // namespace zorna
