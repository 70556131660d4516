#pragma once

#include "planet/screens/home/texts/ToneText.h"

namespace zorna {

struct Resource;

/// How the details of a resource write numbers, and what their colours say.
namespace ResourceTexts {

/// Stands in place of a capacity for what needs no storage.
inline constexpr double kNoCapacity = -1;

/// The colour that says how full a storage is.
Tone ToneOfFill(double value, double capacity);
ToneText Detail(double value, double capacity = kNoCapacity, int digits = 0);
/// The capacity, in the colour that says how full it is.
ToneText Capacity(double value, double capacity);
ToneText SafeCapacity(double value);
/// How much is produced in an hour. A full storage takes nothing more.
ToneText Production(const Resource& resource);
ToneText Consumption(double value);

}  // namespace ResourceTexts
}  // namespace zorna
