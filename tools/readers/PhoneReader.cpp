// Puts the screen reader of a phone into the client: Qt tells it what it would tell the phone, and it does what the
// phone would do. phone.py asks for that, with a line of JSON for each question and each answer.
#include <QtGui/private/qguiapplication_p.h>
#include <QtGui/qpa/qplatformaccessibility.h>
#include <QtGui/qpa/qplatformintegration.h>
#include <QGenericPlugin>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QLocalServer>
#include <QLocalSocket>
#include <QMetaEnum>
#include <QMouseEvent>
#include <QTimer>
#include <QWindow>

#include "Reader.h"
#include "ui/kit/spoken/SpokenNews.h"

namespace zorna {
namespace {

/// Answers what has taken the tap.
QString Tap(const QPoint& at) {
    QWindow* window = QGuiApplication::focusWindow();
    if (window == nullptr || !window->geometry().contains(at)) {
        return "what is beside the window";
    }
    const auto send = [window, at](QEvent::Type type, Qt::MouseButtons pressed) {
        QMouseEvent event(type, window->mapFromGlobal(QPointF(at)), at, Qt::LeftButton, pressed, Qt::NoModifier);
        QCoreApplication::sendEvent(window, &event);
        return event.exclusiveGrabber(event.points().first());
    };
    QObject* taker = send(QEvent::MouseButtonPress, Qt::LeftButton);
    QTimer::singleShot(60, window, [send] { send(QEvent::MouseButtonRelease, Qt::NoButton); });
    Element* element = taker != nullptr ? QAccessible::queryAccessibleInterface(taker) : nullptr;
    const QString name = element != nullptr ? element->text(QAccessible::Name) : QString();
    return taker == nullptr ? "nothing" : name.isEmpty() ? "something without a name" : "'" + name + "'";
}

/// The part of an element that can be seen.
QRect InSight(Element* element) {
    QRect seen = element->rect();
    while ((element = element->parent()) != nullptr && element->window() != nullptr) {
        seen &= element->rect();
    }
    return seen;
}

}  // namespace

class PhoneReader : public QObject {
    Q_OBJECT
public:
    PhoneReader(std::unique_ptr<Reader> reader, const QString& socket)
        : m_reader(std::move(reader)) {
        s_self = this;
        QAccessible::installUpdateHandler([](QAccessibleEvent* change) { s_self->Notice(*change); });
        connect(&m_server, &QLocalServer::newConnection, this, [this] {
            QLocalSocket* asking = m_server.nextPendingConnection();
            connect(asking, &QLocalSocket::disconnected, asking, &QObject::deleteLater);
            connect(asking, &QLocalSocket::readyRead, this, [this, asking] {
                while (asking->canReadLine()) {
                    const QJsonObject answer = Answer(QJsonDocument::fromJson(asking->readLine()).object());
                    asking->write(QJsonDocument(answer).toJson(QJsonDocument::Compact) + "\n");
                }
            });
        });
        if (!m_server.listen(socket)) {
            qFatal("PhoneReader cannot listen: %s", qPrintable(m_server.errorString()));
        }
        QTimer::singleShot(
            0, this, [] { QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(true); });
    }

private:
    /// The client chooses what is news to phones, but it does so only on phones.
    void Notice(QAccessibleEvent& change) {
        if (change.accessibleInterface() == nullptr) {
            return;
        }
        if (change.object() != nullptr && change.object()->inherits("QQuickItem")) {
            connect(change.object(), SIGNAL(enabledChanged()), this, SLOT(TellWhetherEnabled()), Qt::UniqueConnection);
        }
#if QT_VERSION >= QT_VERSION_CHECK(6, 8, 0)
        if (change.type() == QAccessible::Announcement) {
            m_reader->Tell("says: " + static_cast<QAccessibleAnnouncementEvent&>(change).message());
        }
#endif
        TellNews(change, [this](QAccessibleEvent& news) { m_reader->Notice(news.type(), news.accessibleInterface()); });
    }

    /// {"do": "press", "stop": 7} and so on.
    QJsonObject Answer(const QJsonObject& question) {
        const QString what = question["do"].toString();
        Element* stop = QAccessible::accessibleInterface(question["stop"].toInteger());
        if (what == "look") {
            return Look();
        }
        if (what == "news") {
            return {{"news", QJsonArray::fromStringList(m_reader->TakeNews())}};
        }
        if (what == "touch") {
            return {{"found", qint64(m_reader->Touch({question["x"].toInt(), question["y"].toInt()}))}};
        }
        if (what == "go" && stop != nullptr) {
            m_reader->GoTo(stop);
        } else if (what == "press" && stop != nullptr) {
            const QString action = FirstOf(m_reader->Presses(stop), stop);
            if (action.isEmpty()) {
                return {{"tapped", Tap(stop->rect().center())}};
            }
            stop->actionInterface()->doAction(action);
        } else if (stop != nullptr) {
            return {{"scrolled", m_reader->Scroll(stop, what == "on")}};
        }
        return {};
    }

    /// Where the reader stands, and all stops: those it knows and then those it does not know of.
    QJsonObject Look() {
        const QList<Id> known = m_reader->Stops();
        const QList<Id> there = m_reader->StopsAnew();
        QList<Id> all = known;
        std::ranges::copy_if(there, std::back_inserter(all), [&](Id stop) { return !known.contains(stop); });
        QJsonArray stops;
        for (const Id stop : all) {
            if (Element* element = QAccessible::accessibleInterface(stop)) {
                const QAccessible::State state = element->state();
                const QRect seen = InSight(element);
                stops << QJsonObject{{"id", qint64(stop)}, {"said", QJsonArray::fromStringList(m_reader->Say(element))},
                    {"role", QMetaEnum::fromType<QAccessible::Role>().valueToKey(element->role())},
                    {"checkable", bool(state.checkable)}, {"checked", bool(state.checked)},
                    {"selected", bool(state.selected)}, {"disabled", bool(state.disabled)},
                    {"pressable", !FirstOf(m_reader->Presses(element), element).isEmpty()},
                    {"known", known.contains(stop)}, {"there", there.contains(stop)},
                    {"place", QJsonArray{element->rect().x(), element->rect().y()}},
                    {"seen", QJsonArray{seen.x(), seen.y(), seen.width(), seen.height()}}};
            }
        }
        return {{"at", qint64(m_reader->Place())}, {"stops", stops}};
    }

    static inline PhoneReader* s_self = nullptr;
    std::unique_ptr<Reader> m_reader;
    QLocalServer m_server;

private slots:
    /// Later versions of Qt tell this by themselves (QQuickItemPrivate::setEffectiveEnableRecur).
    void TellWhetherEnabled() {
        Element* item = QAccessible::queryAccessibleInterface(sender());
        if (item != nullptr && item->parent() != nullptr && item->parent()->indexOfChild(item) >= 0) {
            QAccessibleStateChangeEvent change(sender(), {});
            Notice(change);
        }
    }
};

/// QT_QPA_GENERIC_PLUGINS=PhoneReader:talkback or PhoneReader:voiceover loads it.
class PhoneReaderPlugin : public QGenericPlugin {
    Q_OBJECT
    Q_PLUGIN_METADATA(IID QGenericPluginFactoryInterface_iid FILE "PhoneReader.json")
public:
    QObject* create(const QString& /*key*/, const QString& phone) override {
        return new PhoneReader(
            phone == "talkback" ? MakeTalkBack() : MakeVoiceOver(), qEnvironmentVariable("PHONE_READER"));
    }
};

}  // namespace zorna

#include "PhoneReader.moc"
