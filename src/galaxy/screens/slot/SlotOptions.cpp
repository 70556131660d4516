#include "galaxy/screens/slot/SlotOptions.h"

#include <algorithm>

#include "core/enums/EnumTexts.h"
#include "core/enums/Missions.h"
#include "core/enums/SpaceObjects.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/streams/Combine.h"
#include "core/time/FrameLoop.h"
#include "fleet/models/FleetPresetsModel.h"
#include "galaxy/screens/slot/SlotPages.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/Faces.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/texts/FontAwesomeHelper.h"
#include "ui/people/Strangers.h"

namespace zorna {
namespace {

SlotSign SignOf(SlotPart part, const SystemObject& position) {
    const auto text = [](const char* key) { return ILocalizationProvider::Current().LocalizeKey(key); };
    const auto world = [&](SpaceObjectType type, const char* key) {
        SlotSign sign("", text(key));
        sign.World = WorldFace(*position.Find(type));
        return sign;
    };
    switch (part) {
        case SlotPart::Planet:
            return world(SpaceObjectType::Planet, "Galaxy.Part.Planet");
        case SlotPart::Moon:
            return world(SpaceObjectType::Moon, "Galaxy.Part.Moon");
        case SlotPart::Debris:
            return {"debris", text("Galaxy.Part.Debris")};
        case SlotPart::Player:
            return {"ICON_Person", text("Galaxy.Part.Player")};
        case SlotPart::Free:
            return {"colonisation_flat", text("Galaxy.Part.Free")};
        default:
            return {"galaxy", text("Galaxy.Part.Space")};
    }
}

/// The text of the page's button, and whether it only answers why something cannot be done.
std::pair<std::string, bool> ButtonOf(const SlotPage& page) {
    return page.Next ? std::pair(page.Next->Text, page.Next->IsOff) : std::pair<std::string, bool>();
}

}  // namespace

SlotSign::SlotSign(const std::string& sign, const std::string& text, bool isOff)
    : Text(QString::fromStdString(text))
    , IsOff(isOff) {
    (FontAwesomeHelper::IsLetter(sign) ? Glyph : Sprite) = QString::fromStdString(sign);
}

SlotSign::SlotSign(const SlotCommand& command)
    : SlotSign(command.Sign, command.Text, command.IsOff) {
    IsAsked = command.IsAsked();
    if (std::ranges::find(command.Missions, MissionTypes::LifeformDiscovery) != command.Missions.end()) {
        Name = QString::fromStdString(Localize(MissionTypes::LifeformDiscovery));
    }
}

// What can be done with an occupier depends on whether he is a buddy or ignored, so that has to be known.
void SlotOptions::OnCreated() { m_strangers->Look(); }

void SlotOptions::OnEnabled() {
    WhenAny(m_strangers->OnKnown(), m_player->CurrentSpaceObjectId())
        .Subscribe([this](Unit) { ShowPage(); })
        .WhileEnabled(this);
    // What can be done changes when a ship has come home or the last one has left, with the resources and with the
    // chosen preset. That may be chosen while its page is still being shown, so this waits for the end of the frame.
    WhenAny(m_technologies->Technologies(), m_presets->SelectedFleetPreset, m_resources->LastResourcesUpdate())
        .Subscribe([this](Unit) { m_news = EndOfFrame().Subscribe([this](std::int64_t) { ShowNews(); }); })
        .WhileEnabled(this);
}

void SlotOptions::ShowNews() {
    if (m_parts.empty()) {
        return;
    }
    const SlotPage page = m_pages->Of(m_position, m_part);
    if (ButtonOf(page) != ButtonOf(m_page) ||
        !std::ranges::equal(page.Commands, m_page.Commands, {}, &SlotCommand::IsOff, &SlotCommand::IsOff)) {
        ShowPage();
    }
}

void SlotOptions::ShowPosition(const SystemObject& position, std::optional<SlotPart> part) {
    m_running.Dispose();
    TurnTo(part.value_or(SlotPart::Planet));
    Refresh(position);
}

void SlotOptions::TurnTo(SlotPart part) {
    m_part = part;
    if (part == SlotPart::Player) {
        m_strangers->Look();
    }
}

void SlotOptions::Refresh(const SystemObject& position) {
    m_position = position;
    m_parts = m_pages->PartsOf(position);
    if (std::ranges::find(m_parts, m_part) == m_parts.end() && !m_parts.empty()) {
        m_part = m_parts.front();
    }
    ShowPage();
}

int SlotOptions::Part() const { return static_cast<int>(std::ranges::find(m_parts, m_part) - m_parts.begin()); }

void SlotOptions::ChoosePart(int part) {
    const SlotPart chosen = m_parts.at(static_cast<std::size_t>(part));
    if (chosen == m_part) {
        return;
    }
    // What was ordered on the page before goes on, but closes the sheet no more.
    m_running.Dispose();
    TurnTo(chosen);
    ShowPage();
}

void SlotOptions::ShowPage() {
    if (m_parts.empty()) {
        return;
    }
    m_page = m_pages->Of(m_position, m_part);
    m_partSigns.clear();
    m_nextOfAll.clear();
    m_hasRoomForSigns = m_hasRoomForPresets = m_hasRoomForBoth = false;
    for (const SlotPart part : m_parts) {
        const SlotPage page = m_pages->Of(m_position, part);
        SlotSign sign = SignOf(part, m_position);
        sign.IsAsked = page.IsAsked() && !m_page.IsAsked();
        m_partSigns.append(QVariant::fromValue(sign));
        const bool hasSigns = !page.Commands.empty() || !page.Amounts.empty();
        m_hasRoomForSigns = m_hasRoomForSigns || hasSigns;
        m_hasRoomForPresets = m_hasRoomForPresets || page.HasPresets;
        m_hasRoomForBoth = m_hasRoomForBoth || (hasSigns && page.HasPresets);
        if (page.Next) {
            m_nextOfAll.append(QString::fromStdString(page.Next->Text));
        }
    }
    m_nextOfAll.removeDuplicates();
    m_commands = Faces<SlotSign>(m_page.Commands);
    m_amounts = Faces<SlotSign>(m_page.Amounts);
    emit Changed();
}

void SlotOptions::Press(int command) { Run(m_page.Commands.at(static_cast<std::size_t>(command))); }

void SlotOptions::PressNext() {
    if (m_page.Next) {
        Run(*m_page.Next);
    }
}

void SlotOptions::Run(const SlotCommand& command) {
    // The page with the command may change while it runs.
    const auto run = command.Run;
    // What is refused ends the visit to a world or a person, too, but not to a free place, nor to deep space when the
    // fleet was not sent at all.
    const bool isEmpty = m_part == SlotPart::Free || m_part == SlotPart::Space;
    const bool isLook = command.IsOff || command.IsLook;
    m_running = BusyUntil(*this, FirstOrNone(run()), [this, isLook, isEmpty](const auto& result) {
        if (!isLook && (result || !isEmpty)) {
            emit done();
        }
    });
    m_running.WhileEnabled(this);
}

}  // namespace zorna

#include "moc_SlotOptions.cpp"
