#pragma once

#include <string>
#include <vector>

class QQuickWindow;

namespace zorna {

/// What does not fit on the screen as it stands: controls outside the window or below others, words that break in the
/// middle or lose most of their letters, texts that lie on each other. What can be scrolled into sight fits.
std::vector<std::string> FindWhatDoesNotFit(const QQuickWindow& window);

}  // namespace zorna
