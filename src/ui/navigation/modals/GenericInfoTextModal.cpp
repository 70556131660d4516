#include "ui/navigation/modals/GenericInfoTextModal.h"

namespace zorna {

GenericInfoTextModal& GenericInfoTextModal::SetContent(const std::string& key, const TextParameters& parameters) {
    m_text->Localize({key, parameters});
    return *this;
}

}  // namespace zorna

#include "moc_GenericInfoTextModal.cpp"
