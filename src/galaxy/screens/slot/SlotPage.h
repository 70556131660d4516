#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "core/streams/Observable.h"
#include "ui/cells/places/WorldFace.h"

namespace zorna {

enum class MissionTypes : std::uint8_t;

/// What one can turn to at a position.
enum class SlotPart { Planet, Moon, Debris, Player, Free, Space };

/// Something that can be done there. The sheet waits until its stream ends.
struct SlotCommand {
    /// A sprite, or a letter of the icon font.
    std::string Sign;
    std::string Text;
    std::function<Observable<Unit>()> Run;
    /// The command only answers why it cannot be done.
    bool IsOff = false;
    /// The missions that can begin with this command.
    std::vector<MissionTypes> Missions = {};
    /// The command only shows something, and the player goes on here afterwards.
    bool IsLook = false;

    /// The introduction asks for a flight that begins with this command.
    bool IsAsked() const;
};

/// How much there is of something.
struct SlotAmount {
    std::string Sign;
    std::string Text;
    /// What the sign stands for.
    std::string Name;
    /// Says that, where it is not plain.
    std::function<void()> Explain = {};
};

/// All that the sheet says of one part of a position, in the player's language and without markup.
struct SlotPage {
    /// The picture of what lies there, or a sign in its place.
    std::optional<WorldFace> World;
    std::string Sign;
    std::string Title;
    std::string Detail;
    std::string Notice;
    /// The colour of the notice, by its name in the theme.
    std::string NoticeTone = "warning";
    std::vector<SlotAmount> Amounts;
    std::vector<SlotCommand> Commands;
    std::optional<SlotCommand> Next;
    /// Above the next step the player chooses a preset, or hires the officer who sends them.
    bool HasPresets = false;

    /// The introduction asks for one of the page's commands.
    bool IsAsked() const;
};

}  // namespace zorna
