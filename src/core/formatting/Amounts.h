#pragma once

#include "core/enums/EnumTexts.h"
#include "core/formatting/Numbers.h"

namespace zorna {

/// "Metal : 1,500", of a record with a type and an amount.
template <class Amount>
    requires Enumeration<decltype(Amount::ResourceType)> std::string FormatResourceAmount(const Amount& amount) {
        return Localize(amount.ResourceType) + " : " + ToStringWithCulture(amount.Amount);
    }

}  // namespace zorna
