#pragma once

#include <QObject>
#include <QQmlEngine>

#include "core/formatting/CodePoints.h"

namespace zorna {

/// The signs of the icon font, by their code points. Looks show one with `Glyph`; texts take `GlyphText`.
namespace FontAwesomeHelper {
Q_NAMESPACE
QML_ELEMENT

enum Glyph : std::int32_t {
    NonBreakableSpace = 0x00A0,
    X = 0x0058,
    MagnifyingGlass = 0xF002,
    Check = 0xF00C,
    Clock = 0xF017,
    Forward = 0xF04E,
    CircleInfo = 0xF05A,
    Eye = 0xF06E,
    EyeSlash = 0xF070,
    TriangleExclamation = 0xF071,
    HandPointUp = 0xF0A6,
    Wrench = 0xF0AD,
    Move = 0xF0B2,
    CaretDown = 0xF0D7,
    CaretUp = 0xF0D8,
    CaretRight = 0xF0DA,
    Sort = 0xF0DC,
    ArrowRotateLeft = 0xF0E2,
    AnglesRight = 0xF101,
    AnglesDown = 0xF103,
    AngleRight = 0xF105,
    AngleDown = 0xF107,
    Bomb = 0xF1E2,
    Plug = 0xF1E6,
    Hourglass = 0xF254,
    Stopwatch = 0xF2F2,
    Pen = 0xF304,
    CircleDown = 0xF358,
    UserLarge = 0xF406,
    UserGroupSolid = 0xF500,
    Infinity = 0xF534,
    Fill = 0xF575,
    Grid = 0xF58D,
    Bars = 0xF7A4,
    SafetyHelmet = 0xF807,
};
Q_ENUM_NS(Glyph)

inline std::string GlyphText(Glyph glyph) { return CharacterFromCodePoint(glyph); }

}  // namespace FontAwesomeHelper

namespace UnicodeCharacterHelper {
inline constexpr std::string_view BulletPoint = "\u2022";
}

}  // namespace zorna
