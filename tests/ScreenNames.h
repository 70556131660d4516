#pragma once

#include <string>
#include <vector>

class QQuickItem;

namespace zorna {

class LocalizedTextField;

/// What a screen reader tells badly, or not at all, of what stands inside an item: buttons and fields without a name,
/// names with markup or an object in them, two buttons in a row with the same name, and those of the given texts that
/// neither their labels nor the names of what is around them tell. A label that is only for the eye says so, or
/// something around it: `Accessible.ignored: true`.
std::vector<std::string> FindWhatIsNotTold(const QQuickItem& part, const std::vector<LocalizedTextField*>& inSight);

}  // namespace zorna
