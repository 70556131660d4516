#pragma once

#include <QQmlEngine>
#include <QValidator>

namespace zorna::TextValidator {

/// Lets whole numbers in as the player's culture writes them. Of a pasted text the number stays.
class WholeNumber : public QValidator {
    Q_OBJECT
    QML_ELEMENT

public:
    using QValidator::QValidator;
    State validate(QString& text, int& caret) const override;
};

}  // namespace zorna::TextValidator
