#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <sys/resource.h>

#include <QBuffer>
#include <QCryptographicHash>
#include <QEventLoop>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickWindow>
#include <QTimer>
#include <csignal>
#include <fstream>

#include "api/transport/Clients.h"
#include "api/transport/QtTransport.h"
#include "core/container/Container.h"
#include "core/signals/SignalBus.h"
#include "core/storage/DiskCache.h"
#include "core/tests/RecordingReports.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/CancellationTokenFactory.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "practice/PracticeServer.h"
#include "practice/RunLoop.h"
#include "practice/tests/TestFolder.h"
#include "shell/content-update/ContentStore.h"
#include "ui/images/remote/ImageController.h"
#include "ui/images/remote/PackagedImages.h"
#include "ui/images/remote/RemoteImage.h"
#include "ui/images/remote/Texture.h"
#include "ui/kit/components/SceneServices.h"
#include "ui/kit/tests/Eventually.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// Everything that lives from a start of the client to its end.
struct Device {
    explicit Device(const std::filesystem::path& device, const practice::PracticeServer& server)
        : cache(device.string())
        , content(device / "content") {
        transport.TrustAuthority(server.Trust().Authority.string());
        services.BindInstance<IImageController>(images);
    }

    DiskCache cache;
    ContentStore content;
    QtTransport transport{"ZRK_1.2.3"};
    DownloadClient client{transport};
    SignalBus bus;
    ApplicationEvent app;
    CancellationTokenFactory tokens{bus, app};
    PackagedImages packaged{content};
    BackgroundThreads threads{2};
    ImageController images{client, tokens, cache, packaged, threads};
    Container services;
    SceneServices access{services};
    QQmlEngine engine;
    QQuickWindow window;
};

class RemoteImagesTest : public testing::Test {
protected:
    RemoteImagesTest() { Restart(); }

    void Restart() {
        Client.reset();
        Client = std::make_unique<Device>(Folder.Path / "device", Server);
        Client->engine.addImportPath(":/qt/qml");
        Client->window.resize(390, 844);
        Client->window.show();
    }
    RemoteImageData Item(const std::string& name) const {
        return {Server.At().Game + "static/images/itemImages/", name, RemoteImageDataDomain::Images};
    }
    RemoteImage& Place(const RemoteImageData& image) {
        QQmlComponent component(&Client->engine);
        component.setData("import Zorna.Images\nRemoteImage { width: 40; height: 40 }", {});
        auto* const place = qobject_cast<RemoteImage*>(component.create());
        EXPECT_NE(place, nullptr) << component.errorString().toStdString();
        place->setParent(Client->window.contentItem());
        place->setParentItem(Client->window.contentItem());
        place->SetImage(image);
        return *place;
    }
    /// Waits until the picture is no longer on its way, and gives what has become of it.
    static RemoteImage::Status Await(RemoteImage& place) {
        QEventLoop loop;
        QTimer::singleShot(kPatience, &loop, &QEventLoop::quit);
        QObject::connect(&place, &RemoteImage::StatusChanged, &loop, &QEventLoop::quit);
        if (place.GetStatus() == RemoteImage::Waiting) {
            loop.exec();
        }
        return place.GetStatus();
    }
    std::filesystem::path FileOf(const char* name) const { return Folder.Path / "device/Images" / name; }

    practice::TestFolder Folder;
    practice::PracticeServer Server{Folder.Path};
    ManualClock Time;
    /// Frames that are still asked for end with the test.
    QObject Present;
    FrameLoop Frames{[this] { QTimer::singleShot(0, &Present, [this] { Frames.RunFrame(); }); }};
    std::unique_ptr<Device> Client;
};

