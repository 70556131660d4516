#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class ILocalizationProvider;

/// What is allowed among players, in their language.
class Rules : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* text MEMBER m_rulesText)

public:
    void UpdateHeader(BaseHeader& header) override { header.ShowTitle({"LOCA_HEADER_RULES"}); }

protected:
    void OnEnabled() override;

private:
    Service<ILocalizationProvider> m_texts{this};
    LocalizedTextField* m_rulesText = nullptr;
};

}  // namespace zorna
