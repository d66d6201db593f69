#include <gmock/gmock.h>

#include "core/logging/DebugUtils.h"
#include "debug/CommandsTest.h"
#include "debug/console/DebugInput.h"
#include "debug/console/DebugLogFile.h"
#include "debug/console/LogPanel.h"
#include "debug/console/ScreenTree.h"
#include "debug/panels/UISizePanel.h"
#include "debug/scripts/AutoScriptRunner.h"
#include "engine/device/Orientation.h"
#include "engine/draw/Graphics.h"
#include "engine/files/UserFiles.h"
#include "engine/input/PressKey.h"
#include "engine/object/Clock.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/TextInput.h"
#include "ui/NoClickPanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

namespace {
using testing::ElementsAre;
using testing::HasSubstr;

struct Console : CommandsTest {
  Ref<LogPanel> console{LogPanel::Create(world.Root())};
};

TEST_F(Console, CommandsSwitchObjectsAndSetTheFrameRate) {
  const auto one = GameObject::Create("One"), hidden = GameObject::Create("Hidden");
  hidden->SetActive(false);
  const std::string noObject = "There is no object with the name ";
  for (const auto& [command, answer] : std::initializer_list<std::pair<const char*, std::vector<std::string>>>{
           {"framerate 20", {"Setting target frame rate to 20"}},
           {"FrameRate 30 60", {"Setting target frame rate to 30"}},
           {"framerate", {"usage: framerate framesPerSecond"}},
           {"framerate {0}", {"unable to parse framerate: {0}"}},
           {" framerate 5", {}},
           {"Disable", {"usage: Disable objectName [objectName ...]"}},
           {"disable One one", {"Setting One.isActive = False", noObject + "one."}},
           {"disable One", {"One is already inactive."}},
           {"enable  Hidden Hidden", {noObject + ".", "Setting Hidden.isActive = True", "Hidden is already active."}},
           {"somebody else's word", {}}}) {
    EXPECT_EQ(Say(command), answer) << command;
  }
  EXPECT_EQ(Clock::TargetFrameRate(), 30);
  EXPECT_FALSE(one->IsActive());
  EXPECT_TRUE(hidden->IsActive());
}

TEST_F(Console, ExceptionInASubscriberDoesNotStopACommand) {
  std::vector<std::string> heard;
  CommandHook::onCommand->Add(world.Root(), [](const CommandHook::Words&) { throw std::runtime_error("a fault"); });
  CommandHook::onCommand->Add(world.Root(), [&](const CommandHook::Words& words) { heard = words; });
  CommandHook::Dispatch("say  it ");
  EXPECT_THAT(heard, ElementsAre("say", "", "it", ""));
  EXPECT_EQ(world.Errors(), 1);
}

TEST_F(Console, KeepsTheLastHundredMessages) {
  for (int i = 0; i < 120; ++i) DebugUtils::Log(std::to_string(i));
  ASSERT_EQ(console->Messages().size(), LogPanel::maxMessageCount);
  EXPECT_EQ(console->Messages().front().message, "20");
  CommandHook::Dispatch("panels");  // the log is captured already
  DebugUtils::Log("once");
  EXPECT_EQ(console->Messages().back().message, "once");
  EXPECT_NE(console->Messages()[98].message, "once");
  console->UpdateLogCapture(false);
  DebugUtils::Log("never");
  EXPECT_EQ(console->Messages().back().message, "once");
}

TEST_F(Console, OpensOnErrorsOnlyIfEnabled) {
  DebugUtils::LogError("in a test nobody looks");
  EXPECT_FALSE(console->IsOpen());
  console->shouldOpenOnError = true;
  DebugUtils::LogWarning("no error");
  EXPECT_FALSE(console->IsOpen());
  DebugUtils::LogError("an error");
  Step(1);
  EXPECT_TRUE(console->IsOpen());
  EXPECT_FALSE(Find<NoClickPanel>());
  AutoScriptRunner::Init();
  for (const char* runsNothing : {"run", "rlast", "runscript"}) {
    CommandHook::Dispatch(runsNothing);
    EXPECT_TRUE(console->IsOpen()) << runsNothing;
  }
  CommandHook::Dispatch("run demo.xml");
  EXPECT_FALSE(console->IsOpen());
  DebugUtils::LogError("an error while the script runs");
  Step(1);
  EXPECT_FALSE(console->IsOpen()) << "the console should stay closed while a script runs";
}

TEST_F(Console, OpensByKeyOrTouchAndBlocksClicksBehind) {
  const auto isBlocked = [&] { return Find<NoClickPanel>() != nullptr; };
  EXPECT_FALSE(DebugInput::IsTyping());
  PressKey(KeyCode::BackQuote);
  EXPECT_TRUE(console->IsOpen());
  EXPECT_TRUE(isBlocked());
  EXPECT_TRUE(DebugInput::IsTyping());  // so no letter starts another tool
  PressKey(KeyCode::BackQuote);
  EXPECT_FALSE(console->IsOpen());
  EXPECT_FALSE(isBlocked());

  console->ForceToggle();
  PressBack();
  EXPECT_FALSE(console->IsOpen());

  const auto tap = [&](int fingers) {
    for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
      for (int finger = 1; finger <= fingers; ++finger) Input::InjectTouch(finger, phase, {10.0F * finger, 10});
      Step(1);
    }
    Step(1);
  };
  tap(4);
  EXPECT_FALSE(console->IsOpen());
  tap(5);
  EXPECT_TRUE(console->IsOpen());
  Orientation::SetFaceDown(true);
  tap(1);
  EXPECT_FALSE(console->IsOpen());

