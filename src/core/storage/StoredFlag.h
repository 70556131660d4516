#pragma once

#include "core/storage/StoredValue.h"

namespace zorna {

/// A flag that the device remembers: `StoredFlag ShowLabels{preferences, "Labels", true}`.
class StoredFlag final : public StoredValue<bool> {
public:
    using StoredValue::StoredValue;
    using StoredValue::operator=;
};

}  // namespace zorna
