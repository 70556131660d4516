#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QVariant>

namespace zorna {

enum class ResourceType;
enum class StaticOfficerType;

namespace Static {
struct Item;
struct Technology;
}  // namespace Static

/// What `RewardTile` and `RewardLine` show of something that the player gets or has got, whatever it is.
class RewardFace {
    Q_GADGET
    QML_VALUE_TYPE(rewardFace)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    /// An item's picture, in place of the sign.
    Q_PROPERTY(QVariant image MEMBER Image)
    /// "2,000", "Level 4", "+2 levels", "3 days"
    Q_PROPERTY(QString amount MEMBER Amount)
    Q_PROPERTY(QString name MEMBER Name)

public:
    RewardFace() = default;
    bool operator==(const RewardFace&) const = default;
    RewardFace(ResourceType resource, std::int64_t amount);
    /// A number of units.
    RewardFace(const Static::Technology& technology, std::int64_t amount);
    explicit RewardFace(const Static::Item& item, std::int64_t amount = 1);
    RewardFace(StaticOfficerType officer, std::chrono::milliseconds duration);
    /// The level that a building or research comes to.
    static RewardFace OfLevel(const Static::Technology& technology, std::int64_t level);
    /// The number of levels by which a building or research grows.
    static RewardFace OfMoreLevels(const Static::Technology& technology, std::int64_t levels);

    QString Sprite;
    QVariant Image;
    QString Amount;
    QString Name;
};

}  // namespace zorna
