#pragma once

#include <sys/types.h>

#include <chrono>
#include <cstdio>
#include <filesystem>
#include <map>
#include <string>

#include "practice/PracticeServer.h"

namespace zorna {

/// A practice server in a process of its own, so that nothing of it counts as the client's. Its time stands still until
/// it is told how much has passed. To be made before any thread, which would not be there in the new process.
class FarServer {
public:
    explicit FarServer(const std::filesystem::path& folder);
    FarServer(const FarServer&) = delete;
    FarServer& operator=(const FarServer&) = delete;
    ~FarServer();

    practice::Addresses At() const { return practice::Addresses(m_port); }
    /// Since its start. Returns when it has answered all that came before.
    void SetTime(std::chrono::seconds passed);

    struct Requests {
        int All = 0;
        int MostInAMinute = 0;
    };
    /// By method and path, without the numbers in it, since the last call.
    std::map<std::string, Requests> TakeRequests();

private:
    pid_t m_process;
    std::FILE* m_questions;
    std::FILE* m_answers;
    int m_port = 0;
};

}  // namespace zorna
