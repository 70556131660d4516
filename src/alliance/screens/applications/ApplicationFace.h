#pragma once

#include "ui/cells/people/PersonFace.h"

namespace zorna {

struct ApplicationResult;

/// Somebody who wants to join, and what the player may answer him.
class ApplicationFace {
    Q_GADGET
    QML_VALUE_TYPE(applicationFace)
    Q_PROPERTY(zorna::PersonFace person READ GetPerson)
    Q_PROPERTY(QString date MEMBER Date)
    /// The whole text for a `WrittenText`, and below it how it begins.
    Q_PROPERTY(QString text MEMBER Text)
    Q_PROPERTY(QString preview MEMBER Preview)
    Q_PROPERTY(bool canAccept MEMBER CanAccept)
    Q_PROPERTY(bool canReject MEMBER CanReject)
    Q_PROPERTY(bool canReport MEMBER CanReport)
    /// Whether the application is unfolded. Only one of them is.
    Q_PROPERTY(bool open MEMBER IsOpen)
    Q_PROPERTY(bool busy MEMBER IsBusy)

public:
    ApplicationFace() = default;
    bool operator==(const ApplicationFace&) const = default;
    explicit ApplicationFace(const ApplicationResult& application);

    PersonFace Person;
    QString Date;
    QString Text;
    QString Preview;
    bool CanAccept = false;
    bool CanReject = false;
    bool CanReport = false;
    bool IsOpen = false;
    bool IsBusy = false;

private:
    PersonFace GetPerson() const { return Person; }
};

}  // namespace zorna
