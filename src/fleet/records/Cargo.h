#pragma once

#include <memory>

#include "api/staticdata/records/Catalogue.h"

namespace zorna {

/// What a fleet carries of one resource.
struct Cargo {
    std::shared_ptr<const Static::ResourceDetail> Detail;
    std::int64_t Amount = 0;
    bool operator==(const Cargo&) const = default;
};
template <>
const RecordTable& Wire<Cargo>();

/// What a fleet is to carry of one resource.
struct CargoItem {
    ResourceType Resource{};
    std::int64_t Amount = 0;
    bool operator==(const CargoItem&) const = default;
};
template <>
const RecordTable& Wire<CargoItem>();

}  // namespace zorna
