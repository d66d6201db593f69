#include <fstream>
#include <gmock/gmock.h>

#include "Paths.h"
#include "core/app/JexSceneManager.h"
#include "core/events/ApplicationEventManager.h"
#include "core/session/SessionLogic.h"
#include "core/strings/StringTable.h"
#include "data/LoadProfileCommand.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/files/Settings.h"
#include "engine/ui/Label.h"
#include "engine/ui/PanelCheck.h"
#include "engine/ui/UiInput.h"
#include "menu/HeaderCommand.h"
#include "net/OnlineTest.h"
#include "net/transport/RavorerRequestHandler.h"
#include "net/transport/RavorerRequestQueueCommand.h"
#include "options/OptionsDesktopCommand.h"
#include "options/OptionsDesktopPanel.h"
#include "options/PlayerPrefsKey.h"
#include "options/TopOptionsPanel.h"
#include "player/PlayerLogic.h"

namespace {
using OptionsLogic::Options;
using Result = TopOptionsCommand::CommandResult;

// Robin is signed in and opens the settings.
struct OptionsScreen : OnlineTest {
  Graphics graphics{{"", 1334, 750, true}};

  OptionsScreen() {
    Scenes::Register("MainMenu", [](GameObject&) {});
    JexSceneManager::Init();
    StringTable::SetLanguageByCode("en");
    GameObject::Create("Camera", world.Root())->Add<Camera>()->background = Color(0.04f, 0.2f, 0.24f);
    GameObject::Create("Events", world.Root())->Add<ApplicationEventManager>();
    RavorerRequestQueueCommand::Init();
    SignIn();
    SessionLogic::HandleCommonLogin(*RavorerRequestHandler::Instance().sessionId,
                                    "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b01", "Robin");
    const auto profile = LoadProfileCommand::Create(nullptr);
    profile->Run();
    RunUntil([&] { return !profile->IsRunning(); });
    HeaderCommand::Create(nullptr)->Run();
  }
  template <class T>
  T* Find() {
    return world.Root()->FindInChildren<T>();
  }
  template <class Command, class Panel>
  Ref<Command> Open() {
    const auto screen = Command::Create(nullptr);
    screen->Run();
    RunUntil([&] { return Find<Panel>(); });
    Pass();
    return screen;
  }
  Ref<TopOptionsCommand> OpenTabs() { return Open<TopOptionsCommand, TopOptionsPanel>(); }

  void Pass(int frames = 20) {
    while (frames-- > 0) world.Step(0.05);
  }
  void Click(const char* name) {
    GameObject* object = world.Root()->FindByName(name);
    ASSERT_TRUE(object) << name;
    UiInput::Click(object);
    Pass();
  }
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
  // Into the build folder, for people to look at
  void Photograph(const std::string& name, const Component* panel) {
    for (int frame = 0; frame < 10; ++frame) {
      graphics.BeginFrame();
      world.Step(0.05);
      graphics.EndFrame();
    }
    const auto png = graphics.Read().EncodePng(Picture::Alpha::Drop);
    std::filesystem::create_directories(buildFolder / "pictures");
    std::ofstream(buildFolder / "pictures" / (name + ".png"), std::ios::binary)
        .write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
    EXPECT_THAT(CheckPanel(Ref<GameObject>(panel->gameObject)), testing::IsEmpty()) << name;
  }
};
}  // namespace

TEST_F(OptionsScreen, HasATabForEachKind) {
  OpenTabs();
  Photograph("options homeButton", Find<TopOptionsPanel>());
  for (const std::string tab : {"graphicButton", "audioButton", "deviceButton", "accountButton", "faqButton"}) {
    Click(tab.c_str());
    Photograph("options " + tab, Find<TopOptionsPanel>());
  }
}

TEST_F(OptionsScreen, TellsTheServerOnlyWhatHasChanged) {
  auto screen = OpenTabs();
  Click("ButtonBack");
  WaitForEnd(screen);
  EXPECT_EQ(CallsOf("SetPlayerPreferences") + CallsOf("SetCountDoraVezShots") + CallsOf("setlanguageid"), 0);
  screen->Destroy();
  Pass();

  screen = OpenTabs();
  ClickTile("Club passes");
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
  Settings::SetInt(PlayerPrefsKey::UnBindedPlayer, 1);
  const auto screen = OpenTabs();
  const GameObject* header = HeaderCommand::Create(nullptr)->BackButtonFTEReference();
  Click("accountButton");
  Click("logOutButton");
  Photograph("options guest", Find<TopOptionsPanel>());
  EXPECT_FALSE(header->IsActiveInTree());
  Click("backButton");
  Photograph("options guest again", Find<TopOptionsPanel>());
  EXPECT_TRUE(header->IsActiveInTree());
  Click("ButtonBack");
  WaitForEnd(screen);
  EXPECT_EQ(screen->result, Result::None);
}

TEST_F(OptionsScreen, OfTheDesktopChangesNothingBeforeItIsApplied) {
  const auto screen = Open<OptionsDesktopCommand, OptionsDesktopPanel>();
  const auto* panel = Find<OptionsDesktopPanel>();
  Photograph("options desktop", panel);
  UiInput::Click(FindRow<OptionSelectorSimpleEntry>("Chat")->gameObject->FindByName("rightArrow"));
  Pass();
  EXPECT_TRUE(Options().chatEnabled.Get());
  EXPECT_TRUE(panel->IsPanelDirty());
  Click("ButtonBack");
  Click("ButtonClose");
  EXPECT_TRUE(screen->IsRunning());
  Click("ButtonBack");
  Click("ButtonYes");
  WaitForEnd(screen);
  EXPECT_FALSE(Options().chatEnabled.Get());
  EXPECT_EQ(CallsOf("SetPlayerPreferences"), 0);
}
