#pragma once

#include "core/time/ApplicationEvent.h"
#include "tests/Newcomer.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/navigation/panels/BaseHeader.h"

namespace zorna {

/// A player who finds his way by what stands on the screen, and taps it when it has come to rest.
struct Traveller : Newcomer {
    void Tap(const std::string& words) {
        // A screen often has the same title as the button that is still to come.
        Await("the button " + words, [&] { return LabelOf(words) != nullptr && LabelOf(words) != Title(); });
        AwaitAtRest(words);
        Await(words + " to be of use", [&] { return LabelOf(words) == nullptr || CanBePressed(*LabelOf(words)); });
        TapAt([&] { return PlaceOf(words); });
    }
    /// Taps something on the screen itself, once no dialog covers it.
    void TapNamed(const std::string& key) {
        Await("the end of the dialog",
            [this] { return ShownBelow<ModalWindow>(*Client->Window().contentItem()).empty(); });
        Newcomer::TapNamed(key);
    }
    void AwaitAtRest(const std::string& words) {
        const QRect window({}, Client->Window().size());
        for (QPoint before(-1, -1); before != PlaceOf(words) || !window.contains(before);) {
            Await(words, [&] { return window.contains(PlaceOf(words)); });
            before = PlaceOf(words);
            Screen::AwaitFrame(Client->Window());
        }
    }
    /// The middle of the text with these words.
    QPoint PlaceOf(const std::string& words) {
        const auto* label = LabelOf(words);
        const QRectF window({}, Client->Window().size());
        const QRectF shown =
            label == nullptr ? QRectF() : label->mapRectToScene(label->boundingRect()).intersected(window);
        return shown.isEmpty() ? QPoint(-1, -1) : shown.center().toPoint();
    }
    /// The front-most text that says this, or else begins so: some go on with words that are only known then.
    const LocalizedTextField* LabelOf(const std::string& words) {
        const QString text = QString::fromStdString(words);
        const LocalizedTextField* title = Title();
        const LocalizedTextField* fitting = nullptr;
        for (const auto* label : ShownBelow<LocalizedTextField>(*Client->Window().contentItem())) {
            const bool isWhole = label->text() == text && label != title;
            if (isWhole || (label->text().startsWith(text) && (fitting == nullptr || fitting->text() != text))) {
                fitting = label;
            }
        }
        return fitting;
    }
    const LocalizedTextField* Title() {
        const BaseHeader* header = Get<IPanelControl>().Header();
        return header == nullptr ? nullptr : header->TitleTextField();
    }
    /// Waits until the game is there. Nothing moves in it, so that a busy machine presses what it sees.
    void AwaitGameScene() {
        AwaitScene(Scene::GameScene);
        StandStill();
    }
    /// Comes back to the app after that time, in which the phone was in the pocket.
    void ComeBackAfter(std::chrono::seconds time) {
        AwaitAnswers();
        auto& device = Client->Services().Get<ApplicationEvent>();
        device.SetFocus(false);
        PassTime(time);
        device.SetFocus(true);
        // A toast that was up stays for a moment more.
        PassTime(std::chrono::seconds(5));
    }
};

}  // namespace zorna
