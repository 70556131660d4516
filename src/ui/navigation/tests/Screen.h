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
/// Into the field that has the focus.
void Type(QQuickWindow& window, const QString& text);

/// Fails the test unless all buttons of a dialog are in sight and large enough, and its texts have room.
void ExpectToFit(const QQuickItem& dialog);
/// Looks no longer move, so that a picture shows where everything ends up; texts are larger by that much.
void StandStill(QQmlEngine& engine, double textScale = 1);
/// Until all planets and signs in sight are drawn.
void AwaitPictures(const QQuickWindow& window);
/// Until what has just come has its place and is drawn.
void AwaitFrame(QQuickWindow& window);
/// The same, and keeps a picture in the folder that ZORNA_PICTURES names.
void Draw(QQuickWindow& window, const std::string& name);

}  // namespace zorna::Screen
