#pragma once

#include "account/tests/LobbyTest.h"
#include "api/transport/PatientTransport.h"
#include "api/transport/ServerContact.h"
#include "core/container/Container.h"
#include "core/logging/Logger.h"
#include "core/platform/INetworkReachability.h"
#include "core/results/IErrorToast.h"
#include "core/storage/DiskCache.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/CancellationTokenFactory.h"
#include "planet/tests/PlanetModels.h"

namespace zorna {

class Realm;
struct Order;

/// A device whose network comes and goes.
struct Phone final : INetworkReachability, INetworkProvider {
    NetworkReachability State() const override {
        return IsOnline ? NetworkReachability::ReachableThroughLocalAreaNetwork : NetworkReachability::NotReachable;
    }
    Observable<Unit> OnChanged() const override { return Changes; }
    bool IsConnected() override { return IsOnline; }
    void WaitForConnection(std::function<void()>) override {}
    void Switch(bool isOnline) {
        IsOnline = isOnline;
        Changes.OnNext({});
    }
    bool IsOnline = true;
    Subject<Unit> Changes;
};

/// Numbers the requests and knows which of them are under way.
class CountingTransport final : public ITransport {
public:
    /// The header that tells a server the number.
    static constexpr const char* kNumber = "x-request-number";

    explicit CountingTransport(ITransport& network)
        : m_network(network) {}
    Task<std::shared_ptr<TransportAnswer>> Send(
        std::shared_ptr<const RequestMessage> request, std::string address, std::stop_token token) override;
    const std::set<std::string>& Running() const { return *m_running; }
    /// The purpose of the last order that has gone out.
    std::optional<Purpose> Ordered() const { return m_ordered; }

private:
    ITransport& m_network;
    std::shared_ptr<std::set<std::string>> m_running = std::make_shared<std::set<std::string>>();
    std::optional<Purpose> m_ordered;
};

struct ToldToasts final : IErrorToast {
    void ShowErrorToast(const Localizable& text) override { Errors.push_back(text.Key); }
    void ShowReason(const Localizable& text) override { Notices.push_back(text.Key); }
    std::vector<std::string> Errors;
    std::vector<std::string> Notices;
};

/// What the phone, the way to the server and the screens give to the game.
struct Surroundings {
    SignalBus Signals;
    ApplicationEvent Device;
    CancellationTokenFactory Tokens{Signals, Device};
    ToldToasts Toasts;
    Phone Connection;
    ServerContact Contact{Signals};
    QtTransport Wire{"ZRK_1.2.3"};
    CountingTransport Network{Wire};
    PatientTransport Patient{Network, Connection, Contact};
    TestNetworkModel Address;
    TestConfiguration Configuration;
    MemoryPreferences Preferences;
    practice::TestFolder Disk;
    DiskCache Files{Disk.Path.string()};
    TestTexts Texts;
    TestQuestions Questions;
    TestNavigation Navigation;
    TestEvents Attribution;
};

/// One run of the app, without its screens: it has the services of every feature.
class Game : public Surroundings, public Container {
public:
    explicit Game(Realm& realm);
    /// Gets a new token, after another device has used up the old one.
    void RenewToken(Realm& realm);
    /// Reads what the game's first screen shows.
    void Load(Realm& realm);
    /// Reads the same, and what the player has seen before he gives the order. Nothing is done yet.
    void LookAt(Realm& realm, const Order& order);
    /// Pauses the app or brings the player back.
    void SetFocus(bool hasFocus);
};

}  // namespace zorna
