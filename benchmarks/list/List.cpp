// Scrolls through lists whose rows all have a picture of their own, and prints what that costs the client: its own work
// for a frame, which leaves out the drawing, and the memory that it holds in the end. The last list has the plainest
// rows that there are: what the client's cost beside them is the same on every machine.
#include <QAbstractListModel>
#include <QGuiApplication>
#include <QPainter>
#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>
#include <QQuickWindow>
#include <QTemporaryDir>
#include <algorithm>
#include <cstdio>
#include <numeric>

#include "QmlModules.h"
#include "api/transport/Clients.h"
#include "api/transport/QtTransport.h"
#include "benchmarks/Measure.h"
#include "core/container/Container.h"
#include "core/signals/SignalBus.h"
#include "core/storage/DiskCache.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/CancellationTokenFactory.h"
#include "shell/content-update/ContentStore.h"
#include "shell/platform/QtClock.h"
#include "shell/platform/QtFrameLoop.h"
#include "ui/images/Images.h"
#include "ui/images/fonts/Fonts.h"
#include "ui/images/remote/ImageController.h"
#include "ui/images/remote/PackagedImages.h"
#include "ui/kit/components/SceneServices.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {
namespace {

constexpr int kPictures = 1000;
constexpr double kRowsPerSecond = 125;
constexpr int kPictureSide = 192;
constexpr double kMostPlainRows = 6;

constexpr const char* kList = R"(
import QtQuick
import Zorna.Cells
import Zorna.Kit
import Zorna.Lists

LoadedList {
    anchors.fill: parent
    model: people
    delegate: Item {
        id: row
        required property int index
        required property var picture
        width: ListView.view.width
        height: person.height

        PersonRow {
            id: person
            x: Theme.large
            width: parent.width - 2 * x
            person {
                name: "Commander " + row.index
                tag: "PYRE"
                flag: "DE"
                rank: "rank_bandit1"
                position: "#" + row.index
                tone: "hostileText"
                status: "Strong, Inactive"
            }
            face: Portrait { picture.image: row.picture }
            IconButton { glyph: Glyphs.chat; nameKey: "Newsfeed.Communication" }
        }
    }
}
)";

constexpr const char* kPlainList = R"(
import QtQuick
import Zorna.Lists

LoadedList {
    anchors.fill: parent
    model: people
    delegate: Item {
        required property int index
        width: ListView.view.width
        height: 60
        Image {
            width: 40
            height: 40
            asynchronous: true
            source: folder + index % 1000 + ".png"
        }
        Text { x: 50; text: "Commander " + parent.index }
    }
}
)";

std::string NameOf(int picture) { return std::to_string(picture) + ".png"; }

class Rows : public QAbstractListModel {
public:
    explicit Rows(int count)
        : m_count(count) {}
    int rowCount(const QModelIndex&) const override { return m_count; }
    QVariant data(const QModelIndex& index, int) const override {
        return QVariant::fromValue(
            RemoteImageData("https://127.0.0.1:9/", NameOf(index.row() % kPictures), RemoteImageDataDomain::Images));
    }
    QHash<int, QByteArray> roleNames() const override { return {{Qt::UserRole, "picture"}}; }

private:
    int m_count;
};

/// Puts a picture for each row where the client keeps those that it has fetched.
void MakePictures(const QString& folder) {
    QDir().mkpath(folder + "/Images");
    for (int i = 0; i < kPictures; ++i) {
        QImage picture(kPictureSide, kPictureSide, QImage::Format_ARGB32_Premultiplied);
        QPainter painter(&picture);
        QConicalGradient light(picture.rect().center(), i);
        light.setColorAt(0, QColor::fromHsv(i * 7 % 360, 200, 240));
        light.setColorAt(1, QColor::fromHsv(i * 13 % 360, 160, 80));
        painter.fillRect(picture.rect(), light);
        painter.end();
        picture.save(folder + "/Images/" + QString::fromStdString(NameOf(i)));
    }
}

double Megabytes() {
    QFile status("/proc/self/status");
    const QByteArray text = status.open(QFile::ReadOnly) ? status.readAll() : QByteArray();
    return text.mid(text.indexOf("VmRSS:") + 6).simplified().split(' ').first().toDouble() / 1024;
}

