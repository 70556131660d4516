#include <algorithm>
#include <cmath>
#include <numbers>

#include "practice/content/Content.h"

namespace zorna::practice {
namespace {

constexpr int kSide = 128;
constexpr int kFrames = 20;
constexpr int kMillisecondsEach = 80;

std::string Number(std::uint64_t value, int bytes) {
    std::string text;
    for (int shift = 8 * (bytes - 1); shift >= 0; shift -= 8) {
        text += static_cast<char>(value >> shift);
    }
    return text;
}

/// A part of a Matroska file: its mark, its length and what it holds.
std::string Part(const char* mark, const std::string& content) {
    constexpr std::uint64_t kEightBytes = 1ULL << 56;
    return mark + Number(kEightBytes | content.size(), 8) + content;
}

/// How bright the lantern is there, from 0 to 1: a flame between two bars, and its glow around it.
double LightAt(int x, int y, double flame) {
    constexpr double kMiddle = (kSide - 1) / 2.0;
    const double across = std::abs(x - kMiddle);
    const double down = y - kMiddle;
    const bool isFrame = (across > 22 && across < 26 && std::abs(down) < 34) ||
                         (across < 30 && std::abs(down) > 30 && std::abs(down) < 36);
    const double height = down - 6;
    const double light = std::exp(-(across * across / 90 + height * height / 420) / flame);
    const double glow = 0.45 * flame * std::exp(-(across * across + down * down) / 1600);
    return isFrame ? 0.08 : std::min(1.0, light + glow);
}

/// Brightness first, then the two colours, at half the size.
std::string Frame(int number) {
    const double turn = 2 * std::numbers::pi * number / kFrames;
    const double flame = 1 + 0.18 * std::sin(turn) + 0.1 * std::sin(3 * turn);
    std::string picture;
    for (int y = 0; y < kSide; ++y) {
        for (int x = 0; x < kSide; ++x) {
            picture += static_cast<char>(24 + std::lround(200 * LightAt(x, y, flame)));
        }
    }
    for (const int towards : {-70, 36}) {
        for (int y = 0; y < kSide; y += 2) {
            for (int x = 0; x < kSide; x += 2) {
                picture += static_cast<char>(128 + std::lround(towards * std::sqrt(LightAt(x, y, flame))));
            }
        }
    }
    return picture;
}

}  // namespace

std::string LanternFilm() {
    const std::string look =
        Part("\xB0", Number(kSide, 2)) + Part("\xBA", Number(kSide, 2)) + Part("\x2E\xB5\x24", "I420");
    const std::string track =
        Part("\xD7", Number(1, 1)) + Part("\x73\xC5", Number(1, 1)) + Part("\x83", Number(1, 1)) +
        Part("\x23\xE3\x83", Number(kMillisecondsEach * 1'000'000, 4)) + Part("\x86", "V_UNCOMPRESSED") +
        Part("\xE0", look);
    std::string frames = Part("\xE7", Number(0, 1));
    for (int number = 0; number < kFrames; ++number) {
        frames += Part("\xA3", "\x81" + Number(number * kMillisecondsEach, 2) + "\x80" + Frame(number));
    }
    return Part("\x1A\x45\xDF\xA3", Part("\x42\x82", "matroska")) +
           Part("\x18\x53\x80\x67",
               Part("\x15\x49\xA9\x66", Part("\x2A\xD7\xB1", Number(1'000'000, 4))) +
                   Part("\x16\x54\xAE\x6B", Part("\xAE", track)) + Part("\x1F\x43\xB6\x75", frames));
}

}  // namespace zorna::practice
