/*
 * Drives the whole start of the client against a local test server, from the first scene to the
 * sign-in. The fixture listens to the log and collects the names of the commands that start, and
 * the tests step the world until a wanted name or dialog appears. Server faults, prepared replies
 * and a clock set by hand create the unusual cases: failed downloads, closed game servers, slow
 * requests and restarts. Since a wait looks at all names collected so far, a test that goes
 * through the start twice has to clear the list in between.
 */
#include <gmock/gmock.h>

#include "app/start/Bootstrap.h"
#include "app/start/FrontEndCommand.h"
#include "core/app/RestartApplicationCommand.h"
#include "core/events/ApplicationEventManager.h"
#include "data/update/UpdateCommand.h"
#include "data/update/UpdatePanel.h"
#include "engine/data/DateTime.h"
#include "engine/object/Log.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/touch/PointerEvents.h"
#include "menu/title/TitlePanel.h"
#include "net/OnlineTest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "ui/dialogs/ConfirmPanel.h"

namespace {
constexpr const char* versionFile = "/tablet/DynamicEnvironmentConfig/Android/VersionConfig.xml";

struct Start : OnlineTest {
  std::vector<std::string> commands;  // in the order of their start
  int timedSteps = 0;

  Start() {
    // The listener has to be in place before BuildFirstScene, or the commands that the first scene
    // starts would be missing from the list.
    OnLogLine().Add(world.Root(), [this](const LogLine& line) {
      static const std::string running = "Running command: ";
      if (line.text.starts_with(running)) commands.push_back(line.text.substr(running.size()));
      if (line.text.starts_with("Start: ")) ++timedSteps;
    });
    BuildFirstScene();
  }
  void RunToSignIn() {
    // Returns at once if the name is already in the list.
    RunUntil([&] { return std::find(commands.begin(), commands.end(), "LoginCommand") != commands.end(); });
  }
  void Frames(int count) {
    while (count-- > 0) world.Step();
  }
  void Press(const char* name) {
    GameObject* button = world.Root()->FindByName(name);
    PointerEvents::Of(button)->onClick.Raise(button);
  }
  void Lose(const std::vector<std::string>& files) {
    // Clearing first lets each call replace the faults of the one before, so Lose({}) makes the
    // server answer normally again.
    server.Post(server.Http() + "/control/clear", "");
    for (const std::string& file : files) server.Fault("kind=status&value=503&times=0&operation=" + file);
  }
  template <class T>
  std::size_t Count() {
    return world.Root()->FindAllInChildren<T>().size();
  }
};
}  // namespace

TEST_F(Start, LeadsFromTheTitleToSigningIn) {
  RunToSignIn();
  // Keeps four names in their order, so that other commands may start in between without breaking
  // the comparison.
  std::erase_if(commands, [](const std::string& name) {
    return !std::set<std::string>{"UpdateCommand", "LoadClientCommand", "EnqueueClientCommand", "LoginCommand"}
                .contains(name);
  });
  EXPECT_THAT(commands,
              testing::ElementsAre("UpdateCommand", "EnqueueClientCommand", "LoadClientCommand", "LoginCommand"));
  EXPECT_EQ(Count<TitlePanel>(), 1U);
  EXPECT_EQ(timedSteps, 9) << "every step before the sign-in should log its time";
}

TEST_F(Start, TheBackKeyAsksWhetherToLeaveWhileTheStartGoesOn) {
  const auto pressBack = ApplicationEventManager::PressBackKey;
  Frames(2);
  // The first press opens the question and the second one closes it, which shows after one more
  // frame.
  for (int time = 0; time < 2; ++time) {  // the key works again after "cancel"
    EXPECT_TRUE(pressBack());
    EXPECT_EQ(Count<ConfirmPanel>(), 1U);
    EXPECT_TRUE(pressBack());
    Frames(1);
    EXPECT_EQ(Count<ConfirmPanel>(), 0U);
  }
  // This question stays open during the rest of the start, which must neither wait for an answer
  // nor remove the panel.
  EXPECT_TRUE(pressBack());
  RunToSignIn();
  EXPECT_EQ(Count<ConfirmPanel>(), 1U);
  EXPECT_TRUE(pressBack());
  Frames(1);
  EXPECT_EQ(Count<ConfirmPanel>(), 0U);
}

