#include "ui/widgets/WidgetBase.h"

namespace zorna {

void WidgetBase::Show(const std::string& text) {
    m_text = QString::fromStdString(text);
    emit Changed();
}

void WidgetBase::Show(QVariantList images) {
    m_images = std::move(images);
    emit Changed();
}

}  // namespace zorna

#include "moc_WidgetBase.cpp"
