#include "ui/images/remote/DecodePicture.h"

#include <QBuffer>
#include <QImageReader>
#include <algorithm>

namespace zorna {
namespace {

/// The formats that are read. Those of drawings are left out, as they may refer to other files.
constexpr std::string_view kFormats[]{"png", "jpeg", "gif", "webp", "bmp", "ppm"};

}  // namespace

QImage AsScreensTakeIt(QImage image) {
    image.convertTo(QImage::Format_RGBA8888_Premultiplied);
    return image;
}

QImage DecodePicture(std::string_view bytes, int largestSide) {
    QByteArray data = QByteArray::fromRawData(bytes.data(), static_cast<qsizetype>(bytes.size()));
    QBuffer buffer(&data);
    buffer.open(QIODevice::ReadOnly);
    QImageReader reader(&buffer);
    if (std::ranges::find(kFormats, reader.format().toStdString()) == std::end(kFormats)) {
        return {};
    }
    const QSize size = reader.size();
    if (std::max(size.width(), size.height()) > largestSide) {
        reader.setScaledSize(size.scaled(largestSide, largestSide, Qt::KeepAspectRatio).expandedTo({1, 1}));
    }
    reader.setAutoTransform(true);
    return AsScreensTakeIt(reader.read());
}

}  // namespace zorna
