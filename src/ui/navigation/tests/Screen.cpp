#include "ui/navigation/tests/Screen.h"

#include <QtQuick/private/qquickwindow_p.h>
#include <gtest/gtest.h>

#include <QTest>

#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace zorna::Screen {
namespace {

const LocalizedTextField* FindLabel(QQuickWindow& window, const QString& text) {
    const auto labels = ShownBelow<LocalizedTextField>(*window.contentItem());
    const auto found = std::find_if(
        labels.rbegin(), labels.rend(), [&](const LocalizedTextField* label) { return label->text() == text; });
    return found == labels.rend() ? nullptr : *found;
}

}  // namespace

std::vector<std::string> TextsInSight(QQuickWindow& window) {
    std::vector<std::string> texts;
    for (const auto* label : ShownBelow<LocalizedTextField>(*window.contentItem())) {
        texts.push_back(label->text().toStdString());
    }
    return texts;
}

bool IsInSight(QQuickWindow& window, const QString& text) { return FindLabel(window, text) != nullptr; }

QPoint Find(QQuickWindow& window, const QString& text) {
    QQuickWindowPrivate::get(&window)->polishItems();
    const LocalizedTextField* label = FindLabel(window, text);
    if (label == nullptr) {
        ADD_FAILURE() << "nothing in sight says " << text.toStdString();
        return {-1, -1};
    }
    return label->mapToScene(label->boundingRect().center()).toPoint();
}

void Click(QQuickWindow& window, const QString& text) {
    QTest::mouseClick(&window, Qt::LeftButton, {}, Find(window, text));
}

}  // namespace zorna::Screen
