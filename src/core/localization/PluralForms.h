#pragma once

#include <cstdint>
#include <string_view>

namespace zorna {

/// Which form of a word a number takes: English has one for 1 and one for all others, Polish one for 1, one for 2 to 4
/// and one for more. Texts list the forms in this order.
namespace PluralForms {

/// How many forms a language has. The last one also stands beside numbers that are not whole or only roughly known:
/// "1.5M".
std::size_t CountIn(std::string_view language);
/// The place that a number's form has among the forms of a language.
std::size_t PlaceOf(std::int64_t number, std::string_view language);

}  // namespace PluralForms
}  // namespace zorna
