#pragma once

#include <QStringList>
#include <any>

#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

/// Something that a player can choose: a value of any type that compares, and the text that stands for it.
class SelectionValue {
public:
    template <std::equality_comparable T>
    SelectionValue(T value, std::string text)
        : m_value(std::move(value))
        , m_text(std::move(text))
        , m_equals([](const std::any& one, const std::any& other) {
            const T* const second = std::any_cast<T>(&other);
            return second != nullptr && *std::any_cast<T>(&one) == *second;
        }) {}

    /// The value as a `T`; none when it is of another type.
    template <class T>
    const T* As() const {
        return std::any_cast<T>(&m_value);
    }
    const std::string& Text() const { return m_text; }
    bool operator==(const SelectionValue& other) const { return m_equals(m_value, other.m_value); }

private:
    std::any m_value;
    std::string m_text;
    bool (*m_equals)(const std::any&, const std::any&);
};

/// Lets the player pick one value out of a list.
class SelectionModal : public BaseModalWindow<SelectionModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::ButtonSimple* confirmButton MEMBER m_confirmButton)
    Q_PROPERTY(QStringList options READ OptionTexts NOTIFY OptionsChanged)
    /// Whether each option is the chosen one. Equal values are chosen together.
    Q_PROPERTY(QList<bool> selected READ Selected NOTIFY SelectedChanged)

public:
    using ConfirmAction = std::function<void(const SelectionValue&)>;

    SelectionModal& SetHeader(const std::string& text);
    SelectionModal& SetConfirmButtonText(const std::string& text);
    SelectionModal& SetOptions(std::vector<SelectionValue> options);
    SelectionModal& SetSelectedValue(SelectionValue value);
    SelectionModal& SetConfirmAction(ConfirmAction action = {});

    void OnOptionClick(int option);
    /// Hands over the chosen value, if there is one, and closes the modal.
    void OnConfirmButtonClick();

    QStringList OptionTexts() const;
    QList<bool> Selected() const;

signals:
    void OptionsChanged();
    void SelectedChanged();

protected:
    void OnCreated() override;

private:
    ButtonSimple* m_confirmButton = nullptr;
    std::vector<SelectionValue> m_options;
    std::optional<SelectionValue> m_selectedOption;
    ConfirmAction m_onConfirmClick;
};

}  // namespace zorna
