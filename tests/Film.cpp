#include "tests/Film.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QPainter>
#include <QQuickWindow>
#include <QTest>
#include <algorithm>

namespace zorna::Film {
namespace {

constexpr int kColumns = 5;
constexpr int kFramesOnSheet = 10;
constexpr int kWidth = 320;
constexpr int kGap = 8;
/// By then everything that comes into sight has moved to its place.
constexpr int kSettled = 350;

QString Folder() { return qEnvironmentVariable("ZORNA_FILM"); }

std::vector<QImage>& Frames() {
    static std::vector<QImage> frames;
    return frames;
}

QImage Sheet(const std::vector<QImage>& frames) {
    int height = 0;
    for (const QImage& frame : frames) {
        height = std::max(height, frame.height());
    }
    const int rows = (static_cast<int>(frames.size()) + kColumns - 1) / kColumns;
    QImage sheet(kColumns * (kWidth + kGap), rows * (height + kGap), QImage::Format_RGB32);
    sheet.fill(Qt::white);
    QPainter painter(&sheet);
    for (int i = 0; i < static_cast<int>(frames.size()); ++i) {
        painter.drawImage((i % kColumns) * (kWidth + kGap), (i / kColumns) * (height + kGap), frames[i]);
    }
    return sheet;
}

/// Names the sheets after the test, in the order of its presses.
struct Listener final : testing::EmptyTestEventListener {
    void OnTestEnd(const testing::TestInfo& test) override {
        Keep(QString("%1.%2").arg(test.test_suite_name(), test.name()));
    }
};

}  // namespace

void Begin() {
    if (!Folder().isEmpty()) {
        testing::UnitTest::GetInstance()->listeners().Append(new Listener);
    }
}

void Keep(const QString& name) {
    std::vector<QImage> left;
    left.swap(Frames());
    for (int number = 1; !left.empty(); ++number) {
        const auto end = left.begin() + std::min<std::ptrdiff_t>(kFramesOnSheet, std::ssize(left));
        Sheet({left.begin(), end}).save(QDir(Folder()).filePath(QString("%1-%2.png").arg(name).arg(number)));
        left.erase(left.begin(), end);
    }
}

void Take(QQuickWindow& window, const std::function<QPoint()>& pressed) {
    if (Folder().isEmpty()) {
        return;
    }
    QTest::qWait(kSettled);
    QImage frame = window.grabWindow();
    QPainter painter(&frame);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(QPen(Qt::magenta, 3));
    painter.drawEllipse(pressed(), 18, 18);
    painter.end();
    Frames().push_back(frame.scaledToWidth(kWidth, Qt::SmoothTransformation));
}

void TakeLast(QQuickWindow& window) {
    Take(window, [] { return QPoint(-100, -100); });
}

}  // namespace zorna::Film
