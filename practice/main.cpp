#include <csignal>
#include <cstdlib>
#include <exception>
#include <filesystem>
#include <iostream>
#include <thread>

#include "practice/PracticeServer.h"
#include "practice/World.h"
#include "practice/game/Session.h"
#include "practice/game/mail/Past.h"

int main(int argc, char** argv) {
    if (argc < 2 || argc > 3) {
        std::cerr << "usage: practice FOLDER [PORT]\n";
        return 2;
    }
    // These signals are blocked before the server's threads start, so that only sigwait sees them.
    sigset_t ends;
    sigemptyset(&ends);
    sigaddset(&ends, SIGINT);
    sigaddset(&ends, SIGTERM);
    pthread_sigmask(SIG_BLOCK, &ends, nullptr);
    try {
        // The past takes a moment. It is there before somebody has signed in and asks for his mail.
        const std::jthread past([] { zorna::practice::LastFortnight(); });
        zorna::practice::PracticeServer server(argv[1], argc == 3 ? std::atoi(argv[2]) : 8443);
        auto files = zorna::practice::SectorCharts();
        for (const char* name : {"lantern.webm", "northern-lights.webm"}) {
            files.emplace(std::string("PlayerProfile/Animated/") + name, zorna::practice::LanternFilm());
        }
        server.Visit([&](zorna::practice::World& world) {
            world.Content.Files = files;
            // Whoever has started the server reads the mails where he did so. The standard output is for the addresses.
            world.Lobby.Mail = [](const std::string& address, const std::string& text) {
                std::cerr << "\nMail to " << address << ":\n  " << text << "\n\n";
            };
            world.StaticData.Settings["features"]["immersivePlayerIntroduction"] = true;
            zorna::practice::InviteGuests(world, std::chrono::minutes(7));
            // Clients keep these data on their device. A newer server has newer ones.
            const auto made = std::filesystem::last_write_time(argv[0]).time_since_epoch();
            world.Universes.Arrange = [version = std::to_string(made.count())](zorna::practice::World& universe) {
                universe.System.StaticDataHash = version;
                zorna::practice::LetPeopleComeAndGo(universe, std::chrono::minutes(4));
            };
            world.Universes.Arrange(world);
        });
        // The content comes as slowly as over a phone's network, so that one sees it come.
        server.Disturb({.Path = std::string(zorna::practice::kContentFilePath),
            .Times = static_cast<int>(files.size()),
            .Delay = std::chrono::milliseconds(200)});
        const auto at = server.At();
        std::cout << "content   " << at.Content << "\nlobby     " << at.Lobby << "\ngame      " << at.GameServers
                  << "\nstore     " << at.Store << "\nsession   " << zorna::practice::kPracticeSession << "\nauthority "
                  << server.Trust().Authority.string() << "\n"
                  << std::flush;
        int signal = 0;
        sigwait(&ends, &signal);
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
        return 1;
    }
}
