#pragma once

#include <QPoint>
#include <string>
#include <vector>

class QQuickWindow;
class QString;

/// What a player can see and press in a window.
namespace zorna::Screen {

/// Every text in sight, from back to front.
std::vector<std::string> TextsInSight(QQuickWindow& window);
bool IsInSight(QQuickWindow& window, const QString& text);
/// The middle of the front-most item that shows this text.
QPoint Find(QQuickWindow& window, const QString& text);
void Click(QQuickWindow& window, const QString& text);

}  // namespace zorna::Screen
