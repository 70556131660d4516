#pragma once

#include <QVariant>
#include <ranges>

namespace zorna {

/// Records as a list of looks takes them: `m_costs = Faces<CostFace>(option.Costs);`
template <class Face, std::ranges::input_range Records>
QVariantList Faces(const Records& records) {
    QVariantList faces;
    for (const auto& record : records) {
        faces.append(QVariant::fromValue(Face(record)));
    }
    return faces;
}

}  // namespace zorna
