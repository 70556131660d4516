#pragma once

#include <QtQml/qqmlregistration.h>
#include <QVariantList>

#include "lifeforms/records/LifeformResearch.h"

namespace zorna {

/// What `TreeNode` shows of a slot.
class TreeSlotFace {
    Q_GADGET
    QML_VALUE_TYPE(treeSlotFace)
    Q_PROPERTY(int slot MEMBER Slot)
    /// "locked", "free", "short" of people, "active" or "busy".
    Q_PROPERTY(QString kind MEMBER Kind)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    /// Its technology; empty while there is none.
    Q_PROPERTY(QString name MEMBER Name)
    /// The level, or the people that it needs.
    Q_PROPERTY(QString text MEMBER Text)
    /// Of the research under way, or of the people that are there; from 0 to 1.
    Q_PROPERTY(double progress MEMBER Progress)
    Q_PROPERTY(bool chosen MEMBER IsChosen)

public:
    bool operator==(const TreeSlotFace&) const = default;
    int Slot = 0;
    QString Kind = "locked";
    QString Sprite;
    QString Name;
    QString Text;
    double Progress = 0;
    bool IsChosen = false;
};

/// What `TreeTier` shows of a tier.
class TierFace {
    Q_GADGET
    QML_VALUE_TYPE(tierFace)
    Q_PROPERTY(int number MEMBER Number)
    /// Empty where everybody counts.
    Q_PROPERTY(QString people MEMBER People)
    /// Why nothing can be done there.
    Q_PROPERTY(QString note MEMBER Note)
    /// What is shown below belongs to it.
    Q_PROPERTY(bool open MEMBER IsOpen)
    Q_PROPERTY(bool canReset MEMBER CanReset)
    Q_PROPERTY(bool resetting MEMBER IsResetting)
    /// `TreeSlotFace` each.
    Q_PROPERTY(QVariantList slots MEMBER Slots)

public:
    bool operator==(const TierFace&) const = default;
    int Number = 0;
    QString People;
    QString Note;
    bool IsOpen = false;
    bool CanReset = false;
    bool IsResetting = false;
    QVariantList Slots;
};

/// Why none of a tier's slots can be used with so many people; empty when one can.
QString NoteOn(const LifeformResearchTier& tier, double population);

/// "4.8M"; empty where everybody counts.
QString PeopleInWords(double population);

}  // namespace zorna
