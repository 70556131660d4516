#include "ui/kit/texts/FittingSize.h"

#include <QtQuick/private/qquicktext_p.h>

namespace zorna {

int FittingSize(QQuickText& label) {
    label.setFontSizeMode(QQuickText::Fit);
    label.forceLayout();
    const int size = label.fontInfo().property("pixelSize").toInt();
    label.setFontSizeMode(QQuickText::FixedSize);
    return size;
}

void SetPixelSize(QQuickText& label, int size) {
    QFont font = label.font();
    font.setPixelSize(size);
    label.setFont(font);
}

}  // namespace zorna
