#include "ui/cells/numbers/BuildFace.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildLists.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Technologies.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "planet/records/BuildListEntry.h"

namespace zorna {
namespace {

std::string TimeOf(const BuildListEntry& entry) {
    const bool isReady = entry.WasFinishedUponRetrieval || entry.IsFinished();
    // The last second is shown until it is over, as in every countdown.
    const std::string time =
        isReady ? "" : FormatTimeSpan(std::chrono::ceil<std::chrono::seconds>(entry.RemainingTimeSpan()));
    return time.empty() ? WordTables::Text("ConstructionItem.Finished") : time;
}

}  // namespace

BuildFace::BuildFace(const BuildListEntry& entry)
    : Target(QString::fromStdString(ToStringWithCulture(entry.IsUnitOrder() ? entry.Amount : entry.Level)))
    , Time(QString::fromStdString(TimeOf(entry)))
    , Progress(std::clamp(1 - static_cast<double>(entry.CompletionPercentage()), 0.0, 1.0))
    , Demolishes(entry.Mode == BuildMode::Demolish) {
    if (entry.Technology != nullptr) {
        Sprite = QString::fromStdString(entry.Technology->GetSpriteName());
        Name = QString::fromStdString(entry.Technology->Name);
    }
    if (entry.Types() == BuildTypes::Research || entry.Types() == BuildTypes::LifeformResearch) {
        Tone = "premium";
    }
}

}  // namespace zorna

#include "moc_BuildFace.cpp"
