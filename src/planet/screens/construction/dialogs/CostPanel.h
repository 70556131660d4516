#pragma once

#include <QString>
#include <QVariant>

#include "core/time/Clock.h"

namespace zorna {

enum class ResourceType;
namespace Static {
struct Technology;
}

/// One line of what a step takes: its name and its value, which is red when the player does not have it.
class CostPanel {
    Q_GADGET
    Q_PROPERTY(QString name MEMBER m_name CONSTANT)
    Q_PROPERTY(QString value MEMBER m_value CONSTANT)
    Q_PROPERTY(bool isMissing MEMBER m_isMissing CONSTANT)

public:
    CostPanel() = default;
    bool operator==(const CostPanel&) const = default;

    static CostPanel SetCost(ResourceType type, std::int64_t cost, bool isMissing);
    /// How much less it takes thanks to a technology, in percent.
    static CostPanel SetCost(const Static::Technology& technology, std::int64_t amount);
    static CostPanel SetDuration(const std::string& locaKey, Milliseconds duration);

private:
    CostPanel(const std::string& name, const std::string& value, bool isMissing = false)
        : m_name(QString::fromStdString(name))
        , m_value(QString::fromStdString(value))
        , m_isMissing(isMissing) {}

    QString m_name;
    QString m_value;
    bool m_isMissing = false;
};

}  // namespace zorna
