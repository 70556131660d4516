#include "ui/cells/numbers/TechnologyFace.h"

#include "api/staticdata/records/Technology.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Technologies.h"
#include "core/formatting/Numbers.h"
#include "core/values/GameColor.h"
#include "planet/records/PlanetTechnology.h"

namespace zorna {

TechnologyFace::TechnologyFace(const PlanetTechnology& technology)
    : IsLocked(!technology.RequirementsMet) {
    const bool hasLevels = technology.IsBuilding() || technology.IsResearch();
    Level = QString::fromStdString(ToStringWithCulture(hasLevels ? technology.Level : technology.Amount));
    if (technology.Types == BuildTypes::Research && technology.BonusLevel > 0) {
        Bonus = QString::fromStdString(
            GameColor::InThemeColor("good", "(+" + ToStringWithCulture(technology.BonusLevel) + ")"));
    }
    if (technology.Technology != nullptr) {
        Sprite = QString::fromStdString(technology.Technology->GetSpriteName());
        Name = QString::fromStdString(technology.Technology->Name);
    }
}

}  // namespace zorna

#include "moc_TechnologyFace.cpp"
