/*
 * Checks how LoadServerAssetsCommand handles faulty replies, missing files and a lost connection,
 * and which dialog the player sees. The fixture's Load and Add only build a loader; ResultOf, or
 * Run with RunUntil, drives it. A task's importance decides what happens on failure: needed files
 * ask for a retry, declinable ones can be refused, and decorations are skipped or wait quietly. A
 * LostLine cuts the connection for as long as it exists, so tests keep it in an optional to
 * restore the line midway.
 */
#include <gmock/gmock.h>

#include "app/start/AppConfig.h"
#include "data/FilesAwaited.h"
#include "data/LoadServerAssetsCommand.h"
#include "engine/ui/touch/PointerEvents.h"
#include "net/LostLine.h"
#include "net/OnlineTest.h"
#include "net/errors/ConnectionLostPanel.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/transport/WWWWrapper.h"

namespace {
using Result = LoadServerAssetsCommand::Result;

class Loader : public OnlineTest {
 protected:
  const std::string operation = "/media/app.xml", url = server.Http() + operation;
  // Set by the callback of Load. A value above zero shows that a real config was parsed, not just
  // that the command ended.
  std::size_t swings = 0;

  Ref<LoadServerAssetsCommand> Load(const std::string& address, const std::string& fallbackUrl = {}) {
    const auto loader = LoadServerAssetsCommand::Create(nullptr);
    loader->AddParsedXml<AppConfig>(
        address, [this](const AppConfig& config) { swings = config.swingTypeDefs.size(); }, fallbackUrl);
    return loader;
  }
  static Ref<LoadServerAssetsCommand> Add(LoadServerAssetsCommand::Task task) {
    const auto loader = LoadServerAssetsCommand::Create(nullptr);
    // A task without a callback gets one that returns std::nullopt, which lets the task succeed.
    if (!task.callback) task.callback = [](const WWWWrapper&) { return std::nullopt; };
    loader->AddTask(std::move(task));
    return loader;
  }
  Result ResultOf(const Ref<LoadServerAssetsCommand>& loader) {
    Finish(loader);
    return loader->result;
  }
};
}  // namespace

TEST_F(Loader, TriesAgainUntilAFileIsWhole) {
  for (const char* mishap : {"damage", "short", "drop", "status&value=503"}) {
    // Cleared per round, or the count from the previous mishap would satisfy the check.
    swings = 0;
    // Three faults stay below the six that bring up a dialog in OffersARetryAfterRepeatedFailures,
    // so the loader recovers without help.
    server.Fault("times=3&operation=" + operation + "&kind=" + mishap);
    EXPECT_EQ(ResultOf(Load(url)), Result::Success) << mishap;
    EXPECT_GT(swings, 0U) << mishap;
  }
}

TEST_F(Loader, UsesTheFallbackUrlForAMissingFile) {
  EXPECT_EQ(ResultOf(Load(server.Http() + "/media/none.xml", url)), Result::Success);
  EXPECT_GT(swings, 0U);
}

TEST_F(Loader, SkipsAMissingDecoration) {
  const auto loader = Add({.url = server.Http() + "/media/none.xml", .importance = Importance::Decoration});
  std::vector<float> progress;
  loader->onProgress.Add(loader, [&](float share) { progress.push_back(share); });
  loader->Add(url, [](const WWWWrapper&) { return std::nullopt; });
  // One skipped task makes the whole result Failed, although the other file was loaded.
  EXPECT_EQ(ResultOf(loader), Result::Failed);
  EXPECT_EQ(CallsOf("/media/none.xml"), 6);
  // A skipped file counts as dealt with: the two tasks report 1/2 and then 2/2.
  EXPECT_EQ(progress, (std::vector{0.5F, 1.0F}));
}

TEST_F(Loader, ResumesAfterALostConnection) {
  const auto pass = [&](int seconds) {
    // Ten frames of 0.1 s make one game second, so pass(30) runs 300 frames. The server gets a
    // chance to answer before each of them.
    for (int frame = 0; frame < 10 * seconds; ++frame) {
      LetServerAnswer();
      world.Step(0.1);
    }
  };
  std::string read;
  const auto take = [&](const char* name) {
    // The comma operator appends the name and then returns std::nullopt. The name is captured by
    // value because the parameter ends with take.
    return [&read, name](const WWWWrapper&) { return read += name, std::nullopt; };
  };
  const auto loader = Add({.url = url, .callback = take("decoration "), .importance = Importance::Decoration});
  std::optional<LostLine> cut(std::in_place);
  loader->Run();
  pass(30);
  // The decoration is still pending after 30 seconds: with the whole line lost, it waits instead
  // of being skipped.
  EXPECT_EQ(loader->NumTasks(), 1U);
  EXPECT_FALSE(world.Root()->FindInChildren<ConnectionLostPanel>())
      << "the player should not be asked to reconnect for a decoration";

  const auto needed = LoadServerAssetsCommand::Create(nullptr);
  for (const char* name : {"a ", "b "}) needed->Add(url, take(name));
  // These tasks keep the default importance, so the same lost line now brings up the panel.
  needed->Run();
  pass(5);
  ASSERT_TRUE(world.Root()->FindInChildren<ConnectionLostPanel>());
  cut.reset();
  GameObject* retry = world.Root()->FindByName("ButtonRetry");
  PointerEvents::Of(retry)->onClick.Raise(retry);
  pass(5);
  EXPECT_EQ(needed->result, Result::Success);
  // A single press is enough for both loaders. The decoration may be read before or after "a b ",
  // but not between the two.
  EXPECT_EQ(loader->result, Result::Success);
  EXPECT_THAT(read, testing::HasSubstr("a b "));
  EXPECT_THAT(read, testing::HasSubstr("decoration "));
}

