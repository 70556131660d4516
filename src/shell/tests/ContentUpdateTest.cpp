#include <fmt/format.h>

#include <ctime>
#include <fstream>

#include "api/tests/GameServerTest.h"
#include "core/logging/Logger.h"
#include "core/storage/ReadFile.h"
#include "core/tests/RecordingReports.h"
#include "practice/World.h"
#include "shell/content-update/AddressableManager.h"
#include "shell/content-update/RemoteContent.h"

namespace zorna {
namespace {

using practice::Disturbance;

/// A device and the content server that it follows.
struct ContentUpdateTest : GameServerTest {
    ContentUpdateTest() {
        Configuration.Values.ContentUrl = Server.At().Content;
        Offer({{"words/en-GB.txt", "one"}, {"charts/a.svg", std::string(300'000, 'a')}, {"charts/b.svg", "b"}});
    }
    void Offer(std::map<std::string, std::string> files) {
        Server.Visit([&](practice::World& world) { world.Content.Files = std::move(files); });
    }
    AddressableState Update() {
        Server.ForgetRequests();
        Await(Manager.TryUpdate());
        return Manager.State().Value();
    }
    std::string Read(std::string_view name) const {
        const auto path = Store.Find(name);
        return path ? ReadFile(path->string()).value_or("") : "";
    }

    ContentStore Store{Folder.Path / "content"};
    RemoteContent Remote{Transport, Store};
    Logger Log;
    AddressableManager Manager{Configuration, Remote, Log};
};

TEST_F(ContentUpdateTest, FetchesWhatIsNewAndNothingElse) {
    std::vector<float> progress;
    const auto following = Manager.DownloadProgress().Subscribe([&](float value) { progress.push_back(value); });
    EXPECT_EQ(Update(), AddressableState::Updated);
    const auto foreign = Folder.Path / "content" / "files" / "notes.txt";
    std::ofstream(foreign) << "of somebody else";
    EXPECT_EQ(Read("words/en-GB.txt"), "one");
    EXPECT_TRUE(std::ranges::is_sorted(progress));
    EXPECT_GT(progress.size(), 3U);
    EXPECT_EQ(progress.back(), 1.0F);

    EXPECT_EQ(Update(), AddressableState::Updated);
    EXPECT_EQ(Server.Requests().size(), 1U) << "the catalogue alone";

    Offer({{"words/en-GB.txt", "two"}, {"words/de-DE.txt", "two"}, {"charts/b.svg", "b"}});
    EXPECT_EQ(Update(), AddressableState::Updated);
    EXPECT_EQ(Server.Requests().size(), 2U);
    EXPECT_EQ(Read("words/en-GB.txt"), "two");
    EXPECT_EQ(Read("words/de-DE.txt"), "two");
    EXPECT_FALSE(Store.Find("charts/a.svg"));
    EXPECT_TRUE(std::filesystem::exists(foreign));
    EXPECT_TRUE(ContentStore(Folder.Path / "content").Find("charts/b.svg")) << "also at the next start";
}

TEST_F(ContentUpdateTest, AFailedDownloadLeavesTheOldContentAndCanBeTriedAgain) {
    Update();
    int version = 0;
    for (const Disturbance& disturbance : {Disturbance{.Cut = true}, {.Body = "tampered"}, {.Status = 404}}) {
        const std::string before = Read("words/en-GB.txt");
        const std::string after = "version " + std::to_string(++version);
        Offer({{"words/en-GB.txt", after}, {"charts/b.svg", "b"}});
        Disturbance meeting = disturbance;
        meeting.Path = practice::kContentFilePath;
        meeting.Times = 20;
        const int disturbed = Server.Disturb(meeting);
        EXPECT_EQ(Update(), AddressableState::Failed);
        EXPECT_FALSE(Manager.HasNoRoom());
        EXPECT_EQ(Read("words/en-GB.txt"), before);
        Server.Release(disturbed);
        EXPECT_EQ(Update(), AddressableState::Updated);
        EXPECT_EQ(Read("words/en-GB.txt"), after);
    }
}

TEST_F(ContentUpdateTest, ADeviceThatTakesNothingIsNoBadConnection) {
    const auto inTheWay = Folder.Path / "content" / "files";
    std::filesystem::create_directories(inTheWay.parent_path());
    std::ofstream(inTheWay) << "no folder";
    EXPECT_EQ(Update(), AddressableState::Failed);
    EXPECT_TRUE(Manager.HasNoRoom());
    std::filesystem::remove(inTheWay);
    EXPECT_EQ(Update(), AddressableState::Updated);
}

TEST_F(ContentUpdateTest, AHundredThousandFilesAreNoBurden) {
    ContentCatalogue catalogue;
    for (int number = 0; number < 100'000; ++number) {
        catalogue.Files.push_back({"chart.svg", 1, fmt::format("{:064x}", number)});
    }
    const std::clock_t begin = std::clock();
    const auto missing = Store.Missing(catalogue, {});
    EXPECT_EQ(Await(missing).size(), catalogue.Files.size());
    // Comparing each file with all others would take minutes; this takes some seconds on a busy machine with a test
    // build's checks.
    EXPECT_LT(std::clock() - begin, 30 * CLOCKS_PER_SEC);
}

TEST_F(ContentUpdateTest, GoesOnWithWhatItHasWhenNobodyAnswers) {
    Server.Stop();
    EXPECT_EQ(Update(), AddressableState::Updated);
}

TEST_F(ContentUpdateTest, WhatComesTooLateIsForTheNextStart) {
    Update();
    const struct {
        std::string_view slow;
        /// How many requests the server has seen when the player goes on.
        std::size_t requests;
        std::function<void()> goOn;
    } cases[] = {
        {"", 1, [this] { Time.Advance(std::chrono::seconds(5)); }},
        {practice::kContentFilePath, 2, [this] { Manager.GoOnWithoutUpdate(); }},
    };
    std::string before = "one";
    for (const auto& [slow, requests, goOn] : cases) {
        const std::string after = before + " more";
        Offer({{"words/en-GB.txt", after}});
        Server.ForgetRequests();
        const int held = Server.Disturb({.Path = std::string(slow), .Times = 99, .Hold = true});
        const Task<> updating = Manager.TryUpdate();
        ASSERT_TRUE(WaitForRequests(requests));
        goOn();
        int told = 0;
        const auto following = Manager.State().Subscribe([&](AddressableState state) {
            ++told;
            EXPECT_EQ(state, AddressableState::Updated);
        });
        Server.Release(held);
        Await(updating);
        EXPECT_EQ(told, 1) << "the lobby is loaded each time";
        following.Dispose();
        EXPECT_EQ(Read("words/en-GB.txt"), before);
        const auto next = ContentStore(Folder.Path / "content").Find("words/en-GB.txt");
        ASSERT_TRUE(next);
        EXPECT_EQ(ReadFile(next->string()), after);
        EXPECT_EQ(Update(), AddressableState::Updated);
        before = after;
    }
}

TEST_F(ContentUpdateTest, WhoClosesTheAppMeanwhileIsNoFailure) {
    const RecordingReports reports;
    std::optional<AddressableManager> manager(std::in_place, Configuration, Remote, Log);
    const Task<> updating = manager->TryUpdate();
    manager.reset();
    Await(updating);
    EXPECT_TRUE(reports.reports.empty());
}

TEST_F(ContentUpdateTest, RefusesWhatIsNoData) {
    const std::string digest(64, 'a');
    const auto catalogue = [](std::string_view name, std::string_view size, std::string_view sha256) {
        return fmt::format(R"({{"files":[{{"name":"{}","size":{},"sha256":"{}"}}]}})", name, size, sha256);
    };
    EXPECT_EQ(ReadCatalogue(catalogue("a.png", "5", digest)).Files.size(), 1U);
    for (const auto& strange :
        {catalogue("a.qml", "5", digest), catalogue("a.png", "-5", digest), catalogue("a.png", "999999999999", digest),
            catalogue("a.png", "5", "../../preferences"), std::string("<html>")}) {
        EXPECT_THROW(ReadCatalogue(strange), std::runtime_error) << strange;
    }
}

}  // namespace
}  // namespace zorna
