#pragma once

#include <QPoint>
#include <functional>

class QQuickWindow;
class QString;

/// What players see and press in the tests, as sheets of pictures in the folder that ZORNA_FILM names; tools/film sets
/// it. Without one nothing is kept.
namespace zorna::Film {

void Begin();
/// What has been taken since the last sheets becomes sheets of that name.
void Keep(const QString& name);
/// What is about to be pressed, and where it stands once everything has settled.
void Take(QQuickWindow& window, const std::function<QPoint()>& pressed);
/// Where a test has led.
void TakeLast(QQuickWindow& window);

}  // namespace zorna::Film
