#pragma once

#include <string>
#include <vector>

class QQuickItem;

namespace zorna {

/// What does not fit into the window of what stands inside an item: controls outside it or below others, words that
/// break in the middle, captions and headings that are shortened, names that lose most of their letters, texts that lie
/// on each other, leave their place or are there but cannot be seen. What can be scrolled into sight fits. Keys that
/// have no text count too, and so do rows that can be drawn aside and have nothing there, and what screen readers do
/// not tell, or not to a finger that explores the screen.
std::vector<std::string> FindWhatDoesNotFit(const QQuickItem& part);

}  // namespace zorna
