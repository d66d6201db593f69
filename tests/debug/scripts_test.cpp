// Scripts that play the client: their variables, their flow, what they see and press, and the server that chooses them.
#include <fstream>

#include "app/start/Bootstrap.h"
#include "core/commands/CommandHook.h"
#include "core/config/EnvironmentConfig.h"
#include "core/strings/StringTable.h"
#include "debug/scripts/AutoScriptRunner.h"
#include "debug/scripts/AutomationRequestHandler.h"
#include "debug/scripts/ScriptVariables.h"
#include "debug/scripts/UIObjectCache.h"
#include "engine/data/Regex.h"
#include "engine/draw/Graphics.h"
#include "engine/files/Resources.h"
#include "engine/files/Settings.h"
#include "engine/files/UserFiles.h"
#include "engine/input/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/touch/Collider.h"
#include "play/RoundTest.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "ui/NoClickPanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

namespace {
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

TEST(ScriptVariables, ExpandReferences) {
  ScriptVariables vars;
  std::vector<std::string> faults;
  vars.onFault = [&](const std::string& fault) { faults.push_back(fault); };
  const std::pair<const char*, const char*> values[] = {
      {"user", "Robin"},      {"i", "2"},     {"clubs[0]", "Driver"}, {"clubs[2]", "Putter"}, {"target", "okButton"},
      {"greeting", "[user]"}, {"me", "[me]"}, {"ab", "[ba]"},         {"ba", "[ab]"},         {"empty", ""}};
  for (const auto& [key, value] : values) vars.SetVarValue(key, value);
  for (const auto& [raw, expected] : std::initializer_list<std::pair<const char*, const char*>>{
           {"plain", "plain"},
           {"I am [user].", "I am Robin."},
           {"[greeting]", "Robin"},
           {"[clubs[i]]", "Putter"},
           {"[clubs[0]]", "Driver"},
           {"club [i]: [clubs[i]]", "club 2: [clubs2]"},  // every occurrence of a reference is replaced
           {"[PAD2[i]]", "02"},
           {"[PAD2[12]]", "12"},
           {"[nobody]", "[nobody]"},
           {"[User]", "[User]"},
           {"[empty]", "[empty]"},
           {"open [user", "open [user"}}) {
    EXPECT_EQ(vars.FindVarValue(raw), expected) << raw;
  }
  EXPECT_EQ(vars.FindVarValue("shot_[DATETIME].png").size(), std::string("shot_240131154502.png").size());
  EXPECT_THAT(faults, testing::IsEmpty());
  vars.FindVarValue("[me]");
  vars.FindVarValue("[ab]");
  EXPECT_EQ(faults.size(), 2u);

  vars.RunSetVar({"[target]", "[user]"});
  vars.RunSetVar({"later", "[user]", false});
  vars.RunSetDefault({"user", "Casey"});
  vars.RunSetVar({"user", "Alex"});
  vars.RunSetVar({"user", std::nullopt});
  EXPECT_EQ(vars.FindVarValue("[okButton] [later]"), "Robin Alex");
}

// Sets the automation server's address, which is empty in the packaged environment.
void NameAutomationServer(const std::string& host) {
  const std::string path = "StaticEnvironmentConfig/Android/Live";
  const auto folder = UserFiles::Folder() / "automation", file = folder / (path + ".xml");
  std::filesystem::create_directories(file.parent_path());
  const std::string environment =
      Regex("<automation hostname=\"[^\"]*\"").Replace(*Resources::FindText(path), [&](const Regex::Match&) {
        return "<automation hostname=\"" + host + "\"";
      });
  std::ofstream(file) << environment;
  Resources::AddFolder(folder);
  EnvironmentConfig::Init("Live");
}
std::string HostOf(const LocalServer& server) { return server.Http().substr(server.Http().rfind('/') + 1); }

struct Scripts : OnlineTest {
  std::vector<std::string> log;

