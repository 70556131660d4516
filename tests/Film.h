#pragma once

#include <QPoint>
#include <functional>

class QQuickWindow;
class QString;

/// What players see and press in the tests, as sheets of pictures in the folder that ZORNA_FILM names; tools/film sets
/// it. Without one nothing is kept.
namespace zorna::Film {

void Begin();
/// Makes sheets of that name out of the pictures that were taken since the last ones.
void Keep(const QString& name);
/// Takes a picture of what is about to be pressed, and where it stands once everything has settled.
void Take(QQuickWindow& window, const std::function<QPoint()>& pressed);
/// Takes a picture of where a test has led.
void TakeLast(QQuickWindow& window);

}  // namespace zorna::Film
