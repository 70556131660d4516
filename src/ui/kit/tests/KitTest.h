#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QAnimationDriver>
#include <QCoreApplication>
#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>

#include "core/container/Container.h"
#include "core/signals/SignalBus.h"
#include "ui/kit/components/SceneServices.h"

namespace zorna {

/// Drives animations only when the test says so.
class ManualAnimations : public QAnimationDriver {
public:
    ManualAnimations() { install(); }
    ~ManualAnimations() override { Settle(); }
    void Run(std::chrono::milliseconds time) {
        Settle();
        m_elapsed += time.count();
        advanceAnimation();
    }
    qint64 elapsed() const override { return m_elapsed; }

protected:
    /// Called when something begins to move; the time counts from there.
    void start() override {
        m_elapsed = 0;
        QAnimationDriver::start();
    }

private:
    /// Waits for motions to begin and to end, which takes two turns of the event loop.
    static void Settle() {
        QCoreApplication::processEvents();
        QCoreApplication::processEvents();
    }

    qint64 m_elapsed = 0;
};

/// Pieces of the kit in a real window, which the player presses.
class KitTest : public testing::Test {
protected:
    KitTest();
    ~KitTest() override;
    /// Hides everything while all that the looks listen to still exists.
    void TearDown() override { Window.contentItem()->setVisible(false); }

    /// Puts a look into the window: the text of a QML file without its imports.
    QQuickItem& Show(const QByteArray& look);
    /// Takes a look out of the window again.
    static void Remove(QQuickItem& look) {
        look.setVisible(false);
        delete &look;
    }
    /// A component by its `objectName`, also in a row of a list.
    template <class T>
    T& Find(const char* name) {
        auto* found = Window.contentItem()->findChild<T*>(name);
        found = found != nullptr ? found : dynamic_cast<T*>(FindItem(*Window.contentItem(), name));
        if (found == nullptr) {
            throw std::invalid_argument(name);
        }
        return *found;
    }
    void Press(const QQuickItem& item, QPointF offset = {}, Qt::MouseButton button = Qt::LeftButton);
    void Touch(const QQuickItem& item);
    void PressKey(Qt::Key key);
    /// Lays everything out as for the next picture.
    void LayOut();

    ManualAnimations Animations;
    SignalBus Bus;
    Container Services;
    SceneServices Access{Services};
    QQmlEngine Engine;
    QQuickWindow Window;
    Lifetime Ends;

private:
    static QQuickItem* FindItem(const QQuickItem& above, const char* name);
};

}  // namespace zorna
