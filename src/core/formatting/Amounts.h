#pragma once

#include "core/enums/EnumTexts.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"

namespace zorna {

/// "Metal : 1,500", of a record with a type and an amount.
template <class Amount>
    requires Enumeration<decltype(Amount::ResourceType)> std::string FormatResourceAmount(const Amount& amount) {
        return Localize(amount.ResourceType) + " : " + ToStringWithCulture(amount.Amount);
    }

/// The currency's name; empty for an unknown one.
template <Enumeration Currency>
std::string ConvertCurrency(Currency currency, const ILocalizationProvider& texts) {
    return currency == Currency::Unknown ? "" : texts.LocalizeKey(GetLocaKey(currency));
}

}  // namespace zorna