TEST_F(RemoteImagesTest, APictureInTenPlacesIsFetchedOnceAndNotAgainAfterARestart) {
    std::vector<RemoteImage*> places;
    for (int i = 0; i < 10; ++i) {
        places.push_back(&Place(Item("booster.png")));
    }
    for (RemoteImage* place : places) {
        EXPECT_EQ(Await(*place), RemoteImage::Shown);
    }
    EXPECT_EQ(Place(Item("booster.png")).GetStatus(), RemoteImage::Shown) << "it is at hand";
    Restart();
    EXPECT_EQ(Await(Place(Item("booster.png"))), RemoteImage::Shown);
    EXPECT_EQ(Server.Requests().size(), 1);
}

/// However a picture fails, its place shows that, and asks again.
TEST_F(RemoteImagesTest, APictureThatDoesNotComeIsAskedForAgain) {
    const practice::Disturbance failures[] = {
        {.Body = "<html>no picture</html>"},
        {.Cut = true},
        {.Status = 404, .ErrorTypes = {"RESOURCE_NOT_FOUND"}},
    };
    const RecordingReports reports;
    int number = 0;
    for (practice::Disturbance failure : failures) {
        failure.Times = 5;
        const int disturbance = Server.Disturb(failure);
        const std::string name = std::to_string(++number);
        RemoteImage& place = Place(Item(name));
        EXPECT_EQ(Await(place), RemoteImage::Missing);
        EXPECT_FALSE(std::filesystem::exists(FileOf(name.c_str())));
        Server.Release(disturbance);
        Time.Advance(10s);
        EXPECT_EQ(Await(place), RemoteImage::Shown) << number;
    }
    EXPECT_EQ(Place({}).GetStatus(), RemoteImage::Empty) << "there is nothing to ask for";
    EXPECT_TRUE(reports.reports.empty()) << "others' servers are no fault of the client";
}

TEST_F(RemoteImagesTest, ADamagedFileIsFetchedAgain) {
    std::filesystem::create_directories(FileOf("booster.png").parent_path());
    std::ofstream(FileOf("booster.png")) << "half a pic";
    EXPECT_EQ(Await(Place(Item("booster.png"))), RemoteImage::Shown);
    Client->cache.Flush();
    EXPECT_GT(std::filesystem::file_size(FileOf("booster.png")), 1000);
}

TEST_F(RemoteImagesTest, AFullDiskHidesNoPicture) {
    const auto former = std::signal(SIGXFSZ, SIG_IGN);
    rlimit limit{};
    getrlimit(RLIMIT_FSIZE, &limit);
    const rlimit full{100, limit.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
    EXPECT_EQ(Await(Place(Item("booster.png"))), RemoteImage::Shown);
    Client->cache.Flush();
    setrlimit(RLIMIT_FSIZE, &limit);
    std::signal(SIGXFSZ, former);
    EXPECT_TRUE(std::filesystem::is_empty(FileOf("booster.png").parent_path()));

    Restart();
    EXPECT_EQ(Await(Place(Item("booster.png"))), RemoteImage::Shown);
    Client->cache.Flush();
    EXPECT_TRUE(std::filesystem::exists(FileOf("booster.png")));
}

/// Anybody may be the leader of an alliance, and choose such a picture.
TEST_F(RemoteImagesTest, AHugeLogoTakesNoMoreThanItsPlace) {
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QIODevice::WriteOnly);
    QImage(3000, 1500, QImage::Format_RGB32).save(&buffer, "PNG");
    Server.Disturb({.Body = bytes.toStdString()});
    const RemoteImageData logo(
        Server.At().Game + "static/images/itemImages/", "logo", RemoteImageDataDomain::AllianceIcon);
    EXPECT_EQ(Await(Place(logo)), RemoteImage::Shown);
    const SharedTexture picture = Client->images.FindInMemory(logo);
    EXPECT_EQ(picture->Size(), QSize(384, 192));
    const auto round = picture->Rounded({44, 44}, 12, 3);
    EXPECT_EQ(round, picture->Rounded({44, 44}, 12, 3)) << "the rows share it";
    EXPECT_NE(round, picture->Rounded({44, 44}, 22, 3));
}

