/*
 * Drives the settings screens, the tabbed one and the desktop one, by clicks and key presses on
 * simulated time. A test opens a screen, changes rows found by their visible text, leaves or
 * applies, and then checks the options, the player, the settings file or the calls that reached
 * the test server. Where the look matters, Show takes a picture of the panel and expects
 * CheckPanel to report nothing.
 */
#include <gmock/gmock.h>

#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "engine/draw/Camera.h"
#include "engine/files/Settings.h"
#include "engine/files/UserFiles.h"
#include "engine/input/PressKey.h"
#include "engine/ui/Label.h"
#include "engine/ui/templates/PanelCheck.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/header/HeaderCommand.h"
#include "net/SignedInTest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "options/OptionsDesktopCommand.h"
#include "options/OptionsDesktopPanel.h"
#include "options/TopOptionsPanel.h"
#include "options/display/ScreenResolutionPreviewPanel.h"
#include "shop/equipment/EquipmentSavedPanel.h"
#include "state/player/PlayerLogic.h"
#include "ui/widgets/Tooltips.h"

namespace {
using OptionsLogic::Options;
using Result = TopOptionsCommand::CommandResult;

// Robin is signed in and opens the settings.
struct OptionsScreen : SignedInScreenTest {
  OptionsScreen() { GameObject::Create("Camera", world.Root())->Add<Camera>()->background = Color(0.04f, 0.2f, 0.24f); }
  // Waits until the panel exists and then gives it time to settle, so that callers can click right
  // away. The command is returned because its result and its end are checked later.
  template <class Command, class Panel>
  Ref<Command> Open() {
    const auto screen = Command::Create(nullptr);
    screen->Run();
    RunUntil([&] { return Find<Panel>(); });
    Pass();
    return screen;
  }
  Ref<TopOptionsCommand> OpenTabs() { return Open<TopOptionsCommand, TopOptionsPanel>(); }

  // The default of 20 frames at 0.05 is one second of simulated time.
  void Pass(int frames = 20) {
    while (frames-- > 0) world.Step(0.05);
  }
  void Click(const char* name) {
    GameObject* object = world.Root()->FindByName(name);
    // ASSERT_TRUE leaves only this function, so after a missing object the test goes on without
    // the click.
    ASSERT_TRUE(object) << name;
    UiInput::Click(object);
    Pass();
  }
  // Finds the row above a label with this text, passing over equal labels that have no such row.
  // It throws instead of returning null, so callers may use the result without a check.
  template <class Row>
  Row* FindRow(const std::string& name) {
    for (const auto* label : world.Root()->FindAllInChildren<Label>()) {
      if (label->Text() != name) continue;
      if (auto* row = label->gameObject->FindInParents<Row>()) return row;
    }
    throw std::out_of_range(name);
  }
  void ClickTile(const std::string& header) {
    UiInput::Click(FindRow<OptionSelector>(header)->gameObject);
    Pass();
  }
  void WaitForEnd(const Ref<BaseCommand>& screen) {
    RunUntil([&] { return !screen->IsRunning(); });
  }
  void Show(const std::string& name, const Component* panel) {
    Photograph(name);
    EXPECT_THAT(CheckPanel(Ref<GameObject>(panel->gameObject)), testing::IsEmpty()) << name;
  }
};
}  // namespace

TEST_F(OptionsScreen, HasATabForEachKind) {
  OpenTabs();
  Show("options homeButton", Find<TopOptionsPanel>());
  for (const std::string tab : {"graphicButton", "audioButton", "deviceButton", "accountButton", "faqButton"}) {
    Click(tab.c_str());
    Show("options " + tab, Find<TopOptionsPanel>());
  }
}

