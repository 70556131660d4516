#pragma once

#include <QAccessible>
#include <functional>

namespace zorna {

/// Whether Qt tells the player's screen reader of the client by the rules of iPhones, which differ from all others.
/// Elsewhere ZORNA_VOICEOVER tries them.
bool IsHeardOnIPhone();

/// Tells the screen reader of a phone what is news of a change. It says the new name of what it stands on, so the next
/// second of each countdown is kept from it, and each unit of metal that is mined.
void TellNews(QAccessibleEvent& change, const std::function<void(QAccessibleEvent&)>& tell);

/// What an iPhone's reader presses has this property while it gets the focus for that.
constexpr const char* kIsPressed = "isPressedByReader";

/// What an iPhone's reader goes to does this, as it gets no focus there.
constexpr const char* kArrive = "arrive";
void TellArrival(QAccessible::Id place);

/// Lets the phone on which the client runs hear no more than that.
void TellPhonesOnlyNews();

}  // namespace zorna
