#include "ui/cells/numbers/ShipsInWords.h"

#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"

namespace zorna {

std::string ShipsInWords(std::int64_t count) {
    return ILocalizationProvider::Current().LocalizeKey("FleetBriefing.Ships", {ToStringWithCulture(count)});
}

}  // namespace zorna
