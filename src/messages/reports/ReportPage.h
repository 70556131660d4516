#pragma once

#include "core/values/RemoteImageData.h"
#include "messages/records/SpaceObjects.h"

namespace zorna {

/// One thing that a plain report tells, maybe with a picture.
struct ReportLine {
    /// The line as markup.
    std::string Text;
    std::string Sprite = {};
    std::optional<RemoteImageData> Picture = {};
    /// The line is a heading, which says why or names what follows.
    bool IsHeading = false;
    /// A number that stands below those of the other lines, and how many of that were lost.
    std::string Amount = {};
    std::string Lost = {};
};

/// What the player can do about a report, beside what all messages offer.
enum class ReportAction { Attack, Spy, Write, AnswerBuddy, ShowRewards, ShowAchievements };

/// A report that is told from top to bottom.
struct ReportPage {
    std::string Title;
    std::vector<ReportLine> Lines;
    /// What the player can do; the next step comes last.
    std::vector<ReportAction> Actions = {};
    /// The place and the player whom the actions concern.
    std::optional<MessageBodySpaceObject> Target = {};
};

}  // namespace zorna
