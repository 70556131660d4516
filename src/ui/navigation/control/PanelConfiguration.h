#pragma once

#include <unordered_map>

#include "ui/navigation/panels/PanelConfig.h"

class QQuickItem;

namespace zorna {

class BasePanel;

/// The screens of a scene. Each screen is made when it is first asked for, and lives as long as the scene.
class PanelConfiguration {
public:
    explicit PanelConfiguration(const PanelList& configuration)
        : m_configuration(configuration) {}

    /// The item in which new panels stand until they are laid into a slot.
    void SetDefaultContentRoot(QQuickItem& root) { m_defaultContentRoot = &root; }
    /// The panel with this id; none when the scene does not have it.
    BasePanel* GetRegisteredPanel(PanelEnum panel);

private:
    const PanelList& m_configuration;
    QQuickItem* m_defaultContentRoot = nullptr;
    std::unordered_map<PanelEnum, BasePanel*> m_panelReferencePool;
};

}  // namespace zorna
