#include "planet/screens/construction/queues/QueueItem.h"

#include <fmt/format.h>

#include "api/staticdata/records/Technology.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Markup.h"
#include "core/localization/ILocalizationProvider.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/controllers/IConstructionDialogs.h"
#include "planet/models/PlanetModel.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/components/Injects.h"
#include "ui/kit/countdown/CountdownTimer.h"

namespace zorna {
namespace {

const Injects<QueueItem> kInjects;

Localizable CancelQuestion(const BuildListEntry& entry) {
    const std::string name = EscapeMarkup(entry.Technology->Name);
    switch (entry.Types()) {
        case BuildTypes::Research: {
            const std::string place =
                entry.Planet ? EscapeMarkup(entry.Planet->Name) + " " + FormatWithBrackets(entry.Planet->Coordinates)
                             : "";
            return {"DeleteBuildListEntryModal.MessageResearch", {name, entry.Level, place}};
        }
        case BuildTypes::LifeformResearch:
            return {"DeleteBuildListEntryModal.MessageGlobalResearch", {name, entry.Level}};
        default:
            return {"DeleteBuildListEntryModal.MessageConstruction", {name, entry.Level, ""}};
    }
}

}  // namespace

void QueueItem::OnCreated() {
    m_cancelButton->OnClickAsObservable().Subscribe([this](Unit) { CancelEntry(); }).AddTo(m_lifetime);
}

void QueueItem::SetEntry(const BuildListEntry& entry) {
    m_entry = entry;
    if (entry.Technology) {
        m_sprite = QString::fromStdString(entry.Technology->GetSpriteName());
        m_name = QString::fromStdString(entry.Technology->Name);
    }
    m_isCancelable = entry.IsCancelable();
    m_isRunning = entry.IsInProgress();
    m_level = QString::fromStdString(
        entry.IsUnitOrder() ? fmt::format("{}/{}", entry.UnitsBuilt(), entry.Amount)
                            : ILocalizationProvider::Current().LocalizeKey("BuildListDetail.Level", {entry.Level}));
    m_timer->SetRemainingProvider([entry] { return entry.RemainingTimeSpan(); });
    emit EntryChanged();
}

void QueueItem::CancelEntry() {
    if (m_entry && m_entry->Technology && m_isCancelable) {
        m_dialogs->AskBefore({.Text = CancelQuestion(*m_entry), .IsDestructive = true}, [&buildLists = *m_buildListController, entry = *m_entry] {
            return buildLists.DeleteBuildListEntry(PlanetModel::GetBuildListTypeForEntry(entry), entry);
        });
    }
}

}  // namespace zorna

#include "moc_QueueItem.cpp"
