#include "core/results/Report.h"
#include "core/storage/MemoryPreferences.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "ui/cells/forms/EditDraft.h"
#include "ui/cells/forms/Form.h"
#include "ui/inputs/amounts/AmountInput.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/kit/buttons/ToggleButton.h"
#include "ui/kit/tests/KitTest.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

TEST(DraftTest, WhatThePlayerHasEnteredOutlivesARefresh) {
    Draft<int> draft(5);
    draft.Store(6);
    EXPECT_EQ(draft.Value().Value(), 6);
    draft.Edit(9);
    draft.Store(7);
    EXPECT_EQ(draft.Value().Value(), 9);
    EXPECT_TRUE(draft.IsModified().Value());
    // The value has been saved.
    draft.Store(9);
    EXPECT_FALSE(draft.IsModified().Value());
    draft.Edit(1);
    draft.Discard();
    EXPECT_EQ(draft.Value().Value(), 9);
    EXPECT_FALSE(draft.IsModified().Value());

    draft.Edit(1);
    EXPECT_FALSE(draft.IsOvertaken());
    draft.Store(3);
    EXPECT_TRUE(draft.IsOvertaken()) << "saving it would wipe what somebody else has stored";
    draft.Resume(1, 3);
    EXPECT_FALSE(draft.IsOvertaken());
}

TEST(DraftTest, WhatIsSavedIsShownAsTheServerHasIt) {
    Draft<int> probes(5);
    Drafts drafts;
    drafts.Add(probes);
    for (const int told : {50, 9999}) {
        probes.Edit(9999);
        const auto saved = drafts.Saving();
        probes.Store(told);
        saved();
        EXPECT_EQ(probes.Value().Value(), told);
        EXPECT_FALSE(probes.IsModified().Value());
    }
}

struct FormsTest : KitTest {
    MemoryPreferences Preferences;
    ManualClock Time;
    FrameLoop Frames;
    ToolTipController Toasts{Preferences};
    ToldOperations Told{Toasts};
};

TEST_F(FormsTest, ASwitchThatIsLeftAtOnceHasChangedItsDraft) {
    Show(
        "import Zorna.Forms\n"
        R"(SwitchRow { width: 300; toggle.objectName: "switch" })");
    auto& toggle = Find<ToggleButton>("switch");
    Draft<bool> draft;
    EditDraft(toggle, draft).AddTo(Ends);
    Press(toggle);
    EXPECT_TRUE(draft.Value().Value());
    // The change is taken back while the knob is on its way.
    draft.Discard();
    Animations.Run(200ms);
    Animations.Run(200ms);
    EXPECT_EQ(toggle.CurrentState(), ToggleButtonState::Inactive);
    // The name beside the switch belongs to it, and a press there is one press.
    Press(toggle, {-200, 0});
    EXPECT_TRUE(draft.Value().Value());

    Animations.Run(200ms);
    toggle.setProperty("moveDuration", 0);
    Press(toggle);
    EXPECT_FALSE(draft.Value().Value());
}

TEST_F(FormsTest, ADropdownAndAnAmountFollowTheirDrafts) {
    Show(
        "import Zorna.Choices\nimport Zorna.Inputs\n"
        R"(Column {
        DataDropdown { objectName: "choice" }
        AmountInput { objectName: "amount"; canBeZero: true }
    })");
    auto& choice = Find<DataDropdown>("choice");
    choice.Add("all", "", std::string("a"));
    choice.Add("none", "", std::string("n"));
    Draft<std::string> chosen("n");
    EditDraft(choice, chosen).AddTo(Ends);
    EXPECT_EQ(choice.ActiveIndex(), 1);
    choice.Field()->PickEntry(0);
    EXPECT_EQ(chosen.Value().Value(), "a");
    chosen.Discard();
    EXPECT_EQ(choice.GetCurrentOptionsText(), "none");

    auto& amount = Find<AmountInput>("amount");
    Draft<std::int64_t> probes(5);
    EditDraft(amount, probes).AddTo(Ends);
    amount.TextValue().SetValue("12");
    EXPECT_TRUE(probes.IsModified().Value());
    amount.TextValue().SetValue("5");
    EXPECT_FALSE(probes.IsModified().Value());
}

TEST_F(FormsTest, AFieldKeepsWhatWasRefused) {
    Services.BindInstance(Told);
    Show(
        "import Zorna.Forms\n"
        R"(FieldForm { objectName: "form"; width: 320; clears: true; buttonKey: "PlanetSettings.Rename" })");
    auto& form = Find<Form>("form");
    const auto& button = *form.findChild<ButtonSimple*>();
    std::vector<Subject<SuccessOrLocalizableError<>>> sent;
    form.SendWith([&] { return sent.emplace_back(); });
    form.Input().SetValue("Ravenna");
    Press(button);
    Press(button);
    // While the answer is on its way, the player can type, but not send that.
    form.Input().SetValue("Ravenna II");
    Press(button);
    ASSERT_EQ(sent.size(), 1U);
    sent[0].OnNext(AnyError(Localizable("LOCA_NAME_ALREADY_USED")));
    EXPECT_EQ(form.Input().GetValue(), "Ravenna II");
    EXPECT_FALSE(static_cast<PlainInput&>(form.Input()).IsErrorShown()) << "of a name that was not sent";
    Press(button);
    sent[1].OnNext(AnyError(Localizable("LOCA_NAME_ALREADY_USED")));
    EXPECT_TRUE(static_cast<PlainInput&>(form.Input()).IsErrorShown());
    Press(button);
    EXPECT_FALSE(static_cast<PlainInput&>(form.Input()).IsErrorShown());
    sent[2].OnNext(Success());
    EXPECT_EQ(form.Input().GetValue(), "");
    EXPECT_TRUE(button.IsInteractable());
    form.Input().SetMinTextLength(3);
    form.Input().SetValue("Ra");
    EXPECT_FALSE(button.IsInteractable());
}

}  // namespace
}  // namespace zorna