TEST_F(OptionsScreen, TellsTheServerOnlyWhatHasChanged) {
  auto screen = OpenTabs();
  Click("ButtonBack");
  WaitForEnd(screen);
  // Opening and leaving without a change must send nothing; a sum of 0 means that each of the
  // three counts is 0.
  EXPECT_EQ(CallsOf("SetPlayerPreferences") + CallsOf("SetCountDoraVezShots") + CallsOf("setlanguageid"), 0);
  // The first screen goes before the second opens, because Click looks up names in the whole World
  // and could find the old buttons.
  screen->Destroy();
  Pass();

  screen = OpenTabs();
  ClickTile("Automatic passes");
  ClickTile("Language");
  Click("graphicButton");
  ClickTile("Shot pal");
  Click("ButtonBack");
  WaitForEnd(screen);
  EXPECT_EQ(screen->result, Result::None);
  EXPECT_EQ(CallsOf("SetPlayerPreferences"), 1);
  EXPECT_EQ(CallsOf("SetCountDoraVezShots"), 1);
  EXPECT_EQ(CallsOf("SetCountRuvizuDidPutts"), 0);
  EXPECT_EQ(CallsOf("setlanguageid"), 1);
  EXPECT_FALSE(PlayerLogic::CurrentPlayer()->countDoraVezShots);
}

TEST_F(OptionsScreen, SignsOutWhenThePlayerIsSure) {
  const auto screen = OpenTabs();
  Click("accountButton");
  Click("logOutButton");
  Click("cancelButton");
  EXPECT_TRUE(screen->IsRunning());
  Click("logOutButton");
  Click("confirmButton");
  WaitForEnd(screen);
  EXPECT_EQ(screen->result, Result::Logout);
}

TEST_F(OptionsScreen, GuestsAreAskedToSaveTheirAccountAndComeBack) {
  // With this set, logOutButton leads to a page with a backButton rather than to the question of
  // the test above.
  Settings::SetInt(PlayerPrefsKey::UnBindedPlayer, 1);
  const auto screen = OpenTabs();
  const GameObject* header = HeaderCommand::Create(nullptr)->BackButtonFTEReference();
  Click("accountButton");
  Click("logOutButton");
  Show("options guest", Find<TopOptionsPanel>());
  EXPECT_FALSE(header->IsActiveInTree());
  Click("backButton");
  Show("options guest again", Find<TopOptionsPanel>());
  EXPECT_TRUE(header->IsActiveInTree());
  Click("ButtonBack");
  WaitForEnd(screen);
  EXPECT_EQ(screen->result, Result::None);
}

TEST_F(OptionsScreen, DesktopSettingsChangeOnlyWhenApplied) {
  const auto screen = Open<OptionsDesktopCommand, OptionsDesktopPanel>();
  const auto* panel = Find<OptionsDesktopPanel>();
  Show("options desktop", panel);
  auto* const holeInfo = FindRow<OptionSelectorSimpleEntry>("Hole info")->gameObject;
  // Selection alone, without a click, opens the tooltip; it closes as soon as the selection is
  // cleared, with no frame in between.
  UiInput::Select(holeInfo->FindByName("tooltipButton"));
  Pass();
  Photograph("options desktop explained");
  EXPECT_TRUE(holeInfo->FindInChildren<ToolTipEntry>()) << "keyboard selection should open the tooltip";
  UiInput::Select(nullptr);
  EXPECT_FALSE(holeInfo->FindInChildren<ToolTipEntry>());
  UiInput::Click(FindRow<OptionSelectorSimpleEntry>("Chat")->gameObject->FindByName("rightArrow"));
  Pass();
  // The new value can already be read before it is applied, and IsPanelDirty tells that it can
  // still be undone.
  EXPECT_TRUE(Options().chatEnabled.Get());
  EXPECT_TRUE(panel->IsPanelDirty());
  Click("ButtonBack");
  // ButtonClose only closes the question and keeps the screen; ButtonYes below leaves the screen
  // and takes the change back.
  Click("ButtonClose");
  EXPECT_TRUE(screen->IsRunning());
  Click("ButtonBack");
  Click("ButtonYes");
  WaitForEnd(screen);
  EXPECT_FALSE(Options().chatEnabled.Get());
  EXPECT_EQ(CallsOf("SetPlayerPreferences"), 0);
  EXPECT_THAT(*UserFiles::Read("settings"), testing::HasSubstr("CHATENABLED=0"))
      << "the settings should be written to the file at once";
}

