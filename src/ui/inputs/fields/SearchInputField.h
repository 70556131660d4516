#pragma once

#include <QQuickItem>

#include "core/streams/ReactiveProperty.h"
#include "ui/inputs/fields/InputField.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// A search box. Its one button lets the player type into an empty box, and empties any other.
class SearchInputField : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(SearchInputFieldBase)
    Q_PROPERTY(zorna::InputField* input MEMBER m_input)
    Q_PROPERTY(zorna::Pressable* button MEMBER m_button)
    Q_PROPERTY(QString buttonText READ ButtonText NOTIFY ButtonTextChanged)

public:
    static constexpr std::string_view SearchIcon = "\uF002";
    static constexpr std::string_view ClearIcon = "\uF00D";

    /// Follows every change of the text.
    const ReactiveProperty<std::string>& Search();
    Q_INVOKABLE void Clear();
    Q_INVOKABLE void Select() { m_input->Activate(); }

signals:
    void ButtonTextChanged();

protected:
    void OnEnabled() override;

private:
    QString ButtonText() const;

    InputField* m_input = nullptr;
    Pressable* m_button = nullptr;
    ReactiveProperty<std::string> m_search;
    Subscription m_changes;
};

}  // namespace zorna
