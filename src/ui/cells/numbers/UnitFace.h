#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QString>
#include <limits>
#include <type_traits>

#include "core/enums/EnumTexts.h"
#include "core/enums/IGameFacts.h"

namespace zorna {

enum class ResourceType;

namespace Static {
struct Technology;
}

/// What `UnitRow` and `AmountRow` show of ships, defences, missiles or a resource.
class UnitFace {
    Q_GADGET
    QML_VALUE_TYPE(unitFace)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString name MEMBER Name)
    /// The technology's id; 0 for what is made from the member of an enumeration.
    Q_PROPERTY(double id READ GetId)
    /// How many there are.
    Q_PROPERTY(double amount READ GetAmount WRITE SetAmount)
    Q_PROPERTY(QString amountText READ AmountText)
    Q_PROPERTY(bool isResource MEMBER IsResource)

public:
    static constexpr std::int64_t kUnlimited = std::numeric_limits<std::int64_t>::max();

    UnitFace() = default;
    bool operator==(const UnitFace&) const = default;
    UnitFace(const Static::Technology& technology, std::int64_t amount);
    /// A unit by the member of its enumeration: `UnitFace(ShipTypes::Cruiser, 615)`.
    template <Enumeration T>
    explicit UnitFace(T unit, std::int64_t amount = 0)
        : Sprite(QString::fromStdString(GetSpriteName(unit)))
        , Amount(amount)
        , IsResource(std::is_same_v<T, ResourceType>) {
        if constexpr (std::is_same_v<T, ResourceType>) {
            Name = QString::fromStdString(Localize(unit));
        } else {
            Name = QString::fromStdString(GetStaticTechnologyName(unit));
        }
    }

    QString AmountText() const;

    QString Sprite;
    QString Name;
    std::int64_t Id = 0;
    std::int64_t Amount = 0;
    bool IsResource = false;

private:
    double GetId() const { return static_cast<double>(Id); }
    double GetAmount() const { return static_cast<double>(Amount); }
    void SetAmount(double amount) { Amount = static_cast<std::int64_t>(amount); }
};

}  // namespace zorna