TEST_F(Start, AnOutdatedClientAsksTheGameServersNothing) {
  server.NextReply(versionFile, "<versionConfig updateType='Mandatory'/>");
  RunUntil([&] { return Count<UpdatePanel>() == 1; });
  // Leaves time for a request that should not come; checking at once would prove nothing.
  Frames(30);
  EXPECT_THAT(server.Log(), testing::HasSubstr("/media/manifest.xml"));
  EXPECT_THAT(server.Log(), testing::Not(testing::HasSubstr("EnqueueClient")));
}

TEST_F(Start, FailedDownloadsShowOnlyOneError) {
  const std::string manifest = "/media/manifest.xml";
  Lose({versionFile, manifest});
  // Both files fail at first, the manifest alone after the first retry, and nothing after the
  // second, so exactly two errors have to be confirmed.
  for (const std::vector<std::string>& stillLost : {std::vector{manifest}, {}}) {
    RunUntil([&] { return Count<ErrorDialogPanel>() == 1; });
    Frames(30);
    EXPECT_EQ(Count<ErrorDialogPanel>(), 1U);
    // The faults must change before the button is pressed, because the press starts the next
    // attempt.
    Lose(stillLost);
    Press("Button1");
    Frames(2);
  }
  RunToSignIn();
}

TEST_F(Start, AsksOnceWhenTheGameServersAreClosed) {
  Lose({"EnqueueClient", "GetSharedFlags"});
  for (int time = 0; time < 2; ++time) {
    RunUntil([&] { return Count<ErrorDialogPanel>() == 1; });
    Frames(30);
    EXPECT_EQ(Count<ErrorDialogPanel>(), 1U);
    // The first retry still meets closed servers and brings the error back; only the second one
    // can succeed.
    if (time == 1) Lose({});
    Press("Button1");
    Frames(2);
  }
  RunToSignIn();
  EXPECT_EQ(Count<ErrorDialogPanel>(), 0U);
}

TEST_F(Start, CancellingASlowRequestContinuesTheStart) {
  server.Fault("kind=hold&operation=GetSharedFlags");
  // Treats a missing button and a hidden one alike, so the same lambda tells when the wait box
  // opens and when it has gone.
  const auto findCancel = [&] {
    GameObject* button = world.Root()->FindByName("ButtonCancel");
    return button && button->IsActiveInTree() ? button : nullptr;
  };
  RunUntil([&] { return findCancel() != nullptr; });
  findCancel()->Find<Button>()->onClick.Raise(findCancel());
  Frames(2);
  EXPECT_FALSE(findCancel()) << "the start should go on before the server replies";
  // Released only after the check above, which would otherwise not show that cancelling alone
  // moved the start on.
  server.Post(server.Http() + "/control/release", "");
  RunToSignIn();
}

TEST_F(Start, SimultaneousRestartsHappenOnlyOnce) {
  RunToSignIn();
  // Without this, RunToSignIn would find the first LoginCommand and return before the restart has
  // happened.
  commands.clear();
  RavorerRequestHandler::Instance().hostname = "retired-node.invalid";  // named by an earlier reply
  for (int time = 0; time < 2; ++time) RestartApplicationCommand::Create(nullptr)->Run();
  RunToSignIn();
  EXPECT_EQ(Count<FrontEndCommand>(), 1U);
  EXPECT_EQ(Count<TitlePanel>(), 1U);
  EXPECT_EQ(std::count(commands.begin(), commands.end(), "LoginCommand"), 1);
}

TEST_F(Start, ClientRestartsWhenTheServersHaveChanged) {
  RunToSignIn();
  commands.clear();
  // Sixteen minutes are enough for the client to look for updates again, as it does so at most
  // once in fifteen.
  Clock::SetByHand((DateTime::UtcNow() + TimeSpan::FromMinutes(16)).Ticks());
  server.NextReply(versionFile, "<versionConfig epoch='another'/>");
  UpdateCommand::Create(nullptr)->Run();
  RunUntil([&] { return Count<ErrorDialogPanel>() == 1; });
  Press("Button1");
  RunToSignIn();
  EXPECT_EQ(Count<FrontEndCommand>(), 1U);
}
