#include "core/values/GameColor.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "core/values/ParseNumber.h"

namespace zorna::GameColor {

std::string ToColorCode(const Color& color) {
    const auto toByte = [](float channel) { return std::clamp(std::lrint(channel * 255), 0L, 255L); };
    return fmt::format("{:02X}{:02X}{:02X}", toByte(color.Red), toByte(color.Green), toByte(color.Blue));
}

std::string ToHexString(const Color& color) { return "#" + ToColorCode(color); }

Color FromHexString(std::string_view text) {
    if (text.starts_with('#')) {
        text.remove_prefix(1);
    }
    const std::size_t width = text.size() <= 4 ? 1 : 2;
    const std::size_t count = text.size() / width;
    if (text.size() % width != 0 || count < 3 || count > 4) {
        return WHITE;
    }
    std::array<float, 4> channels{1, 1, 1, 1};
    for (std::size_t i = 0; i < count; ++i) {
        const auto value = ParseNumber<unsigned>(text.substr(i * width, width), 16);
        if (!value) {
            return WHITE;
        }
        channels[i] = static_cast<float>(*value) / (width == 1 ? 15 : 255);
    }
    return {channels[0], channels[1], channels[2], channels[3]};
}

std::string InThemeColor(std::string_view name, std::string_view text) {
    return fmt::format("<color={}>{}</color>", name, text);
}

std::string ToColorTagStringWithValue(std::string_view colorCode, std::string_view value) {
    return fmt::format("<color=#{}>{}</color>", colorCode, value);
}

}  // namespace zorna::GameColor
