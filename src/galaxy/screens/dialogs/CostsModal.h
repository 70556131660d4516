#pragma once

#include <QVariant>

#include "core/results/Localizable.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class ButtonSimple;
class ResourcesModel;
struct Cost;

/// Asks before something that costs resources, or says that there are not enough.
class CostsModal : public BaseModalWindow<CostsModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* contentText MEMBER m_contentText)
    Q_PROPERTY(zorna::ButtonSimple* yesButton MEMBER m_yesButton)
    Q_PROPERTY(zorna::ButtonSimple* noButton MEMBER m_noButton)
    Q_PROPERTY(bool isCovered MEMBER m_isCovered NOTIFY CostsChanged)
    /// `CostFace` each.
    Q_PROPERTY(QVariantList costs MEMBER m_costs NOTIFY CostsChanged)

public:
    using BaseModalWindow::BaseModalWindow;
    void InjectDependencies(const ResourcesModel& resources) { m_resources = &resources; }

    CostsModal& SetContent(const Localizable& text);
    CostsModal& SetCosts(const std::vector<Cost>& costs);
    /// Closes when what yes begins has ended.
    void Ask(std::function<Observable<Unit>()> yes);
    void SetBusy();

signals:
    void CostsChanged();

private:
    const ResourcesModel* m_resources = nullptr;
    LocalizedTextField* m_contentText = nullptr;
    ButtonSimple* m_yesButton = nullptr;
    ButtonSimple* m_noButton = nullptr;
    QVariantList m_costs;
    bool m_isCovered = true;
};

}  // namespace zorna
