#include "ui/kit/theme/DisplayFont.h"

#include "core/localization/FontController.h"

namespace zorna {

DisplayFont::DisplayFont(QObject* parent)
    : QObject(parent)
    , m_family(QString::fromStdString(FontController::GetFontForDisplayLanguage({}))) {
    if (const FontController* fonts = FontController::FindCurrent()) {
        fonts->CurrentDisplayFont()
            .Subscribe([this](const std::string& family) {
                m_family = QString::fromStdString(family);
                emit FamilyChanged();
            })
            .AddTo(m_lifetime);
    }
}

}  // namespace zorna

#include "moc_DisplayFont.cpp"
