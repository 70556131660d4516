#include <QtQuick/private/qquickaccessibleattached_p.h>

#include "api/staticdata/StaticSettingsModel.h"
#include "core/localization/WordTables.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/inputs/fields/InputField.h"
#include "ui/kit/tests/KitTest.h"

namespace zorna {
namespace {

/// The inputs are tried on the smallest phone, with letters 30 % larger.
TEST_F(KitTest, EveryInputHasANameAndItsPlaceInEveryLanguage) {
    const ManualClock time;
    const FrameLoop frames;
    StaticSettingsModel settings;
    Services.BindInstance(settings);
    for (const std::string& language : WordTables::Languages()) {
        WordTables::SelectLanguage(language);
        const QQuickItem& page = Show(
            "Loader { width: 320; height: 1900; source: 'file://" ZORNA_LOOKS
            "/Inputs.qml'\n"
            "Component.onCompleted: Theme.textScale = 1.3 }");
        const auto inputs = page.findChildren<InputField*>();
        EXPECT_GT(inputs.size(), 10);
        for (const InputField* input : inputs) {
            EXPECT_LE(input->mapRectToScene(input->boundingRect()).right(), 304) << input->Text().toStdString();
            const auto* accessible = QQuickAccessibleAttached::attachedProperties(input->Editor());
            EXPECT_FALSE(accessible == nullptr || accessible->name().isEmpty()) << input->Text().toStdString();
        }
        delete &page;
    }
}

}  // namespace
}  // namespace zorna
