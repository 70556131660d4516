#include "messages/records/ExpeditionTexts.h"

namespace zorna {
namespace {

/// Keys that only differ in the number at their end.
struct Series {
    const char* Key;
    int First = 0;
    int Last = 0;
};

std::vector<std::string> KeysOf(std::initializer_list<Series> all) {
    std::vector<std::string> keys{""};
    for (const Series& series : all) {
        for (int i = series.First; i <= series.Last; ++i) {
            keys.push_back(series.Key + (i == 0 ? "" : std::to_string(i)));
        }
    }
    return keys;
}

}  // namespace

const std::vector<std::string>& ExpeditionKeys() {
    static const std::vector<std::string> keys = KeysOf({
        {"LOCA_EXP_NOTHING_N", 1, 12},
        {"LOCA_EXP_PIRATES_T1_N", 1, 2},
        {"LOCA_EXP_PIRATES_T2_N", 1, 3},
        {"LOCA_EXP_PIRATES_T3_N", 1, 3},
        {"LOCA_EXP_PIRATES_T3_N", 5, 5},
        {"LOCA_EXP_ALIENS_T1_N", 1, 3},
        {"LOCA_EXP_ALIENS_T2_N", 1, 3},
        {"LOCA_EXP_ALIENS_T3_N", 1, 3},
        {"LOCA_EXP_NAVIGATION_LONG_N", 1, 6},
        {"LOCA_EXP_NAVIGATION_SHORT_N", 1, 3},
        {"LOCA_EXP_TRADER_N", 1, 2},
        {"LOCA_EXP_SHIPWRECKS_T1_N", 1, 2},
        {"LOCA_EXP_SHIPWRECKS_T2_N", 1, 2},
        {"LOCA_EXP_SHIPWRECKS_T3_N", 1, 4},
        {"LOCA_EXP_RESOURCES_T1_N", 1, 2},
        {"LOCA_EXP_RESOURCES_T2_N", 1, 2},
        {"LOCA_EXP_RESOURCES_T3_N", 1, 2},
        {"LOCA_EXP_DARKMATTER_T1_N", 1, 2},
        {"LOCA_EXP_DARKMATTER_T2_N", 1, 3},
        {"LOCA_EXP_DARKMATTER_T3_N", 1, 5},
        {"LOCA_EXP_FLEETLOST_N", 1, 4},
        {"LOCA_EXP_ALIENS_FLED"},
        {"LOCA_EXP_PIRATES_FLED"},
        {"LOCA_EXP_ITEM_N", 1, 3},
        {"LOCA_LIFEFORM_SCAN_NOTHING", 1, 10},
        {"LOCA_LIFEFORM_SCAN_UNDERDEVELOPED", 1, 10},
        {"LOCA_LIFEFORM_SCAN_FLEETLOST", 1, 10},
        {"LOCA_LIFEFORM_SCAN_FOUNDOWNED", 1, 3},
        {"LOCA_LIFEFORM_SCAN_FOUNDNEW", 1, 3},
        {"LOCA_MESSAGE_LIFEFORM_ARTIFACTS_NORMAL"},
        {"LOCA_MESSAGE_LIFEFORM_ARTIFACTS_BIG"},
        {"LOCA_MESSAGE_LIFEFORM_ARTIFACTS_HUGE"},
        {"LOCA_MESSAGE_LIFEFORM_ARTIFACTS_FULL"},
    });
    return keys;
}

const std::vector<std::string>& ExpeditionEspionageKeys() {
    static const std::vector<std::string> keys = KeysOf({
        {"LOCA_EXP_SPIONAGE_M1_N", 1, 2},
        {"LOCA_EXP_SPIONAGE_M2_N", 1, 3},
        {"LOCA_EXP_SPIONAGE_M3_N", 1, 3},
        {"LOCA_EXP_SPIONAGE_M4_N", 1, 3},
    });
    return keys;
}

}  // namespace zorna
