#pragma once

#include <map>
#include <string>

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

/// By the names of the resources.
using Amounts = std::map<std::string, double>;
/// Numbers of units and levels, by technology.
using Units = std::map<int, std::int64_t>;

double SumOf(const Amounts& amounts);
std::int64_t SumOf(const Units& units);

void Add(Amounts& to, const Amounts& amounts);
void Add(Units& to, const Units& units);
/// Takes what is there, and no more.
void Take(Units& from, const Units& units);

/// As lists travel: whole amounts of the resources that there are.
Json ToJson(const Amounts& amounts);
Json ToJson(const Units& units);
Amounts AmountsIn(const Json& list);
Units UnitsIn(const Json& list);

}  // namespace zorna::practice
