#include "planet/screens/book/TechnologyBookOverview.h"

#include "api/staticdata/StaticSettingsModel.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/EnumTable.h"
#include "core/enums/Technologies.h"
#include "core/enums/panels/TechnologiesPanels.h"
#include "planet/screens/book/BookEntries.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void TechnologyBookOverview::OnEnabled() {
    m_staticSettingsModel->IsLifeformEnabled()
        .Subscribe([this](bool hasLifeforms) { ShowTopics(hasLifeforms); })
        .WhileEnabled(this);
}

void TechnologyBookOverview::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {"Technology.Overview.Header"});
}

void TechnologyBookOverview::ShowTopics(bool hasLifeforms) {
    constexpr qsizetype kSigns = 7;
    m_topics.clear();
    for (const EnumMember& member : TableOf<BuildTypes>().Members()) {
        const auto types = static_cast<BuildTypes>(member.value);
        if (types == BuildTypes::Unknown || (IsLifeformFeature(types) && !hasLifeforms)) {
            continue;
        }
        BookTopic topic{types, QString::fromStdString(GetLocaKey(types)), {}};
        for (const StaticTechnologyPtr& technology : BookEntriesOf(types, *m_technologyModel)) {
            if (topic.Sprites.size() < kSigns) {
                topic.Sprites.append(QString::fromStdString(technology->GetSpriteName()));
            }
        }
        m_topics.append(QVariant::fromValue(topic));
    }
    emit TopicsChanged();
}

void TechnologyBookOverview::OnTopicClicked(int topic) {
    m_technologyModel->TechnologyTypes = m_topics.at(topic).value<BookTopic>().Types;
    Panels().GoTo(Game_HomePlanet_Technology_Group);
}

}  // namespace zorna

#include "moc_TechnologyBookOverview.cpp"
