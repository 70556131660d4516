#include "ui/motion/TypeWriter.h"

#include <QTextBoundaryFinder>

#include "core/time/Clock.h"
#include "core/time/FrameLoop.h"
#include "ui/kit/texts/FittingSize.h"
#include "ui/motion/LessMotion.h"

namespace zorna {
namespace {

/// The ends of all parts of a text that show one letter more than the part before; the first shows none.
std::vector<std::size_t> EndsOfLetters(const std::string& markup) {
    const QString text = QString::fromStdString(markup);
    std::vector<std::size_t> ends{0};
    QTextBoundaryFinder letters(QTextBoundaryFinder::Grapheme, text);
    while (letters.toNextBoundary() > 0) {
        const qsizetype end = letters.position();
        const qsizetype tag = text.lastIndexOf('<', end - 1);
        const bool isInTag = tag >= 0 && text.indexOf('>', tag) >= end - 1;
        if (!isInTag) {
            ends.push_back(static_cast<std::size_t>(text.left(end).toUtf8().size()));
        }
    }
    ends.back() = markup.size();
    return ends;
}

}  // namespace

void TypeWriter::SetFullText(const QString& text) {
    if (text != FullText()) {
        FullTextToDisplay(text.toStdString());
        if (IsEnabledInHierarchy()) {
            StartNarration();
        }
    }
}

void TypeWriter::StartNarration() {
    StopNarration();
    CalculateOptimalTextPointSize();
    ShowText(m_fullTextToDisplay);
}

void TypeWriter::StopNarration() {
    m_measuring.Dispose();
    m_nextStep.Dispose();
}

void TypeWriter::CalculateOptimalTextPointSize() {
    m_measuring = EndOfFrame().Subscribe([this](std::int64_t) {
        m_largestSize = m_largestSize == 0 ? m_text->font().pixelSize() : m_largestSize;
        SetPixelSize(*m_text, m_largestSize);
        m_text->SetText(m_fullTextToDisplay);
        SetPixelSize(*m_text, FittingSize(*m_text));
        m_text->SetText(m_typed.substr(0, m_shown > 0 ? m_ends[m_shown - 1] : 0));
    });
}

void TypeWriter::ShowText(const std::string& textToShow) {
    m_typed = textToShow;
    m_ends = EndsOfLetters(textToShow);
    m_shown = WantsLessMotion(*this) ? m_ends.size() - 1 : 0;
    m_started.OnNext({});
    Step();
}

void TypeWriter::Step() {
    if (m_shown == m_ends.size()) {
        m_finished.OnNext({});
        return;
    }
    m_text->SetText(m_typed.substr(0, m_ends[m_shown]));
    ++m_shown;
    m_nextStep = Subscription(Clock::Current().After(
        std::chrono::round<Milliseconds>(std::chrono::duration<double>(Delay)), [this] { Step(); }));
}

}  // namespace zorna

#include "moc_TypeWriter.cpp"
