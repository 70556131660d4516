#include "ui/navigation/toasts/ToolTipSimple.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <QAccessible>

#include "core/localization/WordTables.h"
#include "core/logging/CrashHandler.h"
#include "core/time/ApplicationEvent.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/navigation/modals/BaseModal.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/toasts/ToolTipType.h"

namespace zorna {

void ToolTipSimple::OnCreated() {
    connect(parentItem(), &QQuickItem::visibleChildrenChanged, this, [this] {
        // The last change of the children comes when the scene ends, and there is no parent then.
        if (m_isActive && parentItem() != nullptr) {
            FindDialog();
            emit Changed();
        }
    });
}

void ToolTipSimple::SetContentFromLocaKey(const Localizable& text) { m_localizedContent->Localize(text); }

void ToolTipSimple::Say(const Localizable& text) {
    if (QAccessible::isActive()) {
        const std::string words = WordTables::Text(text.Key, text.Parameters);
        SayAtOnce(*m_localizedContent, QQuickAccessibleAttached::stripHtml(QString::fromStdString(words)));
    }
}

void ToolTipSimple::Show(ToolTipType type, std::function<void()> onShown, Milliseconds timeBeforeHide) {
    if (!IsEnabledInHierarchy()) {
        return;
    }
    m_type = type;
    FindDialog();
    SetActive(true);
    SayAtOnce(*m_localizedContent);
    Stay(std::move(onShown), timeBeforeHide);
}

void ToolTipSimple::Stay(std::function<void()> onShown, Milliseconds time) {
    m_display = Clock::Current().After(time, [this, onShown = std::move(onShown), time] {
        const auto* device = ApplicationEvent::FindCurrent();
        if (device == nullptr || device->HasFocus()) {
            Hide(onShown);
            return;
        }
        // The player was not in the app to read the toast, so it stays up once more when he is back.
        const auto ended = std::exchange(
            m_display, device->WhenBack().SubscribeOnce([this, onShown, time](Unit) { Stay(onShown, time); }));
    });
}

void ToolTipSimple::FindDialog() {
    const auto dialogs = ShownBelow<BaseModal>(*parentItem());
    m_dialog = dialogs.empty() ? nullptr : dialogs.back();
}

void ToolTipSimple::Hide(const std::function<void()>& onShown) {
    if (!m_isActive) {
        return;
    }
    // The callback belongs to the subscription that ends here, which is kept until the callback has run.
    const auto display = std::exchange(m_display, {});
    SetActive(false);
    try {
        if (onShown) {
            onShown();
        }
    } catch (...) {
        CrashHandler::CaptureException(std::current_exception());
    }
    m_onIdle.OnNext({});
}

void ToolTipSimple::SetActive(bool isActive) {
    m_isActive = isActive;
    emit Changed();
}

}  // namespace zorna

#include "moc_ToolTipSimple.cpp"
