#include "core/events/KeysOff.h"
#include "engine/input/PressKey.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/touch/Collider.h"
#include "ui/BackKey.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/PanelVeil.h"
#include "ui/ScreenTest.h"

namespace {
struct BackKey : ScreenTest {
  static Ref<BasePanel> Open(int depth) {
    const auto panel = GameObject::Create("Screen", PanelParent(PanelRoot::FixedSize));
    panel->Add<UiPanel>()->SetDepth(depth);
    return panel->Add<BasePanel>();
  }
  static Ref<Button> AddButton(BasePanel* panel, float x, float size = 60) {
    const auto button = GameObject::Create("Button", panel->gameObject);
    button->transform.SetLocalPosition({x, 0, 0});
    button->Add<Widget>()->SetSize(size, size);
    button->Add<Collider>();
    return button->Add<Button>();
  }
  static Ref<ClickListener> Wait(const Ref<Button>& button) {
    const auto clicks = ListenTo(button);
    clicks->EnableDeviceKeys();
    return clicks;
  }
  static bool Press() { return ApplicationEventManager::PressBackKey(); }
};
}  // namespace

TEST_F(BackKey, ReachesTheFrontScreenFirst) {
  const auto front = Wait(AddButton(Open(2), 100)), below = Wait(AddButton(Open(1), 0));
  EXPECT_TRUE(Press());
  EXPECT_EQ(front->Pop()->name, "AndroidBackButton");
  EXPECT_TRUE(below->IsEmpty());
  EXPECT_TRUE(Press());  // each listener takes one press
  EXPECT_FALSE(below->IsEmpty());
  EXPECT_FALSE(Press());
}

TEST_F(BackKey, ReachesNothingThatIsCoveredHiddenOrSuspended) {
  const auto screen = Open(1);
  const auto clicks = Wait(AddButton(screen, 0));
  const auto cover = Open(2);
  AddButton(cover, 0, 400);
  EXPECT_FALSE(Press()) << "a covered screen should not receive the back key";
  cover->Destroy();
  Step(1);

  for (const auto reason : {PanelVeil::Flow, PanelVeil::Suspension}) {
    PanelVeil::Set(screen, reason, true);
    EXPECT_FALSE(Press());
    PanelVeil::Set(screen, reason, false);
  }
  {
    const KeysOff pause(KeysOff::Which::BackKey), another(KeysOff::Which::BackKey);
    EXPECT_FALSE(Press());
  }
  EXPECT_TRUE(clicks->IsEmpty());
  EXPECT_TRUE(Press());
}

TEST_F(BackKey, CallsItsHandlerWhileScreenAndOwnerExist) {
  const auto panel = Open(1);
  const auto button = AddButton(panel, 0);
  int times = 0;
  {
    const auto owner = New<Object>();
    OnBackKey(panel, owner, [&] { ++times; });
    EXPECT_TRUE(Press() && Press());
    button->SetEnabled(false);  // as while the player is busy with something else
    EXPECT_TRUE(Press());
    const auto dialog = Wait(AddButton(Open(2), 200));
    EXPECT_TRUE(Press());
    EXPECT_FALSE(dialog->IsEmpty());
    panel->Hide(true);
    EXPECT_FALSE(Press());
    panel->Hide(false);
  }
  EXPECT_FALSE(Press());
  EXPECT_EQ(times, 3);
}

TEST_F(BackKey, ClosesAnOpenSheetBeforeThePage) {
  const auto page = Open(1);
  const auto button = AddButton(page, 0);
  const auto sheet = GameObject::Create("Sheet", page->gameObject);
  CloseOnBackKey(sheet, page, [&] { sheet->SetActive(false); });
  const auto clicks = Wait(button);  // later than the sheet
  const auto dialog = Open(2);
  const auto answer = Wait(AddButton(dialog, 0, 400));
  EXPECT_TRUE(Press());
  EXPECT_FALSE(answer->IsEmpty());
  EXPECT_TRUE(sheet->IsActive());
  dialog->Destroy();
  Step(1);
  EXPECT_TRUE(Press());
  EXPECT_FALSE(sheet->IsActive());
  EXPECT_TRUE(clicks->IsEmpty());
  EXPECT_TRUE(Press());
  EXPECT_FALSE(clicks->IsEmpty());
}

TEST_F(BackKey, DoesNotReachADialogThatJustOpened) {
  int times = 0;
  const auto below = Open(1);
  AddButton(below, 0);
  OnBackKey(below, world.Root(), [&] { ++times; });
  Step();
  const auto dialog = Wait(AddButton(Open(2), 100));
  Step(1);
  PressKey(KeyCode::Escape);
  EXPECT_TRUE(dialog->IsEmpty()) << "a dialog that just opened should not receive the back key";
  Step();
  PressKey(KeyCode::Escape);
  EXPECT_FALSE(dialog->IsEmpty());
  EXPECT_EQ(times, 0);
}