  Scripts() {
    Screen::SetSize(1334, 750);
    StringTable::SetLanguageByCode("en");
    NameAutomationServer(HostOf(server));
    AutoScriptRunner::Init();
    OnLogLine().Add(world.Root(), [this](const LogLine& line) {
      if (line.level != LogLevel::Debug) log.push_back(line.text);
    });
  }
  bool HasLogged(std::string_view text) const {
    return std::ranges::any_of(log, [&](const std::string& line) { return line.find(text) != line.npos; });
  }
  void AwaitEnd() {
    RunUntil([&] { return HasLogged("Script successful main") || HasLogged("Script failed."); });
  }
  // Returns the messages that the script logs with a leading ">", and whether it has succeeded.
  std::string Run(const std::string& steps, const std::string& others = "") {
    log.clear();
    server.NextReply("/test.xml", "<automater><script id='main'>" + steps + "</script>" + others + "</automater>");
    CommandHook::Dispatch("run test.xml");
    AwaitEnd();
    std::string said;
    for (const std::string& line : log) {
      if (line.starts_with(">")) said += line.substr(1) + " ";
    }
    return said + (HasLogged("Script failed.") ? "failed" : "succeeded");
  }
};

TEST_F(Scripts, ExecuteLoopsConditionsAndTimeouts) {
  const std::string say = "<logMessage message='>[i]'/>", loop = "<loop start='2' count='5' index='i'>";
  for (const auto& [steps, expected] : std::initializer_list<std::pair<std::string, const char*>>{
           {loop + say + "</loop>", "2 3 4 succeeded"},
           {loop + "<next/>" + say + "</loop>", "succeeded"},
           {loop + say + "<break/></loop>" + say, "2 2 succeeded"},
           {loop + say + "<return/></loop>" + say, "2 succeeded"},
           {"<loop count='many' index='i'>" + say + "</loop>", "succeeded"},
           {loop + say + "<testVar key='[i]' varType='Int' operation='Greater' value='2'><fail/></testVar></loop>" +
                say,
            "2 3 failed"},
           {"<testVar key='ten' varType='Int' value='10'><fail/></testVar>", "succeeded"},
           {"<testVar key='a' operation='NotEquals' value='b'><logMessage message='>differs'/></testVar>",
            "differs succeeded"},
           {"<timeout time='100'><logMessage message='>once'/><continue/></timeout><logMessage message='>on'/>",
            "once on succeeded"},
           {"<timeout time='0' fatal='false'><logMessage message='>never'/></timeout><logMessage message='>on'/>",
            "on succeeded"},
           {"<timeout name='login' time='0'/><logMessage message='>never'/>", "failed"},
           {"<continue/><logMessage message='>never'/>", "succeeded"},
           {"<callScript id='nobody'/><logMessage message='>on'/>", "on succeeded"},
           {"<callScript id='main'/>", "succeeded"},  // stops at the greatest depth of calls
           {"<delay time='soon'/><logMessage message='>on'/>", "on succeeded"}}) {
    EXPECT_EQ(Run(steps), expected) << steps;
  }
  EXPECT_EQ(Run("<callScript id='other'/><logMessage message='>back'/>",
                "<script id='other'><logMessage message='>there'/><return/><fail/></script>"),
            "there back succeeded");
}

TEST_F(Scripts, FailedRunLogsItsStepsAndTheNextRunSucceeds) {
  EXPECT_EQ(Run("<setvar key='password' value='green18'/><findCollider collider='x' found='false'>"
                "<input text='[password]'/><fail name='here'/></findCollider>"),
            "failed");
  EXPECT_TRUE(HasLogged("FindCollider x found = False nameMatch = False\n  Input [password]\n  Fail here\n"));
  EXPECT_EQ(Run("<logMessage message='>on'/>"), "on succeeded");
  CommandHook::Dispatch("rlast");  // runs the same file again, which is gone by now
  expectedErrors = 0;
}

TEST_F(Scripts, GoStepByStepFromABreakpoint) {
  server.NextReply("/test.xml",
                   "<automater><script id='main'><setvar key='PLAYADS' value='true'/>"
                   "<logMessage message='>one' breakpoint='true'/><logMessage message='>two'/>"
                   "<logMessage message='>three'/><logMessage message='>four'/></script></automater>");
  CommandHook::Dispatch("run test.xml");
  const auto press = [&](KeyCode key) {
    for (const bool isDown : {true, false}) {
      Input::InjectKey(key, isDown);
      for (int frame = 0; frame < 3; ++frame) world.Step();
    }
  };
  RunUntil([&] { return HasLogged("Current Line: LogMessage >one"); });
  EXPECT_TRUE(AutoScriptRunner::PlayAds());
  for (int frame = 0; frame < 5; ++frame) world.Step();
  EXPECT_FALSE(HasLogged("Current Line: LogMessage >two"));
  const auto dialog = OpenPanel("EnterCodePanel", PanelRoot::BaseWidth);
  dialog->FindInChildren<TextInput>(GameObject::Search::All)->Select();  // as a script does before it types
  press(KeyCode::N);
  EXPECT_TRUE(HasLogged("Current Line: LogMessage >two"));
  EXPECT_FALSE(HasLogged("Current Line: LogMessage >three"));
  press(KeyCode::C);
  AwaitEnd();
  EXPECT_FALSE(HasLogged("Current Line: LogMessage >three"));
  EXPECT_TRUE(HasLogged(">four"));
}

TEST_F(Scripts, AFileThatIsNotThereFailsTheRun) {
  server.NextReply("/test.xml", "<automater><script id='smoke'/></automater>");
  CommandHook::Dispatch("run test.xml");
  AwaitEnd();
  EXPECT_TRUE(HasLogged("Unable to call script main"));
  EXPECT_TRUE(HasLogged("Script failed."));

  log.clear();
  server.Post(server.Http() + "/control/scripts?next=nowhere.xml", "");
  CommandHook::Dispatch("getscript");
  AwaitEnd();
  EXPECT_TRUE(HasLogged("Unable to load nowhere.xml"));
  EXPECT_THAT(server.Post(server.Http() + "/control/scripts", "").body,
              HasSubstr("script=\"nowhere.xml\" status=\"FAILED\""));
}

TEST_F(Scripts, MisspeltElementsAndBrokenXmlAreLogged) {
  EXPECT_EQ(Run("<clik target='a'/><delay tme='1'/>"), "succeeded");
  EXPECT_TRUE(HasLogged("Unknown Element: clik"));
  EXPECT_TRUE(HasLogged("Unknown Element: tme"));

  log.clear();
  server.Fault("kind=reply&times=0&operation=/test.xml",
               "<automater>\n<script id='main'>\n<delay>\n</script></automater>");
  CommandHook::Dispatch("run test.xml");
  AwaitEnd();
  EXPECT_EQ(std::ranges::count_if(log, [](const std::string& line) { return line.find("XML") != line.npos; }), 1);
  EXPECT_TRUE(HasLogged("/test.xml"));
  expectedErrors = int(world.Errors());
}

TEST_F(Scripts, SeeAndPressWhatAPlayerCould) {
  const auto dialog = ConfirmDialogCommand::Create(nullptr, "Really?", "It costs 120 credits.");
  dialog->Run();
  EXPECT_EQ(Run("<timeout time='100'><findPanel panel='ConfirmPanel' collider='ButtonConfirm'><continue/></findPanel>"
                "</timeout>"
                "<verifyLabel label='Title' value='^Really' regex='true'><logMessage message='>asked'/></verifyLabel>"
                "<verifyLabel label='Title' value='No'><fail/></verifyLabel>"
                "<getLabelText label='Title' key='title'/><logMessage message='>[title]'/>"
                "<verifyLabel label='nothing' found='false'><logMessage message='>clean'/></verifyLabel>"),
            "asked Really? clean succeeded");

  const auto cover = CreateNoClickPanel();
  cover->OffsetDepth(1000);
  EXPECT_EQ(Run("<click target='ButtonConfirm'><fail/></click>"), "succeeded");
  EXPECT_TRUE(HasLogged("ClickCollider ButtonConfirm: collider was null"));
  EXPECT_TRUE(dialog->IsRunning());
  cover->Destroy();
  world.Step();

  Collider* const button = world.Root()->FindByName("ButtonConfirm")->Find<Collider>();
  world.onInput.Add(button, [=] { button->BeginAnew(); });
  EXPECT_EQ(Run("<click target='ButtonConfirm'><fail/></click>"), "succeeded") << "never takes a click";
  EXPECT_TRUE(HasLogged("Click down failed"));
  world.onInput.RemoveAll(button);
  world.Step();

  server.NextReply("/test.xml",
                   "<automater><script id='main'><drag target='ButtonConfirm' xrel='-300' rate='60'/>"
                   "</script></automater>");
  CommandHook::Dispatch("run test.xml");
  RunUntil([] { return !Input::Touches().empty(); });
  // The next script ends this one, which must not leave its finger on the screen.
  EXPECT_EQ(Run("<slashCommand command='disable ConfirmPanel'/><slashCommand command='enable ConfirmPanel'/>"
                "<click target='ButtonConfirm'/>"),  // has only just appeared
            "succeeded");
  RunUntil([&] { return !dialog->IsRunning(); });
  EXPECT_EQ(dialog->result, ConfirmDialogAction::Confirm);
}

TEST_F(Scripts, TypeIntoTheFieldThatTheyHaveJustClicked) {
  const auto panel = OpenPanel("SignInPanel", PanelRoot::BaseWidth);
  EXPECT_EQ(Run("<rawClick target='golferName'/><input text='Robin'/><click target='password'/><input text='green18'/>"
                "<rawClick target='golferName'/><input text='Casey'/>"),
            "succeeded");
  const auto typed = [&](const char* name) { return panel->FindByName(name)->Find<TextInput>()->Value(); };
  EXPECT_EQ(typed("golferName"), "Casey");
  EXPECT_EQ(typed("password"), "green18");
}

TEST_F(Scripts, PanelKeysStayTheSameWhenAnotherPanelCloses) {
  const auto one = OpenPanel("NoClickPanel", PanelRoot::BaseWidth),
             other = OpenPanel("NoClickPanel", PanelRoot::BaseWidth);
  world.Step();
  UIObjectCache cache;
  EXPECT_EQ(cache.GetPanel("NoClickPanel", 0)->gameObject, &*one);
  EXPECT_EQ(cache.GetPanel("NoClickPanel.1", 0)->gameObject, &*other);
  one->Destroy();
  for (int frame = 0; frame < 3; ++frame) {
    world.Step();
    EXPECT_EQ(cache.GetPanel("NoClickPanel.1", 0)->gameObject, &*other);
    EXPECT_EQ(cache.GetPanel("NoClickPanel", 0), nullptr);
  }
  EXPECT_EQ(cache.GetPanel("NoClickPanel.1", 15), nullptr);
  for (int frame = 0; frame < 16; ++frame) {
    world.Step();
    cache.GetPanel("NoClickPanel.1", 15);
  }
  EXPECT_NE(cache.GetPanel("NoClickPanel.1", 15), nullptr);
}

TEST_F(Scripts, ScreenshotsAreSavedOnlyInTheUserFolder) {
  Graphics graphics{{"", 320, 180, true}};
  Run("<screenshot filename='../outside'/><screenshot filename='final'/><delay time='0.1'/>");
  EXPECT_FALSE(std::filesystem::exists(UserFiles::Folder().parent_path() / "outside.png"));
  EXPECT_TRUE(UserFiles::Exists("final.png"));
}

TEST_F(Scripts, ServerChoosesAScriptAndReceivesItsResult) {
  const auto control = [&](const std::string& query) {
    return server.Post(server.Http() + "/control/scripts?" + query, "").body;
  };
  control("list=off");
  Settings::SetText("login.cookie", "saved");
  CommandHook::Dispatch("waitscript");
  CommandHook::Dispatch("waitscript");
  RunUntil([&] { return world.Root()->FindByName("LoginLoaderPanel") || CallsOf("getscript") > 1; });
  EXPECT_FALSE(Settings::Has("login.cookie"));
  server.NextReply("/chosen.xml",
                   "<automater><script id='main'><logMessage message='\"a\" &amp; b'/><callScript id='nobody'/><fail/>"
                   "</script></automater>");
  control("next=chosen.xml");
  AwaitEnd();
  const std::string runs = control("");
  EXPECT_THAT(runs, HasSubstr("script=\"chosen.xml\" status=\"FAILED\""));
  EXPECT_THAT(runs, HasSubstr("<line>\"a\" &amp; b</line>"));
  EXPECT_THAT(runs, HasSubstr("<line>Warning -- Unable to call script nobody</line>"));
  EXPECT_THAT(server.Log(), Not(HasSubstr("violation")));
}

TEST_F(Scripts, OnlyLocalServersAreContactedWithoutHttps) {
  for (const auto& [host, address] : {std::pair("127.0.0.1:80", "http://127.0.0.1:80/getscript"),
                                      {"automation.invalid", "https://automation.invalid/getscript"},
                                      {"localhost.invalid", "https://localhost.invalid/getscript"}}) {
    NameAutomationServer(host);
    EXPECT_EQ(AutomationRequestHandler::AddressOf("getscript"), address);
  }
}

TEST_F(RoundTest, AScriptSignsInPlaysAHoleAndTakesAPicture) {
  NameAutomationServer(HostOf(server));
  BuildFirstScene();
  world.Step();
  CommandHook::Dispatch("run demo.xml");
  const auto hasEnded = [&] {
    return log->find("Script successful main") != log->npos || log->find("Script failed.") != log->npos;
  };
  RunUntil([&] { return Find<ScoreCardCommand>() || hasEnded(); });
  Graphics graphics{{"", 1334, 750, true}};
  RunUntil([&] {
    graphics.BeginFrame();
    world.Step(0.05);
    graphics.EndFrame();
    return hasEnded();
  });
  EXPECT_THAT(*log, HasSubstr("Script successful main"));
  const Picture card = Picture::Decode(UserFiles::Read("demo.png").value_or(""));
  EXPECT_EQ(card.Width(), 1334);
  EXPECT_EQ(card.At(400, 500), card.At(700, 500));  // both on the card's white background
  EXPECT_GT(card.At(400, 500).r, 0.9F);
}
}  // namespace
