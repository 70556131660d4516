#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QQmlEngine>
#include <QQuickWindow>

#include "core/container/Container.h"
#include "core/enums/PanelEnum.h"
#include "core/localization/FontController.h"
#include "core/signals/SignalBus.h"
#include "core/storage/MemoryPreferences.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "shell/localization/LocalizationProvider.h"
#include "shell/scenes/SceneManager.h"
#include "ui/kit/components/SceneServices.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/panels/PanelConfig.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

class BasePanel;

/// A scene with two screens in a real window. The player presses what is in sight; the test moves the time. A feature's
/// test binds the services that its screen takes and opens it: `auto& alliance = Open<AlliancePanel>("AllianceView");`
class Stage : public testing::Test {
protected:
    explicit Stage(QSize size = {390, 844});
    ~Stage() override;

    IPanelControl& Panels() { return Services.Get<IPanelControl>(); }
    /// Opens a screen by the name of its look.
    template <class T>
    T& Open(std::string_view view) {
        return dynamic_cast<T&>(OpenView(view));
    }
    ModalFactory& Modals() { return Services.Get<ModalFactory>(); }
    ToolTipController& ToolTips() { return Services.Get<ToolTipController>(); }

    /// Presses the middle of the item in sight that shows this text.
    void Click(const QString& text);
    void Touch(const QString& text);
    void PressKey(Qt::Key key);
    /// Puts a look in front of everything.
    QQuickItem* Add(const char* look);
    /// Every text in sight, from back to front.
    std::vector<std::string> TextsInSight() const { return Screen::TextsInSight(Window); }

    struct Content final : ISceneContent {
        Task<> Load(Scene, std::function<void(float)>) override { co_return; }
        void Activate() override {}
        void QuitApp() override {}
    };

    PanelList Screens{{
        {PanelEnum::Game_HomePlanet_Overview_SendFleet, "FleetView"},
        {PanelEnum::Game_GalaxyOverview_Overview, "GalaxyView"},
        {PanelEnum::Game_HomePlanet_Overview_HomeWorld, "GalaxyView"},
    }};
    ManualClock Time;
    FrameLoop Frames;
    SignalBus Bus;
    MemoryPreferences Preferences;
    FontController Fonts;
    LocalizationProvider Texts{Preferences, Fonts};
    Content NoContent;
    SceneManager Scenes{Bus, NoContent};
    Container Services;
    SceneServices Access{Services};
    QQmlEngine Engine;
    QQuickWindow Window;
    Lifetime Ends;

private:
    BasePanel& OpenView(std::string_view view);
};

}  // namespace zorna
