#pragma once

class QAccessibleEvent;

namespace zorna {

/// Whether something has got a name that differs from the last one in its numbers alone, such as a countdown.
bool IsOnlyCounting(QAccessibleEvent& change);

/// Screen readers of phones say the new name of what they stand on. This keeps the next second of each countdown from
/// them, and each unit of metal that is mined.
void TellPhonesOnlyNews();

}  // namespace zorna
