#include "ui/cells/numbers/RewardFace.h"

#include "api/staticdata/records/Item.h"
#include "core/enums/Officers.h"
#include "core/enums/Resources.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "ui/cells/numbers/UnitFace.h"

namespace zorna {
namespace {

RewardFace InWords(const Static::Technology& technology, const char* key, std::int64_t number) {
    RewardFace face(technology, number);
    // A reward of 0 means that the number is not known.
    face.Amount =
        number != 0 ? QString::fromStdString(ILocalizationProvider::Current().LocalizeKey(key, {number})) : "";
    return face;
}

}  // namespace

RewardFace::RewardFace(ResourceType resource, std::int64_t amount)
    : Sprite(QString::fromStdString(GetSpriteName(resource)))
    , Amount(QString::fromStdString(ToStringWithCulture(amount)))
    , Name(QString::fromStdString(Localize(resource))) {}

RewardFace::RewardFace(const Static::Technology& technology, std::int64_t amount) {
    const UnitFace unit(technology, amount);
    Sprite = unit.Sprite;
    Amount = unit.AmountText();
    Name = unit.Name;
}

RewardFace::RewardFace(const Static::Item& item, std::int64_t amount)
    : Image(QVariant::fromValue(item.ImageData()))
    , Amount(QString::fromStdString(ToStringWithCulture(amount)))
    , Name(QString::fromStdString(item.Name)) {}

RewardFace::RewardFace(StaticOfficerType officer, std::chrono::milliseconds duration)
    : Sprite(QString::fromStdString(GetSpriteName(officer)))
    , Amount(QString::fromStdString(FormatTimeSpan(duration)))
    , Name(QString::fromStdString(Localize(officer))) {}

RewardFace RewardFace::OfLevel(const Static::Technology& technology, std::int64_t level) {
    return InWords(technology, "RequirementListEntry.CurrentLevel", level);
}

RewardFace RewardFace::OfMoreLevels(const Static::Technology& technology, std::int64_t levels) {
    return InWords(technology, "Reward.MoreLevels", levels);
}

}  // namespace zorna

#include "moc_RewardFace.cpp"
