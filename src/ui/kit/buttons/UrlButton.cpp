#include "ui/kit/buttons/UrlButton.h"

#include <QDesktopServices>
#include <QUrl>

namespace zorna {

void UrlButton::OnButtonClicked() {
    if (!m_url.isEmpty()) {
        QDesktopServices::openUrl(QUrl(m_url));
    }
}

}  // namespace zorna

#include "moc_UrlButton.cpp"
