#pragma once

#include "core/streams/Subject.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

/// Types a text into a label, letter by letter, each time it comes into sight. The letters keep the size at which the
/// whole text fits.
class TypeWriter : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* label MEMBER m_text)
    Q_PROPERTY(QString fullText READ FullText WRITE SetFullText)

public:
    /// Sets the text. It may have markup, of which no tag is ever seen half.
    void FullTextToDisplay(std::string text) { m_fullTextToDisplay = std::move(text); }
    void StartNarration();
    /// Stops typing. The text stays as far as it has come.
    void StopNarration();
    void ResetCurrentText() { m_text->SetText(""); }
    /// Sets the speed. Each step shows one letter more.
    void UpdateDelay(double wordsPerSecond) { Delay = 1 / wordsPerSecond; }
    void CalculateOptimalTextPointSize();
    void ShowText(const std::string& textToShow);

    Observable<Unit> OnTypeWriterStarted() const { return m_started; }
    Observable<Unit> OnTypeWriterFinished() const { return m_finished; }

    /// How many seconds pass between two steps.
    double Delay = 0.02;

protected:
    void OnEnabled() override { StartNarration(); }
    void OnDisabled() override { StopNarration(); }

private:
    QString FullText() const { return QString::fromStdString(m_fullTextToDisplay); }
    /// Sets the text. If the label is in sight, it is typed anew.
    void SetFullText(const QString& text);
    void Step();

    LocalizedTextField* m_text = nullptr;
    std::string m_fullTextToDisplay;
    std::string m_typed;
    /// The places where the text may end while it is typed.
    std::vector<std::size_t> m_ends;
    std::size_t m_shown = 0;
    int m_largestSize = 0;
    Subscription m_measuring;
    Subscription m_nextStep;
    Subject<Unit> m_started;
    Subject<Unit> m_finished;
};

}  // namespace zorna
