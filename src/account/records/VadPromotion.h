#pragma once

#include "core/enums/Enumeration.h"
#include "core/json/JsonForm.h"
#include "core/time/Clock.h"

namespace zorna {

enum class PromotionType { News, Sale, Information, Misc, Unknown };
template <>
const EnumTable& TableOf<PromotionType>();

/// What a promotion shows. Texts and links come from outside.
struct VadPromotionProperties {
    std::string Title;
    std::string ImageUri;
    std::string Text;
    std::string Link;
    PromotionType Catergory = PromotionType::Unknown;
    bool operator==(const VadPromotionProperties&) const = default;
};

/// An offer or a piece of news on the lobby's first page.
struct VadPromotion {
    std::string Type;
    std::int64_t Priority = 0;
    TimePoint StartTime;
    TimePoint EndTime;
    std::optional<VadPromotionProperties> Properties;

    /// Only complete promotions are shown.
    bool HasValidProperties() const;
    bool operator==(const VadPromotion&) const = default;
};
template <>
const RecordTable& Wire<VadPromotion>();

}  // namespace zorna
