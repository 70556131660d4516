#pragma once

#include <QPoint>
#include <string>
#include <vector>

class QQmlEngine;
class QQuickItem;
class QQuickWindow;
class QString;

/// What a player can see and press in a window.
namespace zorna::Screen {

/// Every text in sight, from back to front.
std::vector<std::string> TextsInSight(const QQuickWindow& window);
bool IsInSight(const QQuickWindow& window, const QString& text);
/// The middle of the front-most item that shows this text.
QPoint Find(QQuickWindow& window, const QString& text);
void Click(QQuickWindow& window, const QString& text);
/// Types into the field that has the focus.
void Type(QQuickWindow& window, const QString& text);

/// Fails the test unless all buttons of a dialog are in sight and large enough, and its texts have room.
void ExpectToFit(const QQuickItem& dialog);
/// Stops all motion, so that a picture shows where everything ends up, and makes texts larger by `textScale`.
void StandStill(QQmlEngine& engine, double textScale = 1);
/// Waits until all planets and signs in sight are drawn.
void AwaitPictures(const QQuickWindow& window);
/// Waits until what has just come into the window has its place and is drawn.
void AwaitFrame(QQuickWindow& window);
/// Waits for a frame and keeps a picture of it in the folder that ZORNA_PICTURES names.
void Draw(QQuickWindow& window, const std::string& name);

}  // namespace zorna::Screen