TEST_F(OptionsScreen, DesktopDefaultsSkipSettingsFixedByTheRound) {
  const auto& player = PlayerLogic::CurrentPlayer();
  // Option and player get the same value in one statement, so that they agree at the start and the
  // restored default is a real change to send.
  Options().doraVezEnabled.Set(player->countDoraVezShots = false);
  Options().onlineAvailability.Set(player->visibility = 0);
  Options().swingMeterOption.Set(OptionsLogic::SwingMeterOption::Left);
  Options().unitMeasurement.Set(OptionsLogic::Unit::Metric);
  Options().chatEnabled.Set(false);
  std::optional<OptionsLogic::SwingMeterOption> heard;
  OptionsLogic::OnSwingMeterChange->Add(world.Root(), [&](auto side) { heard = side; });
  const auto checkUnits = [&] { EXPECT_EQ(Options().unitMeasurement.Get(), OptionsLogic::Unit::Metric); };
  // The units listener gets an owner of its own, so RemoveAll can take it away before the main
  // menu case, where the units do change and its check would fail.
  const auto units = New<Object>();
  OptionsLogic::OnUnitMeasurementChange->Add(units, checkUnits);

  const auto restoreIn = [&](OptionsLogic::OpenedIn place) {
    const auto screen = OptionsDesktopCommand::Create(nullptr);
    // The place has to be set between Create and Run, which is why Open is not used here.
    screen->openedIn = place;
    screen->Run();
    RunUntil([&] { return Find<OptionsDesktopPanel>(); });
    Pass();
    Click("restoreDefaultsButton");
    Click("ButtonConfirm");
    RunUntil([&] { return Find<EquipmentSavedPanel>(); });
    screen->Destroy();
    // 60 frames are 3 seconds, time for the notice to go, so that the next wait does not end on
    // the old one.
    Pass(60);
  };
  // During a round the shot pal, the availability and the swing meter go back to their defaults,
  // while units and chat keep the player's values.
  restoreIn(OptionsLogic::OpenedIn::Game);
  EXPECT_TRUE(player->countDoraVezShots);
  EXPECT_EQ(CallsOf("SetCountDoraVezShots"), 1);
  EXPECT_EQ(CallsOf("SetAvailability"), 1);
  EXPECT_EQ(player->visibility, 1);
  EXPECT_EQ(heard, OptionsLogic::SwingMeterOption::Right);
  EXPECT_EQ(Options().unitMeasurement.Get(), OptionsLogic::Unit::Metric);
  EXPECT_FALSE(Options().chatEnabled.Get());
  OptionsLogic::OnUnitMeasurementChange->RemoveAll(units);
  restoreIn(OptionsLogic::OpenedIn::MainMenu);
  EXPECT_EQ(Options().unitMeasurement.Get(), OptionsLogic::Unit::Standard);
  EXPECT_TRUE(Options().chatEnabled.Get());
}

TEST_F(OptionsScreen, FullDiskShowsThatSettingsWereNotSaved) {
  OpenTabs();
  Options().chatEnabled.Set(false);
  const auto folder = UserFiles::Folder();
  // /dev/full is a device and not a folder, so nothing can be created below it and the save fails.
  UserFiles::SetFolder("/dev/full/nowhere");
  Click("ButtonBack");
  RunUntil([&] { return Find<EquipmentSavedPanel>(); });
  UserFiles::SetFolder(folder);
  const auto labelOf = [](const EquipmentSavedPanel* notice) { return notice->gameObject->FindInChildren<Label>(); };
  EXPECT_EQ(labelOf(Find<EquipmentSavedPanel>())->Text(), StringTable::GetString("optionsNotSaved"));
  // Each language gets a fresh notice, destroyed before the next is made, so that the pictures
  // don't overlap.
  for (const std::string language : {"en", "de", "fr", "es"}) {
    StringTable::SetLanguageByCode(language);
    const auto notice = CreateEquipmentSavedPanel();  // stays open for its picture
    labelOf(&*notice)->SetText(StringTable::GetString("optionsNotSaved"));
    Show("options no room " + language, &*notice);
    notice->Destroy();
  }
}

