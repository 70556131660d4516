#pragma once

#include "core/values/Progress.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna::General {

/// Shows how far something has come: as a part of a hundred, or as an amount or a time of its total.
class ProgressBar : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ProgressBarBase)
    Q_PROPERTY(zorna::LocalizedTextField* progressText MEMBER m_progressPercentageText)
    /// How far it is, from 0 to 1.
    Q_PROPERTY(double value READ Value NOTIFY ValueChanged)

public:
    Q_INVOKABLE void SetProgress(double percentage);
    void SetProgress(const Progress& progress);

signals:
    void ValueChanged();

private:
    double Value() const { return m_value; }
    void Show(const std::string& text, double value);

    LocalizedTextField* m_progressPercentageText = nullptr;
    double m_value = 0;
};

}  // namespace zorna::General
