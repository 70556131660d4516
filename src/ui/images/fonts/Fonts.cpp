#include "ui/images/fonts/Fonts.h"

#include <QDir>
#include <QFontDatabase>
#include <QResource>

#include "core/logging/Log.h"

namespace zorna {
namespace {

/// The fonts that are asked, in this order, for a letter that Inter lacks. Texts hold the icons of the icon font as
/// letters.
const QStringList kOtherLetters{"Noto Sans", "Noto Sans Arabic", "Noto Sans Hebrew", "Noto Sans Thai",
    "Noto Sans Devanagari", "Noto Sans CJK JP", "Noto Sans CJK TC", "Noto Sans CJK SC", "Font Awesome 6 Free"};

}  // namespace

void LoadFonts() {
    const QDir fonts(":/content/fonts");
    for (const QString& name : fonts.entryList()) {
        // The fonts are read where they stand in the program.
        const QResource file(fonts.filePath(name));
        const auto* const data = reinterpret_cast<const char*>(file.data());
        if (QFontDatabase::addApplicationFontFromData(QByteArray::fromRawData(data, file.size())) < 0) {
            LogError("Fonts: cannot read " + name.toStdString());
        }
    }
    for (const char* family : {"Inter", "Inter Figures"}) {
        QFont::insertSubstitutions(family, kOtherLetters);
    }
}

}  // namespace zorna
