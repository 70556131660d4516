#include "ui/navigation/links/WrittenText.h"

#include "core/formatting/BBCodeReplacer.h"
#include "core/formatting/Links.h"

namespace zorna {

void WrittenText::SetWritten(const QString& written) {
    // A refresh often brings the same text, which need not be laid out anew.
    if (m_written == written) {
        return;
    }
    m_written = written;
    m_text = ForumText(written.toStdString());
    m_pieces.clear();
    ShowMore();
}

void WrittenText::ShowMore() {
    constexpr int kAtOnce = 5;
    for (int i = 0; i < kAtOnce && HasMore(); ++i) {
        std::string piece = m_text.Next();
        // The next piece begins a new line by itself, so the line break between them is left out.
        if (HasMore() && piece.ends_with('\n')) {
            piece.pop_back();
        }
        m_pieces.append(QString::fromStdString(ParseUrlToRichTextLink(BBCodeReplacer::GetParsedString(piece))));
    }
    emit Changed();
}

}  // namespace zorna

#include "moc_WrittenText.cpp"
