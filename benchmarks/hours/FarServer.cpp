/*
 * Runs a practice server in a forked process and talks to it through two pipes, line by line. The
 * child first writes its port and then loops in Host, which takes a number as the new time and
 * kRequests as a wish for the request counts. Each answer ends with an empty line, and FarServer
 * reads up to it before it asks again, so the two sides take turns.
 */
#include "benchmarks/hours/FarServer.h"

#include <fmt/format.h>
#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <csignal>
#include <stdexcept>
#include <thread>

#include "practice/World.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr const char* kRequests = "requests";
constexpr auto kLongestWork = 1s;

void Write(std::FILE* to, const std::string& line) {
    // Without the flush the line would stay in the buffer, as a pipe is not flushed at each
    // newline, and both sides would wait for each other.
    std::fputs((line + "\n").c_str(), to);
    std::fflush(to);
}

/// Empty at the end.
std::string Read(std::FILE* from) {
    std::array<char, 4096> line{};
    const char* read = std::fgets(line.data(), line.size(), from);
    const std::string text = read == nullptr ? "" : read;
    return text.substr(0, text.find('\n'));
}

// Folds each run of digits in the path into one #, so that requests which differ only in an id
// count as one kind: "GET planet/123/fleet/4" becomes "GET planet/#/fleet/#". The space after the
// method means that back() has a letter to look at from the start.
std::string KindOf(const practice::HttpRequest& request) {
    std::string kind = request.Method + " ";
    for (const char letter : request.Path) {
        const bool isDigit = letter >= '0' && letter <= '9';
        if (!isDigit || kind.back() != '#') {
            kind += isDigit ? '#' : letter;
        }
    }
    return kind;
}

/// A busy sky, and money for all that the player may want. He neither goes on vacation nor gives a planet up.
void Arrange(practice::PracticeServer& server) {
    server.StopClock();
    server.Visit([](practice::World& world) {
        world.StaticData.Settings["features"]["immersivePlayerIntroduction"] = true;
        world.Player.FindDarkMatter(50'000'000);
        InviteGuests(world, 7min);
        LetPeopleComeAndGo(world, 4min);
    });
    constexpr int kAlways = 1'000'000;
    server.Disturb({.Method = "PATCH",
        .Path = "player/me/settings/vacation",
        .Times = kAlways,
        .Status = 409,
        .ErrorTypes = {"VACATION_MODE_ACTIVATION_OWN_FLEETS"}});
    server.Disturb({.Method = "DELETE", .Path = "player/me/spaceObject/{}", .Times = kAlways, .Status = 403});
}

class Host {
public:
    Host(const std::filesystem::path& folder, std::FILE* answers)
        : m_server(folder)
        , m_answers(answers) {
        Arrange(m_server);
        Write(m_answers, std::to_string(m_server.Port()));
    }

    void Answer(const std::string& question) {
        if (question == kRequests) {
            // Adds the minute that is not over yet. The exchange then empties the map, so each
            // answer covers only the requests since the last one.
            CountMinute();
            for (const auto& [kind, requests] : std::exchange(m_requests, {})) {
                Write(m_answers, fmt::format("{} {} {}", requests.All, requests.MostInAMinute, kind));
            }
        } else {
            Pass(std::chrono::seconds(std::stoll(question)));
        }
        Write(m_answers, "");
    }

private:
    // Gives the server up to kLongestWork of real time to finish its work before the clock jumps.
    // The argument is the whole offset, not a step: going from 59 to 60 seconds changes the minute
    // from 0 to 1, and the requests so far are counted.
    void Pass(std::chrono::seconds passed) {
        const auto end = std::chrono::steady_clock::now() + kLongestWork;
        while (m_server.IsWorking() && std::chrono::steady_clock::now() < end) {
            std::this_thread::sleep_for(200us);
        }
        m_server.SetClockOffset(passed);
        if (const auto minute = std::chrono::floor<std::chrono::minutes>(passed); minute != m_minute) {
            m_minute = minute;
            CountMinute();
        }
    }

    void CountMinute() {
        std::map<std::string, int> counts;
        for (const auto& request : m_server.TakeRequests()) {
            ++counts[KindOf(request)];
        }
        // The minute is summed up by kind first, as the maximum needs its total. Minutes with 3
        // and 5 requests give an All of 8 and a MostInAMinute of 5.
        for (const auto& [kind, count] : counts) {
            auto& requests = m_requests[kind];
            requests.All += count;
            requests.MostInAMinute = std::max(requests.MostInAMinute, count);
        }
    }

    practice::PracticeServer m_server;
    std::FILE* m_answers;
    std::chrono::minutes m_minute{};
    std::map<std::string, FarServer::Requests> m_requests;
};

}  // namespace

FarServer::FarServer(const std::filesystem::path& folder) {
    std::array<int, 2> questions{};
    std::array<int, 2> answers{};
    if (pipe(questions.data()) != 0 || pipe(answers.data()) != 0) {
        throw std::runtime_error("no pipes to the server");
    }
    m_process = fork();
    if (m_process == 0) {
        // The loop below has no end, so the child would be left running if its parent died without
        // the destructor.
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        std::FILE* const asked = fdopen(questions[0], "r");
        Host host(folder, fdopen(answers[1], "w"));
        while (true) {
            host.Answer(Read(asked));
        }
    }
    close(questions[0]);
    // While the parent held this end open, it would never see the end of the pipe if the child
    // died.
    close(answers[1]);
    m_questions = fdopen(questions[1], "w");
    m_answers = fdopen(answers[0], "r");
    // Waits until the server has its port. If the child ends before that, the line is empty and
    // stoi throws.
    m_port = std::stoi(Read(m_answers));
}

FarServer::~FarServer() {
    kill(m_process, SIGKILL);
    // Collects the killed child, which would otherwise remain as a zombie process.
    waitpid(m_process, nullptr, 0);
    std::fclose(m_questions);
    std::fclose(m_answers);
}

void FarServer::SetTime(std::chrono::seconds passed) {
    Write(m_questions, std::to_string(passed.count()));
    // Waits for the empty line, so the server has the new time before the caller goes on.
    Read(m_answers);
}

std::map<std::string, FarServer::Requests> FarServer::TakeRequests() {
    Write(m_questions, kRequests);
    std::map<std::string, Requests> all;
    for (std::string line = Read(m_answers); !line.empty(); line = Read(m_answers)) {
        const std::size_t first = line.find(' ');
        const std::size_t second = line.find(' ', first + 1);
        // In "12 3 GET planet/#" the first stoi stops at the space and gives 12, and the second
        // skips the space before the 3. All after the second space is the kind, which contains a
        // space itself.
        all[line.substr(second + 1)] = {std::stoi(line), std::stoi(line.substr(first))};
    }
    return all;
}

}  // namespace zorna