/// The main thread's work from one frame to the next.
class Frames {
public:
    explicit Frames(QQuickWindow& window) {
        m_watch = QObject::connect(&window, &QQuickWindow::afterAnimating, &window, [this] {
            const double now = ProcessorMilliseconds();
            m_times.push_back(now - std::exchange(m_last, now));
        });
    }
    Frames(const Frames&) = delete;
    Frames& operator=(const Frames&) = delete;
    ~Frames() { QObject::disconnect(m_watch); }

    std::size_t Count() const { return m_times.size(); }
    double Sum() const { return std::accumulate(m_times.begin(), m_times.end(), 0.0); }
    double Percentile(double part) {
        std::ranges::sort(m_times);
        return m_times.empty() ? 0 : m_times[static_cast<std::size_t>(part * static_cast<double>(m_times.size() - 1))];
    }

private:
    QMetaObject::Connection m_watch;
    std::vector<double> m_times;
    double m_last = ProcessorMilliseconds();
};

/// What a row costs, in milliseconds: a slow machine has fewer frames with more rows each.
double Scroll(QQmlEngine& engine, QQuickWindow& window, int rows, const char* look = kList) {
    Rows model(rows);
    engine.rootContext()->setContextProperty("people", &model);
    QQmlComponent component(&engine);
    component.setData(look, {});
    const std::unique_ptr<QObject> made(component.create());
    auto* const list = qobject_cast<BoundedScrollRect*>(made.get());
    if (list == nullptr) {
        qFatal("%s", qPrintable(component.errorString()));
    }
    list->setParentItem(window.contentItem());
    list->setSize(window.size());
    QCoreApplication::processEvents();

    Frames frames(window);
    QEventLoop loop;
    const auto arrival =
        list->GlideTo({0, 0}, rows / kRowsPerSecond, Easing::Linear).Subscribe([](Unit) {}, [&] { loop.quit(); });
    loop.exec();
    const double row = frames.Sum() / rows;
    std::printf("%12d %10zu %10.2f %10.2f %10.2f %10.2f %10.0f\n", rows, frames.Count(), frames.Percentile(0.5),
        frames.Percentile(0.99), frames.Percentile(1), row, Megabytes());
    std::fflush(stdout);
    return row;
}

int Main() {
    const QTemporaryDir device;
    const QtClock clock;
    const QtFrameLoop frameLoop;
    Container services;
    DiskCache cache(device.path().toStdString());
    const ContentStore content(device.filePath("content").toStdString());
    QtTransport transport("ZRK");
    DownloadClient client(transport);
    SignalBus bus;
    const ApplicationEvent app;
    CancellationTokenFactory tokens(bus, app);
    PackagedImages packaged(content);
    BackgroundThreads threads(2);
    ImageController images(client, tokens, cache, packaged, threads);
    services.BindInstance(bus);
    services.BindInstance<IImageController>(images);
    const SceneServices access(services);

    LoadFonts();
    QQmlEngine engine;
    AddImages(engine);
    engine.addImportPath(":/qt/qml");
    MakePictures(device.path());
    engine.rootContext()->setContextProperty("folder", QUrl::fromLocalFile(device.path() + "/Images/").toString());
    QQuickWindow window;
    window.resize(390, 844);
    window.setColor(QColor("#060A12"));
    window.show();

    std::printf("%12s %10s %32s %10s %10s\n%12s %10s %10s %10s %10s %10s %10s\n", "", "", "own work for a frame, ms",
        "a row", "memory", "rows", "frames", "median", "99 %", "most", "ms", "MB");
    Scroll(engine, window, kPictures);
    const double row = Scroll(engine, window, 2 * kPictures);
    const double plain = Scroll(engine, window, kPictures, kPlainList);
    std::printf("%-44s%10.1f%10s%10.1f\n", "a player's row, in plain ones", row / plain, "at most", kMostPlainRows);
    return 0;
}

}  // namespace
}  // namespace zorna

int main(int argc, char** argv) {
    // Drawing has a thread of its own, as on a phone.
    qputenv("QSG_RENDER_LOOP", "threaded");
    const QGuiApplication qt(argc, argv);
    return zorna::Main();
}
