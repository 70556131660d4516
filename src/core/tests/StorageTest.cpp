#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>

#include "core/storage/FilePreferences.h"
#include "core/storage/GameInstallationProvider.h"
#include "core/time/FrameLoop.h"

namespace zorna {
namespace {

struct StorageTest : testing::Test {
    StorageTest() { std::filesystem::remove_all(folder); }
    ~StorageTest() override { std::filesystem::remove_all(folder); }

    void WriteFile(const std::string& text) const {
        std::filesystem::create_directories(folder);
        std::ofstream(path, std::ios::binary) << text;
    }
    static std::string ReadFile(const std::string& file) {
        std::ifstream stream(file, std::ios::binary);
        return {std::istreambuf_iterator<char>(stream), {}};
    }

    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("zorna-storage-" + std::to_string(getpid()));
    const std::string path = folder / "preferences";
    FrameLoop frames;
};

TEST_F(StorageTest, KeepsEveryKindOfValue) {
    const std::string odd = "tab\t line\n back\\slash \\n \xC3\xA9";
    {
        FilePreferences preferences(path);
        preferences.Set("old", 1);
        preferences.Flush();
        preferences.Set(odd, odd);
        preferences.Set("id", std::numeric_limits<std::int64_t>::min());
        preferences.Set("scale", 0.1);
        preferences.Remove("old");
    }
    const FilePreferences preferences(path);
    EXPECT_EQ(preferences.Get<std::string>(odd), odd);
    EXPECT_EQ(preferences.Get<std::int64_t>("id"), std::numeric_limits<std::int64_t>::min());
    EXPECT_EQ(preferences.Get<double>("scale"), 0.1);
    EXPECT_FALSE(preferences.Has("old"));
    EXPECT_EQ(preferences.Get<std::string>("id", "a number is no text"), "a number is no text");
}

TEST_F(StorageTest, AKillKeepsTheChangesOfAFrameTogether) {
    constexpr std::int64_t kFlushed = 10;
    int frame[2];
    ASSERT_EQ(pipe(frame), 0);
    const pid_t app = fork();
    if (app == 0) {
        FilePreferences preferences(path);
        preferences.Set("bulk", std::string(100'000, 'x'));
        for (std::int64_t i = 1;; ++i) {
            preferences.Set("first", i);
            preferences.Set("last", i);
            frames.RunFrame();
            if (i == kFlushed) {
                preferences.Flush();
            }
            if (write(frame[1], "f", 1) != 1) {
                _exit(1);
            }
        }
    }
    for (std::int64_t i = 0; i < 2 * kFlushed; ++i) {
        char end = 0;
        ASSERT_EQ(read(frame[0], &end, 1), 1);
    }
    kill(app, SIGKILL);
    waitpid(app, nullptr, 0);
    close(frame[0]);
    close(frame[1]);

    const FilePreferences preferences(path);
    EXPECT_GE(preferences.Get<std::int64_t>("first"), kFlushed);
    EXPECT_EQ(preferences.Get<std::int64_t>("first"), preferences.Get<std::int64_t>("last"));
}

TEST_F(StorageTest, ADamagedFileIsSetAsideAndBegunAnew) {
    const std::vector<std::string> damaged{"", std::string(64, '\0'), "{\"a\": 1}\n", "i a\t1\n", "i a\t1\ni b\t",
        "i a\t1x\nend 1\n", "t a\t\\x\nend 1\n", "i a\t1\nend 2\n"};
    for (const auto& text : damaged) {
        WriteFile(text);
        {
            FilePreferences preferences(path);
            EXPECT_FALSE(preferences.Has("a")) << text;
            preferences.Set("b", 2);
        }
        EXPECT_TRUE(FilePreferences(path).Has("b")) << text;
        EXPECT_EQ(ReadFile(path + ".damaged"), text);
    }
}

TEST_F(StorageTest, WhatTheDiskRefusedIsWrittenLater) {
    WriteFile("");
    const std::string below = path + "/preferences";
    FilePreferences preferences(below);
    preferences.Set("a", 1);
    preferences.Flush();
    EXPECT_FALSE(FilePreferences(below).Has("a"));
    std::filesystem::remove(path);
    preferences.Flush();
    EXPECT_TRUE(FilePreferences(below).Has("a"));
}

TEST(GameInstallationProviderTest, MakesTheIdOnce) {
    MemoryPreferences preferences;
    preferences.Set("wm-installation-id", "");
    const std::string id = GameInstallationProvider(preferences).InstallationId();
    EXPECT_THAT(id, testing::MatchesRegex("[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}"));
    EXPECT_EQ(GameInstallationProvider(preferences).InstallationId(), id);
    MemoryPreferences others;
    EXPECT_NE(GameInstallationProvider(others).InstallationId(), id);
}

}  // namespace
}  // namespace zorna
