#include "ui/kit/theme/TextSize.h"

#include <QFont>
#include <QGuiApplication>
#include <algorithm>

namespace zorna {
namespace {

/// Of running text on a phone whose owner has changed nothing. There the app's font follows his setting.
constexpr double kUsualPoints = 17;
/// Screens hold up to this.
constexpr double kLargest = 1.3;

}  // namespace

TextSize::TextSize(QObject* parent)
    : QObject(parent) {
    // Who changes the setting leaves the app for it.
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, &TextSize::Measure);
    Measure();
}

void TextSize::Measure() {
    if (QGuiApplication::platformName() != "ios") {
        return;
    }
    const double scale = std::clamp(QGuiApplication::font().pointSizeF() / kUsualPoints, 1.0, kLargest);
    if (m_scale != scale) {
        m_scale = scale;
        emit Changed();
    }
}

}  // namespace zorna

#include "moc_TextSize.cpp"
