#include "fleet/screens/widgets/FleetWidget.h"

#include "account/models/SettingsModel.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/localization/WordTables.h"
#include "core/streams/Combine.h"
#include "core/time/Clock.h"
#include "core/time/TimerWithFocus.h"
#include "fleet/controllers/FleetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kBetweenChecks = 30s;

/// Whether the server would say the same of both orders.
bool IsSame(const OneTapFleets::Order& order, const OneTapFleets::Order& other) {
    const auto askedOf = [](const OneTapFleets::Order& each) {
        return std::tuple(each.Fleet->ToLocation.Value(), each.Fleet->ToLocationType.Value(), each.Mission, each.Speed,
            each.HoldingTime, each.Fleet->ShipsOnMission.Entries().Value());
    };
    return order.Fleet && other.Fleet && askedOf(order) == askedOf(other);
}

}  // namespace

void FleetWidget::RefreshWidget() {
    m_lifetime.Clear();
    // Earlier answers were about the setup before.
    IsValid = false;
    m_isImpossible = false;
    m_lacksFuel = false;
    m_asked = nullptr;
    m_with.Technologies.Technologies()
        .Subscribe([this](const auto&) {
            // The planet's ships have changed, so a flight may have become possible that lacked more than fuel. The
            // server is asked again, also if it is being asked now.
            if (!IsValid && !m_lacksFuel) {
                m_asked = nullptr;
            }
        })
        .AddTo(m_lifetime);
    Changes()
        .Subscribe([this](Unit) {
            Update();
            if (!IsValid && m_setup.IsComplete && m_asked != m_order.Fleet) {
                CheckTarget();
            }
        })
        .AddTo(m_lifetime);
    m_with.Resources.Deuterium()
        .Subscribe([this](const auto&) {
            const auto* speed = m_order.Fleet ? OneTapFleets::Offered(m_order) : nullptr;
            if (speed != nullptr && HasFuelFor(*speed) == m_lacksFuel) {
                Update();
            }
        })
        .AddTo(m_lifetime);
    TimerWithFocus(kBetweenChecks, kBetweenChecks).Subscribe([this](std::int64_t) { CheckTarget(); }).AddTo(m_lifetime);
}

Observable<Unit> FleetWidget::Changes() const {
    return WhenAny(m_with.Technologies.Technologies(), m_with.Planet.CurrentSpaceObject());
}

bool FleetWidget::IsOnVacation() const {
    const auto& vacation = m_with.Settings.Vacation().Value();
    return vacation && vacation->Enabled;
}

void FleetWidget::Update() {
    OneTapFleets::Order order;
    m_setup = Read(order);
    if (!IsSame(order, m_order)) {
        m_order = std::move(order);
    } else if (OneTapFleets::Offered(m_order) != nullptr) {
        // There may be fuel by now.
        Judge();
    }
    IsValid = IsValid && m_setup.IsComplete;
    IsWorking = m_isSending || m_setup.IsAwaited;
    ShowText();
}

void FleetWidget::ShowText() {
    const Localizable text =
        m_setup.IsComplete && m_lacksFuel ? Localizable("General.MissingResources", {Localize(ResourceType::Deuterium)})
                                          : m_setup.Text;
    Show(text.Key.empty() ? "" : WordTables::Text(text.Key, text.Parameters));
}

void FleetWidget::Judge() {
    const auto* speed = OneTapFleets::Offered(m_order);
    IsValid = speed != nullptr && HasFuelFor(*speed);
    m_isImpossible = !IsValid;
    m_lacksFuel = speed != nullptr && !IsValid;
}

void FleetWidget::CheckTarget() {
    if (!m_setup.IsComplete || IsOnVacation()) {
        return;
    }
    m_asked = m_order.Fleet;
    m_with.Fleets.CheckTarget(*m_order.Fleet)
        .Subscribe([this, fleet = m_order.Fleet](const CheckTargetResponse& response) {
            if (fleet != m_order.Fleet) {
                return;
            }
            if (response.Get<General::Error>() == nullptr) {
                Judge();
                ShowText();
            } else {
                // A failed request says nothing of the flight, so the server is asked again.
                m_asked = nullptr;
            }
        })
        .AddTo(m_lifetime);
}

void FleetWidget::ActivateWidget() {
    if (IsOnVacation()) {
        m_with.Toasts.ShowInfoForKey("LOCA_MARKET_ERRORS_PLAYER_IS_ON_VACATION");
    } else if (!m_setup.IsComplete || m_isImpossible) {
        emit SetupAsked();
    } else {
        IsWorking = m_isSending = true;
        emit Changed();
        m_sending = m_with.Sending.Send(m_order).OnEnd([this] {
            m_isSending = false;
            // The next fleet begins with nothing of this one.
            m_order = {};
            Update();
            CheckTarget();
        });
    }
}

}  // namespace zorna
