#pragma once

#include <QVariant>

#include "core/time/Clock.h"
#include "ui/prices/PriceFace.h"

namespace zorna {

enum class ResourceType;
namespace Static {
struct Technology;
}

/// One line of what a step takes: its name and its value, which is red when the player does not have it.
class CostPanel {
    Q_GADGET
    Q_PROPERTY(QString name MEMBER m_name CONSTANT)
    Q_PROPERTY(zorna::PriceFace value MEMBER m_value CONSTANT)

public:
    CostPanel() = default;
    bool operator==(const CostPanel&) const = default;

    static CostPanel SetCost(ResourceType type, std::int64_t cost, bool isMissing);
    /// Shows by how many percent a technology makes something cheaper.
    static CostPanel SetCost(const Static::Technology& technology, std::int64_t amount);
    static CostPanel SetDuration(const std::string& locaKey, Milliseconds duration);

private:
    CostPanel(const std::string& name, PriceFace value)
        : m_name(QString::fromStdString(name))
        , m_value(std::move(value)) {}
    CostPanel(const std::string& name, const std::string& value)
        : m_name(QString::fromStdString(name)) {
        m_value.Amount = QString::fromStdString(value);
    }

    QString m_name;
    PriceFace m_value;
};

}  // namespace zorna