TEST_F(Loader, OptionalDownloadCanBeDeclinedOffline) {
  const LostLine cut;
  const auto loader = Add({.url = url, .importance = Importance::Declinable});
  loader->Run();
  RunUntil([&] { return world.Root()->FindInChildren<ErrorDialogPanel>() != nullptr; });
  EXPECT_FALSE(world.Root()->FindInChildren<ConnectionLostPanel>());
  GameObject* decline = world.Root()->FindByName("Button2_2");
  ASSERT_TRUE(decline);
  PointerEvents::Of(decline)->onClick.Raise(decline);
  EXPECT_EQ(ResultOf(loader), Result::Failed);
}

TEST_F(Loader, KeepsAskingToReconnectWhileOffline) {
  std::optional<LostLine> cut(std::in_place);
  const auto loader = Load(url);
  loader->Run();
  const auto isAsked = [&] { return world.Root()->FindInChildren<ConnectionLostPanel>() != nullptr; };
  const auto pressRetry = [&] {
    GameObject* retry = world.Root()->FindByName("ButtonRetry");
    PointerEvents::Of(retry)->onClick.Raise(retry);
    // Waits until the panel has closed, so that a later isAsked sees a newly opened one.
    RunUntil([&] { return !isAsked(); });
  };
  RunUntil(isAsked);
  cut.reset();  // The line is back for a moment, and lost again.
  Admit();
  cut.emplace();
  pressRetry();
  // Accepts either dialog, so the wrong one fails the next check instead of leaving the test
  // waiting.
  RunUntil([&] { return isAsked() || world.Root()->FindInChildren<ErrorDialogPanel>(); });
  ASSERT_TRUE(isAsked()) << "the dialog should blame the connection, not the server";
  cut.reset();
  pressRetry();
  EXPECT_EQ(ResultOf(loader), Result::Success);
}

TEST_F(Loader, ADecorationAsksForAConnectionWhileAPlayerWaitsForIt) {
  std::optional<LostLine> cut(std::in_place);
  const auto loader = Add({.url = url, .importance = Importance::Decoration});
  loader->Run();
  const auto isAsked = [&] { return world.Root()->FindInChildren<ConnectionLostPanel>() != nullptr; };
  std::optional<FilesAwaited> awaited(std::in_place);  // a screen that opens later waits for the file
  RunUntil(isAsked);
  // The panel belongs to the waiting, not to the file: it closes when nobody waits and opens again
  // with the next FilesAwaited.
  awaited.reset();
  RunUntil([&] { return !isAsked(); });
  awaited.emplace();
  RunUntil(isAsked);
  cut.reset();
  Admit();  // The line is back, without a press.
  EXPECT_EQ(ResultOf(loader), Result::Success);
  EXPECT_FALSE(isAsked());
}

TEST_F(Loader, ServerFailureIsNotShownAsALostConnection) {
  Admit();  // The game server can be reached.
  // Cuts only the media address while the game server stays reachable. The fault therefore lies
  // with the server, and the decoration is skipped instead of waiting as it does when the whole
  // line is lost.
  const LostLine cut(server.Http() + "/media");
  const auto picture = Add({.url = url, .importance = Importance::Decoration});
  picture->showProgress = true;
  EXPECT_EQ(ResultOf(picture), Result::Failed) << "a decoration should be skipped if the server is down";
  const auto file = Load(url);
  file->Run();
  RunUntil([&] { return world.Root()->FindInChildren<ErrorDialogPanel>() != nullptr; });
  EXPECT_FALSE(world.Root()->FindInChildren<ConnectionLostPanel>());
}

// The first file arrives last, and has to be requested again.
TEST_F(Loader, ReadsFilesInTheRequestedOrder) {
  const auto loader = LoadServerAssetsCommand::Create(nullptr);
  std::string read;
  for (const char* name : {"app", "awards", "bags", "xp"}) {
    loader->Add(server.Http() + "/media/" + name + ".xml",
                [&read, name](const WWWWrapper&) { return read += std::string(name) + ' ', std::nullopt; });
  }
  server.Fault("kind=delay&value=200&operation=" + operation);
  server.Fault("kind=damage&operation=" + operation);
  EXPECT_EQ(ResultOf(loader), Result::Success);
  EXPECT_EQ(read, "app awards bags xp ");
  // Files that arrive early are kept until their turn and are not requested again.
  EXPECT_EQ(CallsOf("/media/xp.xml"), 1);
}

TEST_F(Loader, OffersARetryAfterRepeatedFailures) {
  // Six faults use up the loader's own attempts, so the request after the press is the first to
  // get a whole reply.
  server.Fault("times=6&kind=status&value=503&operation=" + operation);
  const auto loader = Load(url);
  loader->Run();
  RunUntil([&] { return world.Root()->FindInChildren<ErrorDialogPanel>() != nullptr; });
  GameObject* retry = world.Root()->FindByName("Button1");
  PointerEvents::Of(retry)->onClick.Raise(retry);
  EXPECT_EQ(ResultOf(loader), Result::Success);
}
