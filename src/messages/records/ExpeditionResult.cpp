#include "messages/records/ExpeditionResult.h"

#include "api/staticdata/IdConverters.h"
#include "core/collections/Texts.h"
#include "core/enums/EnumTable.h"
#include "core/enums/Lifeforms.h"
#include "core/json/Record.h"
#include "messages/records/ExpeditionTexts.h"

namespace zorna {
namespace {

/// Reads one of the keys, which travels by its name in any case or by its number. A key for which the client has no
/// text is empty.
template <const std::vector<std::string>& (*Keys)()>
struct KeyForm {
    static bool Read(JsonNode node, std::string& key) {
        const auto& keys = Keys();
        std::uint64_t number = 0;
        if (node.Kind() == JsonKind::Text) {
            const auto hasText = [text = ToLower(TextOf(node))](const std::string& each) {
                return ToLower(each) == text;
            };
            number = static_cast<std::uint64_t>(std::ranges::find_if(keys, hasText) - keys.begin());
        } else if (!ReadJson(node, number)) {
            TakeJsonProblem();
        }
        key = number < keys.size() ? keys[number] : "";
        return true;
    }
    static void Write(JsonWriter& writer, const std::string& key) { writer.Text(key); }
};

}  // namespace

template <>
const EnumTable& TableOf<ExpeditionResult::Types>() {
    using enum ExpeditionResult::Types;
    static const EnumTable table(Nothing,
        {
            {Nothing, "Nothing", {.wire = "RESULT_NOTHING"}},
            {FleetLost, "FleetLost", {.wire = "RESULT_FLEET_LOST"}},
            {Aliens, "Aliens", {.wire = "RESULT_ALIENS"}},
            {Pirates, "Pirates", {.wire = "RESULT_PIRATES"}},
            {Navigation, "Navigation", {.wire = "RESULT_NAVIGATION"}},
            {Trader, "Trader", {.wire = "RESULT_TRADER"}},
            {Shipwrecks, "Shipwrecks", {.wire = "RESULT_SHIPWRECKS"}},
            {Resources, "Resources", {.wire = "RESULT_RESOURCES"}},
            {DarkMatter, "DarkMatter", {.wire = "RESULT_DARKMATTER"}},
            {Items, "Items", {.wire = "RESULT_ITEMS"}},
            {NoLifeformFound, "NoLifeformFound", {.wire = "NO_LIFEFORM_FOUND"}},
            {LifeformFound, "LifeformFound", {.wire = "LIFEFORM_FOUND"}},
            {UnderdevelopedLifeformFound, "UnderdevelopedLifeformFound", {.wire = "UNDERDEVELOPED_LIFEFORM_FOUND"}},
            {DiscoveryShipLost, "DiscoveryShipLost", {.wire = "DISCOVERY_SHIP_LOST"}},
            {ArtifactsFound, "ArtifactsFound", {.wire = "ARTIFACTS_FOUND"}},
        });
    return table;
}

template <>
const RecordTable& Wire<LifeformExpiditionResult>() {
    using T = LifeformExpiditionResult;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Type},
        {"alreadyOwned", &T::AlreadyOwned, SkipNull()},
        {"gainedExperience", &T::GainedExperience, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<ExpeditionResult::ItemAmount>() {
    using T = ExpeditionResult::ItemAmount;
    static const RecordTable table =
        TableFor<T>({{"id", &T::Item, ItemConverter()}, {"amount", &T::Amount, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<ExpeditionResult>() {
    using T = ExpeditionResult;
    static const RecordTable table = TableFor<T>({
        {"type", &T::Type},
        {"text", &T::ExpeditionLocaKey, KeyForm<ExpeditionKeys>()},
        {"espionageText", &T::EspionageLocaKey, KeyForm<ExpeditionEspionageKeys>()},
        {"resources", &T::Resources},
        {"technologies", &T::Technologies},
        {"items", &T::Items},
        {"lifeform", &T::Lifeform},
        {"artifactsFound", &T::ArtifactsFound, SkipNull()},
    });
    return table;
}

}  // namespace zorna