TEST_F(RemoteImagesTest, WhatTheDeviceHasIsNotReadBeforeItIsSeen) {
    Subscription bringing = Client->images.BringToDevice({Item("class-10"), Item("class-20")});
    ASSERT_TRUE(practice::RunLoopDuring([&] { return Server.WaitForRequests(2); }));
    EXPECT_EQ(Await(Place(Item("class-10"))), RemoteImage::Shown);
    EXPECT_EQ(Await(Place(Item("class-20"))), RemoteImage::Shown);
    Restart();
    bringing = Client->images.BringToDevice({Item("class-10"), Item("class-20"), Item("class-50")});
    EXPECT_TRUE(Eventually([&] { return Client->images.FindInMemory(Item("class-50")) != nullptr; }));
    EXPECT_EQ(Client->images.FindInMemory(Item("class-10")), nullptr);
    EXPECT_EQ(Server.Requests().size(), 3);
}

TEST_F(RemoteImagesTest, NamesFromServersStayInTheCache) {
    auto& images = Client->images;
    const std::string address = Server.At().Game + "static/images/itemImages/logo";
    for (const char* name : {"", "../../preferences", "a\nb"}) {
        bool hasCome = false;
        QEventLoop loop;
        const auto fetching =
            images.FetchRemoteTexture(address, RemoteImageDataDomain::AllianceIcon, name)
                .Subscribe([&](const TextureResult& result) { hasCome = result.IsSuccess(); }, [&] { loop.quit(); });
        loop.exec();
        EXPECT_TRUE(hasCome);
    }
    Client->cache.Flush();
    const auto files = Client->cache.GetCacheDomainFiles("AllianceIcon");
    ASSERT_EQ(files.size(), 1);
    EXPECT_EQ(std::filesystem::path(files[0]).filename().string().size(), 32);
}

TEST_F(RemoteImagesTest, APauseOnlyDelaysAPicture) {
    const int held = Server.Disturb({.Hold = true});
    RemoteImage& before = Place(Item("booster.png"));
    ASSERT_TRUE(practice::RunLoopDuring([&] { return Server.WaitForRequests(1); }));
    Client->app.SetFocus(false);
    EXPECT_EQ(before.GetStatus(), RemoteImage::Waiting);
    Server.Release(held);
    RemoteImage& after = Place(Item("booster.png"));
    EXPECT_EQ(Await(after), RemoteImage::Shown);
    Client->app.SetFocus(true);
    EXPECT_EQ(Await(before), RemoteImage::Shown);
    EXPECT_EQ(Server.Requests().size(), 2);
}

TEST_F(RemoteImagesTest, WhatNobodyWaitsForIsNotFetched) {
    const int held = Server.Disturb({.Times = 100, .Hold = true});
    for (int i = 0; i < 100; ++i) {
        Place(Item("passed-" + std::to_string(i))).ResetImage();
    }
    RemoteImage& seen = Place(Item("seen"));
    ASSERT_TRUE(practice::RunLoopDuring([&] { return Server.WaitForRequests(1); }));
    Server.Release(held);
    EXPECT_EQ(Await(seen), RemoteImage::Shown);
    EXPECT_EQ(Server.Requests().size(), 1);
}

TEST_F(RemoteImagesTest, TheLatestPictureWins) {
    const auto colorOf = [&] { return Client->window.grabWindow().pixelColor(20, 20); };
    RemoteImage& place = Place(Item("class-10"));
    EXPECT_EQ(Await(place), RemoteImage::Shown);
    const QColor first = colorOf();
    const int held = Server.Disturb({.Hold = true});
    place.SetImage(Item("class-20"));
    ASSERT_TRUE(practice::RunLoopDuring([&] { return Server.WaitForRequests(2); }));
    place.SetImage(Item("class-50"));
    EXPECT_EQ(colorOf(), first) << "until the next one is there";
    Server.Release(held);
    EXPECT_TRUE(Eventually([&] { return colorOf() != first; }));
    const QColor third = colorOf();
    place.SetColor(Qt::red);
    EXPECT_EQ(colorOf(), QColor(third.red(), 0, 0));
}

