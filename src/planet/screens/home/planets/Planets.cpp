#include "planet/screens/home/planets/Planets.h"

#include "core/storage/CustomPlanetSortOrder.h"
#include "core/time/FrameLoop.h"
#include "planet/screens/home/planets/PlanetItem.h"
#include "player/models/PlayerModel.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/layouts/FlowLayoutGroup.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {

void Planets::OnEnabled() {
    m_player->SpaceObjects()
        .Subscribe([this](const SpaceObjects&) {
            // While the player sorts the planets, none of them moves by itself.
            if (!m_isSorting) {
                CreateSpaceObjectEntries();
            }
        })
        .WhileEnabled(this);
    m_layout->OnMoved().Subscribe([this](FlowLayoutGroup::Move move) { move.ApplyTo(m_order); }).WhileEnabled(this);
    EndOfFrame().Subscribe([this](std::int64_t) { ShowCurrentPlanet(); }).WhileEnabled(this);
    m_leadBack = Panels().WhileHere([this] {
        Foothold::StandOn(*GameHeader()->HeaderButton());
        Foothold::GoBack();
    });
}

void Planets::OnDisabled() {
    CancelSorting();
    if (Foothold::IsInside(*this)) {
        m_leadBack();
    }
}

void Planets::CancelSorting() {
    if (std::exchange(m_isSorting, false)) {
        m_planetIds.clear();
        emit ListChanged();
        emit SortingChanged();
        CreateSpaceObjectEntries();
    }
}

void Planets::CreateSpaceObjectEntries() {
    QVariantList ids;
    if (const auto& player = m_player->Player().Value()) {
        for (const Player::SpaceObject* planet : player->SortedPlanets()) {
            ids.append(static_cast<double>(planet->Id));
        }
    }
    const bool isInLines = m_player->SpaceObjects()->size() >= PlanetAmountForListView;
    if (ids != m_planetIds || isInLines != m_isInLines) {
        m_planetIds = ids;
        m_isInLines = isInLines;
        emit ListChanged();
    }
}

void Planets::ShowCurrentPlanet() {
    const IGameHeader* header = GameHeader();
    const bool isReaderInHeader = header != nullptr && Foothold::IsOn(*header->HeaderButton());
    const std::int64_t current = m_player->CurrentSpaceObjectId().Value();
    for (const PlanetItem* item : TransformExtensions::GetComponentsInRealChildren<PlanetItem>(*m_layout)) {
        const bool isReaderLed = isReaderInHeader && item->IsIdInGroup(current);
        if (isReaderLed) {
            Foothold::Change({.Next = item->CurrentButton()});
        }
        if (m_isInLines && (isReaderLed || item->PlanetId() == current)) {
            ScrollRectExtensions::FocusOnItem(*m_scrollView, *item, std::chrono::milliseconds(300))
                .Subscribe([](Unit) {})
                .WhileEnabled(this);
        }
    }
}

void Planets::EnableSortMode() {
    m_isSorting = true;
    m_order.clear();
    for (const QVariant& id : m_planetIds) {
        m_order.push_back(static_cast<std::int64_t>(id.toDouble()));
    }
    emit SortingChanged();
}

void Planets::DisableSortMode() {
    m_isSorting = false;
    if (const auto& player = m_player->Player().Value()) {
        CustomPlanetSortOrder::GetInstance(player->PlatformAccountId).Save(m_order);
    }
    emit SortingChanged();
    CreateSpaceObjectEntries();
}

}  // namespace zorna

#include "moc_Planets.cpp"
