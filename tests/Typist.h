#pragma once

#include <QTest>

#include "tests/ClientTest.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {

/// A player at the door, who types and presses.
struct Typist : ClientTest {
    void Type(const char* labelKey, const QString& text) {
        Press({labelKey});
        TypeHere(text);
    }
    void TypeCode(const char* placeholder, const QString& code) {
        Screen::Click(Client->Window(), placeholder);
        TypeHere(code);
    }
    void StepBack() {
        Client->Window().requestActivate();
        QTest::keyClick(&Client->Window(), Qt::Key_Escape);
    }
    void AwaitOverview() { AwaitText({"OverviewPanel.SelectUniverse"}); }
    void SignInAs(const QString& email, const QString& password) {
        Type("SignInComponents.Email.Label", email);
        Type("SignInComponents.Password.Label", password);
        QTest::keyClick(&Client->Window(), Qt::Key_Return);
    }
};

}  // namespace zorna