TEST_F(RemoteImagesTest, ARowThatIsUsedAgainShowsNoOtherFace) {
    const auto colorAt = [&](int place) { return Client->window.grabWindow().pixelColor(place, place); };
    const QColor nothing = colorAt(20);
    RemoteImage& face = Place({});
    face.setProperty("fills", true);
    face.setProperty("radius", 20);
    face.setProperty("image", QVariant::fromValue(Item("class-10")));
    EXPECT_TRUE(Eventually([&] { return colorAt(20) != nothing; }));
    EXPECT_EQ(colorAt(1), nothing) << "it is round";
    const QColor first = colorAt(20);
    Place(Item("class-20")).setX(100);
    ASSERT_TRUE(Eventually([&] { return Client->images.FindInMemory(Item("class-20")) != nullptr; }));
    face.setProperty("image", QVariant::fromValue(Item("class-20")));
    EXPECT_EQ(colorAt(20), nothing);
    EXPECT_TRUE(Eventually([&] { return colorAt(20) != nothing; }));
    EXPECT_NE(colorAt(20), first);
}

TEST_F(RemoteImagesTest, PlanetsThatTheContentLacksAreDrawn) {
    const RemoteImageData planet("bundle://", "Planets/ice-7.png", RemoteImageDataDomain::Planets);
    EXPECT_EQ(Await(Place(planet)), RemoteImage::Shown);
    EXPECT_EQ(Await(Place({"bundle://", "none.png"})), RemoteImage::Missing);
    EXPECT_EQ(Await(Place({"http://127.0.0.1/", "unsafe.png"})), RemoteImage::Missing);
    RemoteImageData film = Item("film.webm");
    film.Format = RemoteImageData::FormatType::VideoClip;
    EXPECT_EQ(Await(Place(film)), RemoteImage::Missing);
    EXPECT_EQ(Server.Requests().size(), 0);
}

TEST_F(RemoteImagesTest, AFilmComesFromTheContent) {
    const std::string bytes = "a film";
    const ContentFile file{"PlayerProfile/Animated/storm.webm", std::ssize(bytes),
        QCryptographicHash::hash(bytes, QCryptographicHash::Sha256).toHex().toStdString()};
    const Task<> putting = Client->content.Put(file, bytes, {});
    EXPECT_TRUE(Eventually([&] { return putting.IsFinished(); }));
    const Task<> installing = Client->content.Install({{file}}, [] { return true; }, {});
    EXPECT_TRUE(Eventually([&] { return installing.IsFinished(); }));

    RemoteImageData image("bundle://", "PlayerProfile/Animated/storm", RemoteImageDataDomain::Planets);
    image.Format = RemoteImageData::FormatType::VideoClip;
    std::optional<RemoteImageResult> result;
    Client->images.FetchRemote(image).Subscribe([&](const RemoteImageResult& come) { result = come; }).UntilItEnds();
    EXPECT_TRUE(Eventually([&] { return result.has_value(); }));
    const auto* film = std::get_if<VideoClip>(&*result);
    ASSERT_NE(film, nullptr);
    EXPECT_EQ(std::filesystem::file_size(film->Path), bytes.size());
}

TEST(TextureMemoryTest, PicturesThatNobodyShowsMakeRoom) {
    const auto picture = [] { return std::make_shared<const Texture>(QImage(10, 10, QImage::Format_RGBA8888)); };
    TextureMemory memory(2000);
    const SharedTexture shown = picture();
    memory.Add({"shown"}, shown);
    for (const char* name : {"1", "2", "3", "4"}) {
        memory.Add({name}, picture());
    }
    EXPECT_TRUE(memory.Find({"1"}));
    memory.Add({"5"}, picture());
    EXPECT_EQ(memory.Find({"shown"}), shown);
    EXPECT_FALSE(memory.Find({"2"}));
    EXPECT_TRUE(memory.Find({"1"}));
    EXPECT_TRUE(memory.Find({"5"}));
}

}  // namespace
}  // namespace zorna
