#pragma once

#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

/// A modal with a title and a text.
class GenericInfoTextModal : public BaseModalWindow<GenericInfoTextModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* text MEMBER m_text)

public:
    GenericInfoTextModal& SetHeader(const std::string& key, const TextParameters& parameters = {}) {
        return SetTitle(key, parameters);
    }
    GenericInfoTextModal& SetContent(const std::string& key, const TextParameters& parameters = {});

private:
    LocalizedTextField* m_text = nullptr;
};

}  // namespace zorna
