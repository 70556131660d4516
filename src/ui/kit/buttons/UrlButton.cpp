#include "ui/kit/buttons/UrlButton.h"

#include "ui/kit/links/OpenLink.h"

namespace zorna {

void UrlButton::OnButtonClicked() {
    if (!m_url.isEmpty()) {
        OpenLink(m_url.toStdString());
    }
}

}  // namespace zorna

#include "moc_UrlButton.cpp"
