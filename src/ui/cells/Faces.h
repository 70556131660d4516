#pragma once

#include <QVariant>
#include <concepts>
#include <ranges>

namespace zorna {

/// Records as a list of looks takes them: `m_costs = Faces<PriceFace>(option.Costs);`. Looks that show the same again
/// stay as they are, also under a finger.
template <std::equality_comparable Face, std::ranges::input_range Records>
QVariantList Faces(const Records& records) {
    QVariantList faces;
    for (const auto& record : records) {
        faces.append(QVariant::fromValue(Face(record)));
    }
    return faces;
}

}  // namespace zorna
