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
    /// The technology of the slot; empty while there is none.
    Q_PROPERTY(QString name MEMBER Name)
    /// The level of the technology, or the number of people that the slot needs.
    Q_PROPERTY(QString text MEMBER Text)
    /// How far the research has come, or how many of the needed people are there; from 0 to 1.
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
    /// The number of people in the tier; empty where people are not counted by tiers.
    Q_PROPERTY(QString people MEMBER People)
    /// Why nothing can be done in the tier.
    Q_PROPERTY(QString note MEMBER Note)
    /// Whether the card below the tree belongs to this tier.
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

/// A number of people such as "4.8M"; empty where people are not counted by tiers.
QString PeopleInWords(double population);

}  // namespace zorna
