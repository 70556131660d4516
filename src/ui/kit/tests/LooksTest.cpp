#include <QtQuick/private/qquickaccessibleattached_p.h>

#include "core/localization/WordTables.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {
namespace {

/// The buttons are tried on the smallest phone, with letters 30 % larger.
TEST_F(KitTest, EveryButtonHasANameAndHoldsItInEveryLanguage) {
    for (const std::string& language : WordTables::Languages()) {
        WordTables::SelectLanguage(language);
        const QQuickItem& page = Show(
            "Loader { width: 320; height: 1200; source: 'file://" ZORNA_LOOKS
            "/Buttons.qml'\n"
            "Component.onCompleted: Theme.textScale = 1.3 }");
        const auto buttons = page.findChildren<Pressable*>();
        EXPECT_GT(buttons.size(), 20);
        for (Pressable* button : buttons) {
            const QString name = QQuickAccessibleAttached::attachedProperties(button)->name();
            EXPECT_FALSE(name.isEmpty()) << button->metaObject()->className();
            for (const auto* label : button->findChildren<LocalizedTextField*>()) {
                const bool isInside =
                    label->contentWidth() < label->width() + 1 && label->contentHeight() < label->height() + 1;
                EXPECT_TRUE(isInside || !label->isVisible()) << language << ": " << label->Text();
            }
        }
        delete &page;
    }
}

}  // namespace
}  // namespace zorna
