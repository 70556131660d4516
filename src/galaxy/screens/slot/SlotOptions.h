#pragma once

#include <QVariant>

#include "galaxy/records/GalaxyView.h"
#include "galaxy/screens/slot/SlotPage.h"
#include "ui/kit/buttons/BusyPart.h"

namespace zorna {

class FleetPresetsModel;
class PlayerModel;
class ResourcesModel;
class SlotPages;
class Strangers;
class TechnologyModel;

/// A sign with its words, for what the sheet offers or counts.
class SlotSign {
    Q_GADGET
    QML_VALUE_TYPE(slotSign)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString glyph MEMBER Glyph)
    Q_PROPERTY(QString text MEMBER Text)
    /// What is counted, where the text is an amount; what is done, where the text does not say that.
    Q_PROPERTY(QString name MEMBER Name)
    Q_PROPERTY(bool off MEMBER IsOff)
    /// This sign is the next step of the introduction.
    Q_PROPERTY(bool asked MEMBER IsAsked)
    Q_PROPERTY(zorna::WorldFace world MEMBER World CONSTANT)

public:
    SlotSign() = default;
    bool operator==(const SlotSign&) const = default;
    SlotSign(const std::string& sign, const std::string& text, bool isOff = false);
    explicit SlotSign(const SlotCommand& command);
    explicit SlotSign(const SlotAmount& amount)
        : SlotSign(amount.Sign, amount.Text) {
        Name = QString::fromStdString(amount.Name);
    }

    QString Sprite;
    QString Glyph;
    QString Text;
    QString Name;
    bool IsOff = false;
    bool IsAsked = false;
    WorldFace World;
};

/// What stands at one position, a page for each part of it, and what can be done there.
class SlotOptions : public BusyPart {
    Q_OBJECT
    QML_NAMED_ELEMENT(SlotOptionsBase)
    /// `SlotSign` each.
    Q_PROPERTY(QVariantList parts MEMBER m_partSigns NOTIFY Changed)
    Q_PROPERTY(QVariantList commands MEMBER m_commands NOTIFY Changed)
    Q_PROPERTY(QVariantList amounts MEMBER m_amounts NOTIFY Changed)
    Q_PROPERTY(int part READ Part NOTIFY Changed)
    Q_PROPERTY(bool hasWorld READ HasWorld NOTIFY Changed)
    Q_PROPERTY(zorna::WorldFace world READ World NOTIFY Changed)
    Q_PROPERTY(QString sign READ Sign NOTIFY Changed)
    Q_PROPERTY(QString title READ Title NOTIFY Changed)
    Q_PROPERTY(QString detail READ Detail NOTIFY Changed)
    Q_PROPERTY(QString notice READ Notice NOTIFY Changed)
    Q_PROPERTY(QString noticeTone READ NoticeTone NOTIFY Changed)
    Q_PROPERTY(QString next READ Next NOTIFY Changed)
    Q_PROPERTY(bool nextOff READ IsNextOff NOTIFY Changed)
    Q_PROPERTY(bool nextAsked READ IsNextAsked NOTIFY Changed)
    Q_PROPERTY(bool hasPresets READ HasPresets NOTIFY Changed)
    // All pages leave room for what one of them has, so that nothing moves under the finger that turns them.
    Q_PROPERTY(bool roomForSigns MEMBER m_hasRoomForSigns NOTIFY Changed)
    Q_PROPERTY(QStringList nextOfAll MEMBER m_nextOfAll NOTIFY Changed)
    Q_PROPERTY(bool roomForPresets MEMBER m_hasRoomForPresets NOTIFY Changed)
    /// One of the pages has both signs and presets.
    Q_PROPERTY(bool roomForBoth MEMBER m_hasRoomForBoth NOTIFY Changed)

public:
    /// Shows a position, opened at this part, or at the first when there is no such part.
    void ShowPosition(const SystemObject& position, std::optional<SlotPart> part);
    /// Shows the same position as it is now.
    void Refresh(const SystemObject& position);
    std::int64_t Position() const { return m_position.Position; }

    Q_INVOKABLE void ChoosePart(int part);
    Q_INVOKABLE void Press(int command);
    Q_INVOKABLE void PressNext();
    /// Says what the sign of an amount stands for.
    Q_INVOKABLE void ExplainSign(int amount) { m_page.Amounts.at(static_cast<std::size_t>(amount)).Explain(); }

signals:
    /// A command that was given here has ended, and the player is done with the position.
    void done();  // NOLINT(readability-identifier-naming)
    /// A command leads to a screen from which the player comes back to go on here.
    void ledAside();  // NOLINT(readability-identifier-naming)

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    int Part() const;
    bool HasWorld() const { return m_page.World.has_value(); }
    WorldFace World() const { return m_page.World.value_or(WorldFace()); }
    QString Sign() const { return QString::fromStdString(m_page.Sign); }
    QString Title() const { return QString::fromStdString(m_page.Title); }
    QString Detail() const { return QString::fromStdString(m_page.Detail); }
    QString Notice() const { return QString::fromStdString(m_page.Notice); }
    QString NoticeTone() const { return QString::fromStdString(m_page.NoticeTone); }
    QString Next() const { return m_page.Next ? QString::fromStdString(m_page.Next->Text) : QString(); }
    bool IsNextOff() const { return m_page.Next && m_page.Next->IsOff; }
    bool IsNextAsked() const { return m_page.Next && m_page.Next->IsAsked(); }
    bool HasPresets() const { return m_page.HasPresets; }
    void TurnTo(SlotPart part);
    void ShowPage();
    /// Shows the page anew if the next step has changed, or what else can be done.
    void ShowNews();
    void Run(const SlotCommand& command);

    Service<const SlotPages> m_pages{this};
    Service<Strangers> m_strangers{this};
    Service<const PlayerModel> m_player{this};
    Service<const TechnologyModel> m_technologies{this};
    Service<const FleetPresetsModel> m_presets{this};
    Service<const ResourcesModel> m_resources{this};
    SystemObject m_position;
    std::vector<SlotPart> m_parts;
    SlotPart m_part = SlotPart::Planet;
    SlotPage m_page;
    bool m_hasRoomForSigns = false;
    QStringList m_nextOfAll;
    bool m_hasRoomForPresets = false;
    bool m_hasRoomForBoth = false;
    Subscription m_running;
    Subscription m_news;
    QVariantList m_partSigns;
    QVariantList m_commands;
    QVariantList m_amounts;
};

}  // namespace zorna
