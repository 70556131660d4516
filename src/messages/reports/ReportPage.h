#pragma once

#include "core/values/RemoteImageData.h"
#include "messages/records/SpaceObjects.h"

namespace zorna {

/// One thing that a plain report tells, maybe with a picture.
struct ReportLine {
    /// Markup.
    std::string Text;
    std::string Sprite = {};
    std::optional<RemoteImageData> Picture = {};
    /// Says why, or names what follows.
    bool IsHeading = false;
    /// How many, below those of the other lines, and how many of them were lost.
    std::string Amount = {};
    std::string Lost = {};
};

/// What the player can do about a report, beside what all messages offer.
enum class ReportAction { Attack, Spy, Write, AnswerBuddy, ShowRewards, ShowAchievements };

/// A report that is told from top to bottom.
struct ReportPage {
    std::string Title;
    std::vector<ReportLine> Lines;
    /// The next step comes last.
    std::vector<ReportAction> Actions = {};
    /// Whom the actions concern.
    std::optional<MessageBodySpaceObject> Target = {};
};

}  // namespace zorna