  // In a text field, the key only types its letter.
  const auto dialog = OpenPanel("EnterCodePanel", PanelRoot::BaseWidth);
  dialog->FindInChildren<TextInput>(GameObject::Search::All)->Select();
  PressKey(KeyCode::BackQuote);
  EXPECT_FALSE(console->IsOpen());
}

TEST_F(Console, ItsWindowTakesCommands) {
  Graphics graphics{{"", 1334, 750, true}};
  const auto frame = [&] {
    graphics.BeginFrame();
    Step(1);
    graphics.EndFrame();
  };
  Input::InjectKey(KeyCode::BackQuote, true);
  for (int i = 0; i < 4; ++i) frame();
  Input::InjectText("framerate 25");
  for (int i = 0; i < 2; ++i) frame();
  Input::InjectKey(KeyCode::Return, true);
  for (int i = 0; i < 2; ++i) frame();
  EXPECT_EQ(Clock::TargetFrameRate(), 25);
  EXPECT_TRUE(console->shouldOpenOnError);  // the window has switched this on

  Input::InjectKey(KeyCode::Return, false);
  for (int i = 0; i < 2; ++i) frame();
  Input::InjectText("framerate 24");  // arrives in one frame together with Return
  Input::InjectKey(KeyCode::Return, true);
  for (int i = 0; i < 3; ++i) frame();
  EXPECT_EQ(Clock::TargetFrameRate(), 24);
  for (const bool isDown : {true, false}) {
    Input::InjectKey(KeyCode::Escape, isDown);
    frame();
  }
  EXPECT_FALSE(console->IsOpen());
}

TEST_F(Console, RunsCommandsFromTheOnScreenKeyboard) {
  Graphics graphics{{"", 1334, 750, true}};
  const auto frames = [&](int count) {
    while (count-- > 0) {
      graphics.BeginFrame();
      Step(1);
      graphics.EndFrame();
    }
  };
  console->ForceToggle();
  frames(3);
  for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
    Input::InjectTouch(1, phase, {200, 545});  // "Run Command"
    frames(2);
  }
  Input::InjectText("framerate 33");
  frames(2);
  EXPECT_NE(TextInput::Selected(), nullptr);
  Input::InjectKey(KeyCode::Return, true);
  frames(3);
  EXPECT_EQ(Clock::TargetFrameRate(), 33);
}

TEST_F(Console, TellsWhatIsOnTheScreen) {
  const auto dialog = ConfirmDialogCommand::Create(nullptr, "Really?", "It costs 120 credits.");
  dialog->Run();
  Step();
  EXPECT_EQ(ScreenTree::CommandTree(), "Command Root\n--ConfirmDialogCommand\n");
  EXPECT_THAT(ScreenTree::PanelNames(), ElementsAre("ConfirmPanel"));
  const std::string plain = ScreenTree::UITree({});
  EXPECT_THAT(plain, HasSubstr("Panel: ConfirmPanel\n--"));
  EXPECT_THAT(plain, HasSubstr("Collider: "));
  EXPECT_THAT(plain, testing::Not(HasSubstr("Label: ")));
  EXPECT_THAT(ScreenTree::UITree({.labels = true}), HasSubstr(" = \"Really?\"\n"));
  Find<UiPanel>()->SetAlpha(0.0005F);
  EXPECT_THAT(ScreenTree::UITree({.labels = true}), testing::Not(HasSubstr("Panel: ConfirmPanel")));
}

TEST_F(Console, SizeToolRoundsHalvesToEven) {
  const auto object = GameObject::Create("Sized", factory->GetFixedSizeRoot()->gameObject);
  const auto sprite = object->Add<Sprite>();
  UISizePanel tool;
  tool.includeLabels = false;
  tool.includeSprites = true;
  for (const auto& [height, expected] : {std::pair(15, 22), {17, 26}}) {
    sprite->SetSize(2 * height, height);
    tool.SetLabels(1.5F);
    EXPECT_EQ(sprite->Height(), expected);
    EXPECT_EQ(sprite->Width(), 2 * expected);
  }
}

TEST(DebugLogFile, KeepsOlderLinesUntilItIsCleared) {
  const auto read = [] { return UserFiles::Read("DebugLogs/Test.log").value_or(""); };
  for (const char* line : {"one", "two"}) DebugLogFile("Test.log", true, true).Log(line);
  EXPECT_THAT(read(), testing::MatchesRegex("....-..-..T..:..:.. one\n....-..-..T..:..:.. two\n"));
  DebugLogFile log("Test.log", true, true);
  log.Clear();
  log.Log("three");
  log.Close();
  log.Log("four");
  EXPECT_THAT(read(), testing::MatchesRegex("....-..-..T..:..:.. three\n"));
}
}  // namespace
