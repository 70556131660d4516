#include "ui/navigation/links/WrittenText.h"

#include "core/collections/Texts.h"
#include "core/formatting/BBCodeReplacer.h"
#include "core/formatting/Links.h"

namespace zorna {

void WrittenText::SetWritten(const QString& written) {
    // A refresh that brings the same text lays out nothing anew.
    if (m_written == written) {
        return;
    }
    m_written = written;
    m_rest = written.toStdString();
    m_pieces.clear();
    ShowMore();
}

void WrittenText::ShowMore() {
    constexpr int kAtOnce = 5;
    for (int i = 0; i < kAtOnce && HasMore(); ++i) {
        const std::string piece(BeginOf(m_rest));
        m_pieces.append(QString::fromStdString(ParseUrlToRichTextLink(BBCodeReplacer::GetParsedString(piece))));
        m_rest.erase(0, piece.size());
    }
    emit Changed();
}

}  // namespace zorna

#include "moc_WrittenText.cpp"
