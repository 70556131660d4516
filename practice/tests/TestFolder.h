#pragma once

#include <gtest/gtest.h>

#include <filesystem>

namespace zorna::practice {

/// A new, empty folder that is deleted with this object.
struct TestFolder {
    TestFolder()
        : Path(testing::TempDir() + "practice.XXXXXX") {
        std::string made = Path;
        Path = mkdtemp(made.data());
    }
    TestFolder(const TestFolder&) = delete;
    TestFolder& operator=(const TestFolder&) = delete;
    ~TestFolder() { std::filesystem::remove_all(Path); }

    std::filesystem::path Path;
};

}  // namespace zorna::practice
