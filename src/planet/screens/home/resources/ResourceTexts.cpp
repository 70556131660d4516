#include "planet/screens/home/resources/ResourceTexts.h"

#include <cmath>

#include "api/records/spaceobjects/Resource.h"
#include "core/enums/Resources.h"
#include "core/formatting/Numbers.h"

namespace zorna::ResourceTexts {
namespace {

bool IsFull(double value, double capacity) { return capacity >= 0 && capacity <= value; }

}  // namespace

Tone ToneOfFill(double value, double capacity) {
    const double ratio = value / capacity;
    return ratio >= 1 ? Tone::Bad : ratio >= 0.9 ? Tone::Warning : ratio > 0 ? Tone::Plain : Tone::Quiet;
}

ToneText Detail(double value, double capacity, int digits) {
    const Tone tone = IsFull(value, capacity) || value < 0 ? Tone::Bad
                      : value > 0                          ? ToneOfFill(value, capacity)
                                                           : Tone::Quiet;
    return {FormatNumberAbbreviated(value, true, digits), tone};
}

ToneText Capacity(double value, double capacity) {
    return {FormatNumberAbbreviated(capacity), ToneOfFill(value, capacity)};
}

ToneText SafeCapacity(double value) {
    return {FormatNumberAbbreviated(value), value > 0 ? Tone::Warning : Tone::Quiet};
}

ToneText Production(const Resource& resource) {
    if (resource.StorageCapacity > 0 && resource.Amount >= resource.StorageCapacity) {
        return {"0", Tone::Bad};
    }
    const double spent = resource.Type == ResourceType::Energy ? 0 : resource.Consumption;
    const double rate = std::floor(resource.Production - spent);
    const std::string number = ToStringWithCulture(std::abs(rate));
    return rate > 0   ? ToneText{"+" + number, Tone::Good}
           : rate < 0 ? ToneText{"-" + number, Tone::Bad}
                      : ToneText{number, Tone::Quiet};
}

ToneText Consumption(double value) {
    const std::string number = ToStringWithCulture(value);
    return value > 0 ? ToneText{"-" + number, Tone::Bad} : ToneText{number, Tone::Quiet};
}

}  // namespace zorna::ResourceTexts
