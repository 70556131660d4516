#include "ui/navigation/tests/Screen.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <QtQuick/private/qquickwindow_p.h>
#include <gtest/gtest.h>

#include <QDir>
#include <QQmlComponent>
#include <QRegularExpression>
#include <QTest>
#include <algorithm>

#include "ui/images/DrawnImage.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/tests/Eventually.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace zorna::Screen {
namespace {

const LocalizedTextField* FindLabel(const QQuickWindow& window, const QString& text) {
    const auto labels = ShownBelow<LocalizedTextField>(*window.contentItem());
    const auto found = std::find_if(
        labels.rbegin(), labels.rend(), [&](const LocalizedTextField* label) { return label->text() == text; });
    return found == labels.rend() ? nullptr : *found;
}

}  // namespace

std::vector<std::string> TextsInSight(const QQuickWindow& window) {
    std::vector<std::string> texts;
    for (const auto* label : ShownBelow<LocalizedTextField>(*window.contentItem())) {
        texts.push_back(label->text().toStdString());
    }
    return texts;
}

bool IsInSight(const QQuickWindow& window, const QString& text) { return FindLabel(window, text) != nullptr; }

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

void Type(QQuickWindow& window, const QString& text) {
    for (const QChar letter : text) {
        QTest::sendKeyEvent(QTest::Click, &window, Qt::Key_unknown, letter, Qt::NoModifier);
    }
}

namespace {

/// The name that a screen reader says for a button.
QString NameOf(Pressable& button) {
    return qmlAttachedPropertiesObject<QQuickAccessibleAttached>(&button)->property("name").toString();
}

/// Whether a screen reader has words to say for a button, and not the key of a text.
bool HasName(Pressable& button) {
    static const QRegularExpression key("^[A-Za-z]\\w*(\\.\\w+)+$");
    const QObject* spoken = qmlAttachedPropertiesObject<QQuickAccessibleAttached>(&button);
    const QString name = NameOf(button);
    return spoken->property("ignored").toBool() || (!name.isEmpty() && !key.match(name).hasMatch());
}

/// Whether an item stands in a list, and so can be scrolled into sight.
bool IsInList(const QQuickItem& item) {
    const QQuickItem* parent = item.parentItem();
    return parent != nullptr && (parent->clip() || IsInList(*parent));
}

}  // namespace

void ExpectToFit(const QQuickItem& dialog) {
    // Lays out the last change, which a busy machine may not have drawn yet.
    QQuickWindowPrivate::get(dialog.window())->polishItems();
    const QRectF screen(QPointF(), QSizeF(dialog.window()->size()));
    for (auto* button : ShownBelow<Pressable>(dialog)) {
        EXPECT_TRUE(HasName(*button)) << button->metaObject()->className();
        SCOPED_TRACE(NameOf(*button).toStdString());
        const QRectF place = button->mapRectToScene(button->boundingRect());
        EXPECT_TRUE(IsInList(*button) || screen.contains(place))
            << place.x() << " " << place.y() << " " << place.width() << " " << place.height();
        EXPECT_GE(button->height(), 44);
    }
    for (const auto* label : ShownBelow<LocalizedTextField>(dialog)) {
        EXPECT_TRUE(label->text().isEmpty() || label->contentWidth() <= label->width() + 1)
            << label->text().toStdString();
    }
}

void StandStill(QQmlEngine& engine, double textScale) {
    QQmlComponent access(&engine);
    access.setData("import QtQml\nimport Zorna.Kit\nQtObject { property QtObject theme: Theme }", {});
    const std::unique_ptr<QObject> made(access.create());
    auto* theme = made->property("theme").value<QObject*>();
    theme->setProperty("textScale", textScale);
    theme->setProperty("lessMotion", true);
}

void AwaitPictures(const QQuickWindow& window) {
    EXPECT_TRUE(Eventually(
        [&] { return std::ranges::none_of(ShownBelow<DrawnImage>(*window.contentItem()), &DrawnImage::IsDrawing); }));
}

void AwaitFrame(QQuickWindow& window) {
    // A thread of its own may draw the frame, and set this flag when the test no longer waits for it.
    const auto isDrawn = std::make_shared<bool>(!window.isExposed());
    const auto frames = QObject::connect(&window, &QQuickWindow::frameSwapped, &window, [isDrawn] { *isDrawn = true; });
    window.update();
    // Drawing the frame may begin further changes, which get some time here.
    QTest::qWait(50);
    EXPECT_TRUE(Eventually([&] { return *isDrawn; }));
    QObject::disconnect(frames);
}

void Draw(QQuickWindow& window, const std::string& name) {
    AwaitFrame(window);
    if (const QString folder = qEnvironmentVariable("ZORNA_PICTURES"); !folder.isEmpty()) {
        AwaitPictures(window);
        window.grabWindow().save(QDir(folder).filePath(QString::fromStdString(name) + ".png"));
    }
}

}  // namespace zorna::Screen
