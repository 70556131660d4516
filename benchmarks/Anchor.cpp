/*
 * Times the creation of a fixed QML scene and takes the median as the unit for a table of results,
 * in which each cost is divided by it.
 */
#include "benchmarks/Anchor.h"

#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>
#include <cstdio>
#include <memory>

#include "benchmarks/Measure.h"

namespace {

constexpr const char* kPlainItems = R"(
import QtQuick
Item {
    Repeater {
        model: plainItems
        Rectangle { width: 100; height: 20; radius: 4; Text { text: "Plain " + index } }
    }
}
)";

}  // namespace

Anchor::Anchor(int count) {
    QQmlEngine engine;
    // The Repeater in kPlainItems takes this number as its model, so a count of 100 makes 100
    // rectangles.
    engine.rootContext()->setContextProperty("plainItems", count);
    QQmlComponent component(&engine);
    component.setData(kPlainItems, {});
    // The first ones also read the look, which the median leaves out.
    constexpr int kTimes = 25;
    std::vector<double> milliseconds;
    for (int i = 0; i < kTimes; ++i) {
        const double before = ProcessorMilliseconds();
        const std::unique_ptr<QObject> made(component.create());
        // The scene is still alive here, so its destruction falls outside the measured time.
        milliseconds.push_back(ProcessorMilliseconds() - before);
    }
    m_milliseconds = Median(milliseconds);
}

void Anchor::PrintHead(const char* title) const {
    std::printf("%-44s%12s%10s%10s\n", title, "ms", "ratio", "at most");
    std::printf("%-44s%12.1f%10.1f\n", "as many plain rectangles and labels", m_milliseconds, 1.0);
}

void Anchor::Print(const char* name, const std::vector<double>& milliseconds, double most) const {
    // With 20 ms for the plain items, a median of 50 ms gives a ratio of 2.5. The limit is only
    // printed beside it.
    const double cost = Median(milliseconds);
    std::printf("%-44s%12.1f%10.1f%10.1f\n", name, cost, cost / m_milliseconds, most);
}
