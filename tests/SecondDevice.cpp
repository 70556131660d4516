#include "tests/SecondDevice.h"

#include <QCoreApplication>
#include <QSocketNotifier>
#include <iostream>

#include "tests/Film.h"
#include "tests/Traveller.h"

namespace zorna {
namespace {

/// The names under which the other process gets the port of the first device's server, and whom it trusts.
constexpr const char* kPort = "ZORNA_SECOND_DEVICE";
constexpr const char* kTrust = "ZORNA_SECOND_DEVICE_TRUST";
constexpr const char* kDone = "done";

class Follower final : public Traveller {
public:
    Follower() {
        Connect(practice::Addresses(qEnvironmentVariableIntValue(kPort)));
        qputenv("ZORNA_AUTHORITY", qgetenv(kTrust));
    }
    /// Does what it is told, a line each, until there is no more.
    void Play() {
        OpenWithHeldClock();
        AwaitScene(Scene::MainScene);
        bool isOver = false;
        // The client goes on running between two lines.
        const QSocketNotifier word(0, QSocketNotifier::Read);
        QObject::connect(&word, &QSocketNotifier::activated, &word, [&] {
            std::string what;
            std::string with;
            if (!(std::cin >> what) || !std::getline(std::cin >> std::ws, with)) {
                isOver = true;
                return;
            }
            try {
                Do(what, with);
                std::cout << kDone << "\n" << std::flush;
            } catch (const std::exception& problem) {
                std::cout << problem.what() << "\n" << std::flush;
            }
        });
        while (!isOver) {
            QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
        }
        TearDown();
    }

private:
    void Do(const std::string& what, const std::string& with) {
        if (what == "tap") {
            Tap(with);
        } else if (what == "named") {
            TapNamed(with);
        } else if (what == "type") {
            TypeHere(QString::fromStdString(with));
        } else if (what == "send") {
            QTest::keyClick(&Client->Window(), Qt::Key_Return);
        } else if (what == "await") {
            AwaitAtRest(with);
        } else if (what == "advance") {
            Time.Advance(std::chrono::seconds(std::stoll(with)));
        }
    }
    void TestBody() override {}
};

}  // namespace

SecondDevice::SecondDevice(PracticeClient& first)
    : m_first(first) {
    QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
    environment.insert(kPort, QString::number(first.Server.Port()));
    environment.insert(kTrust, QString::fromStdString(first.Server.Trust().Authority.string()));
    m_process.setProcessEnvironment(environment);
    m_process.setProcessChannelMode(QProcess::ForwardedErrorChannel);
    m_process.start(QCoreApplication::applicationFilePath(), {});
}

SecondDevice::~SecondDevice() {
    m_process.closeWriteChannel();
    m_process.waitForFinished();
}

void SecondDevice::Do(const std::string& what, const std::string& with) {
    m_process.write(QByteArray::fromStdString(what + " " + with + "\n"));
    m_first.Await(
        "the second device", [this] { return m_process.canReadLine() || m_process.state() == QProcess::NotRunning; });
    const std::string answer = m_process.readLine().trimmed().toStdString();
    if (answer != kDone) {
        throw std::runtime_error("second device: " + answer);
    }
}

std::optional<int> SecondDevice::Main() {
    if (!qEnvironmentVariableIsSet(kPort)) {
        return std::nullopt;
    }
    Follower().Play();
    Film::Keep("SecondDevice");
    return 0;
}

}  // namespace zorna
