#include "ui/cells/numbers/ResourceFace.h"

#include <algorithm>
#include <cmath>

#include "api/records/ResourceAmount.h"
#include "api/records/spaceobjects/Resource.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Resources.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"

namespace zorna {
namespace {

constexpr double kNearlyFull = 0.9;

/// A cell has no room for all decimals of the largest amounts.
QString Short(double amount) {
    constexpr double kBillion = 1e9;
    if (std::abs(amount) < 10 * kBillion) {
        return QString::fromStdString(FormatNumberAbbreviated(amount));
    }
    const int decimals = std::abs(amount) < 100 * kBillion ? 1 : 0;
    return QString::fromStdString(ILocalizationProvider::Current().LocalizeKey(
        "General.Number.Abbreviation.Billion", {ToStringWithCulture(amount / kBillion, decimals)}));
}

}  // namespace

ResourceFace::ResourceFace(const ResourceAmount& resource)
    : Type(QString::fromStdString(ToEnumMemberString(resource.ResourceType)))
    , Sprite(QString::fromStdString(GetSpriteName(resource.ResourceType)))
    , Name(QString::fromStdString(Localize(resource.ResourceType)))
    , Amount(Short(static_cast<double>(resource.Amount))) {}

ResourceFace::ResourceFace(const Resource& resource)
    : Type(QString::fromStdString(ToEnumMemberString(resource.Type)))
    , Sprite(QString::fromStdString(GetSpriteName(resource.Type)))
    , Name(QString::fromStdString(Localize(resource.Type)))
    , Amount(Short(resource.Amount)) {
    // Energy is not stored.
    const bool isStored = resource.Type != ResourceType::Energy;
    if (isStored) {
        Share = resource.StorageCapacity > 0 ? std::clamp(resource.Amount / resource.StorageCapacity, 0.0, 1.0) : 1;
    }
    if (resource.Amount < 0 || (isStored && Share >= 1)) {
        Tone = "hostile";
    } else if (Share >= kNearlyFull) {
        Tone = "warning";
    }
}

}  // namespace zorna

#include "moc_ResourceFace.cpp"