TEST_F(OptionsScreen, DesktopTitleFollowsTheLanguage) {
  Open<OptionsDesktopCommand, OptionsDesktopPanel>();
  const auto title = [&] {
    const auto labels = world.Root()->FindAllInChildren<Label>();
    // The label is found by its object's name, as the text is what changes; without such a label
    // the title is empty.
    const auto found = std::ranges::find(labels, "headerLabel", [](const Label* one) { return one->gameObject->name; });
    return found == labels.end() ? "" : (*found)->Text();
  };
  EXPECT_EQ(title(), "Settings");
  UiInput::Click(FindRow<OptionSelectorSimpleEntry>("Language")->gameObject->FindByName("rightArrow"));
  Pass();
  Click("applyButton");
  RunUntil([&] { return Find<EquipmentSavedPanel>(); });
  Pass(60);
  Show("options desktop translated", Find<OptionsDesktopPanel>());
  // Makes sure that the translation differs, or the next check would pass with an unchanged title.
  EXPECT_NE(StringTable::GetString("Generic.settings"), "Settings");
  EXPECT_EQ(title(), StringTable::GetString("Generic.settings"));
}

TEST_F(OptionsScreen, DesktopDisplayChangesThoughTheServerFails) {
  Open<OptionsDesktopCommand, OptionsDesktopPanel>();
  for (const char* row : {"Display", "Language"}) {
    UiInput::Click(FindRow<OptionSelectorSimpleEntry>(row)->gameObject->FindByName("rightArrow"));
  }
  // The fault hits the language call alone; the new display setting must still reach its preview
  // once the error is closed.
  server.Fault("operation=setlanguageid&kind=status&value=500&times=0");
  Click("saveAndCloseButton");
  RunUntil([&] { return Find<ErrorDialogPanel>(); });
  UiInput::Click(Find<ErrorDialogPanel>()->gameObject->FindByName("Button2_2"));  // "Close"
  RunUntil([&] { return Find<ScreenResolutionPreviewPanel>(); });
}

TEST_F(OptionsScreen, NoticeNamesTheActionThatLosesItsKey) {
  Open<OptionsDesktopCommand, OptionsDesktopPanel>();
  auto* const back = Find<OptionSelectorKeybinding>();
  const auto notice = [&] { return Find<EquipmentSavedPanel>(); };
  back->TryBindKey(KeyCode::Escape);  // its present key
  EXPECT_FALSE(notice());
  // V belongs to the aimer's visibility, so the notice must name that action.
  back->TryBindKey(KeyCode::V);
  ASSERT_TRUE(notice());
  EXPECT_THAT(notice()->gameObject->FindInChildren<Label>()->Text(),
              testing::HasSubstr(StringTable::GetString("Keybindings.AimerVisibility")));
}

TEST_F(OptionsScreen, NavigationKeysCanBeBound) {
  const auto screen = Open<OptionsDesktopCommand, OptionsDesktopPanel>();
  const auto* row = Find<OptionSelectorKeybinding>();
  GameObject* const button = row->gameObject->FindByName("rebindButton");
  // The limit of 200 keeps the loop from running forever if the button can't be reached.
  for (int step = 0; step < 200 && UiInput::Selected() != button; ++step) PressKey(KeyCode::Tab);
  Pass();
  auto* const list = button->FindInParents<ScrollView>();
  const float place = list->DragAmount().y;
  // These keys also move or press the selection. The first Return starts the binding and the next
  // key must be taken as its value, so the selection and the scroll position stay where they were.
  for (const KeyCode key : {KeyCode::Space, KeyCode::Tab, KeyCode::Return}) {
    PressKey(KeyCode::Return);
    PressKey(key);
    Pass();
    EXPECT_EQ(row->Value(), key);
    EXPECT_EQ(UiInput::Selected(), button);
    EXPECT_NEAR(list->DragAmount().y, place, 0.001f);
  }
}
