#include "ui/widgets/modals/WidgetConfigurationModal.h"

#include "core/logging/CrashHandler.h"
#include "ui/navigation/panels/MakeView.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/widgets/WidgetConfiguration.h"
#include "ui/widgets/WidgetData.h"

namespace zorna {

void WidgetConfigurationModal::InitializeModal(const WidgetCacheKey& widget) {
    SetTitle("Widget." + ToEnumMemberString(widget.WidgetId) + ".Configure.Headline");
    const WidgetData* kind = m_widgets->Find(widget.WidgetId);
    if (kind != nullptr && !kind->ConfigTemplate.empty()) {
        m_contentObject = dynamic_cast<WidgetConfiguration*>(MakeView(kind->ConfigTemplate, *m_place));
    }
    if (m_contentObject == nullptr) {
        CrashHandler::CaptureEvent("Failed loading WidgetConfiguration for {0}", {ToEnumMemberString(widget.WidgetId)},
            {{"error", "widget_config_error"}});
        return;
    }
    Frame()->SetShowLeftButton(m_contentObject->ShowLeftHeaderButton);
    m_contentObject->IsConfigValid
        .Subscribe([this](bool isValid) {
            m_isValid = isValid;
            emit ValidityChanged();
        })
        .AddTo(Lasting());
    Frame()
        ->LeftButton()
        ->OnClickAsObservable()
        .Subscribe([this](Unit) { ShowConfigurationStateTooltip(); })
        .AddTo(Lasting());
    m_contentObject->InitializeCurrentConfiguration(widget);
}

void WidgetConfigurationModal::ShowConfigurationStateTooltip() const {
    m_toasts->ShowInfoForKey(m_isValid ? "General.ValidConfiguration" : "General.InvalidConfiguration");
}

void WidgetConfigurationModal::Close() {
    if (IsVisible() && m_contentObject != nullptr) {
        m_contentObject->OnSavePressed();
    }
    BaseModalWindow::Close();
}

}  // namespace zorna

#include "moc_WidgetConfigurationModal.cpp"
