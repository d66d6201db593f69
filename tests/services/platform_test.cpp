/*
 * Checks how a push token is handed to the server, and how sign-in to the platform's game service
 * leads on to leaderboards and awards. The tests raise the events of the push client, the alert
 * and the scripted service by hand, then compare what was asked of each. Settings and the
 * service's list of requests carry over between the steps of a test, so the order of those steps
 * matters.
 */
#include "core/commands/CommandHook.h"
#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "engine/files/Settings.h"
#include "engine/files/UserFiles.h"
#include "engine/outside/PushClient.h"
#include "play/RoundTest.h"
#include "progression/awards/Award.h"
#include "services/ScriptedClients.h"
#include "services/achievements/AchievementManager.h"
#include "services/achievements/GameServiceIDsConfig.h"
#include "services/achievements/GooglePlayAuthCommand.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"

namespace {
using testing::ElementsAre, testing::HasSubstr, testing::IsEmpty, testing::Not;

using PushMessages = RoundTest;
TEST_F(PushMessages, EachTokenGoesToTheServerAndNowhereElse) {
  GoHome();
  // The same token is raised twice and must give a second call, so a repeated token isn't dropped
  // as a duplicate.
  for (const int sent : {1, 2}) {
    PushClient::Instance().onTokenReceived.Raise("t0ps3cret");
    RunUntil([&] { return CallsOf("AddFirebaseToken") == sent; });
  }
  Pass(1);
  EXPECT_THAT(server.Log(), Not(HasSubstr("violation")));
  EXPECT_THAT(*log, HasSubstr("Sending the token succeeded"));
  // The log and the crash trail are joined so that one check covers both.
  EXPECT_THAT(*log + UserFiles::Read("crash-trail.txt").value(), Not(HasSubstr("t0ps3cret")));
  EXPECT_FALSE(Settings::Has(PlayerPrefsKey::GCMRegistrationId));
}

struct PlatformGameService : RoundTest {
  const std::shared_ptr<ScriptedGameService> service = SetScripted<ScriptedGameService>();
  const std::shared_ptr<ScriptedAlert> alert = SetScripted<ScriptedAlert>();

  static Ref<BaseCommand> BeginSignIn() {
    auto config = MobileConfigRepository::Vars();
    config.platformSignIn = {.authenticationEnabled = true, .authenticationTimeOut = 0.2F};
    MobileConfigRepository::Add(config);
    const auto command = GooglePlayAuthCommand::Create(nullptr);
    command->Run();
    return command;
  }
};

TEST_F(PlatformGameService, AsksOnceAndAcceptsALateSignIn) {
  GoHome();
  EXPECT_EQ(alert->questions, 0);
  auto signIn = BeginSignIn();
  // An answer that is neither yes nor a cancel leaves the command waiting.
  alert->onButtonClicked.Raise("Perhaps");
  Pass(1);
  EXPECT_TRUE(signIn->IsRunning());
  alert->onCancelled.Raise();
  Finish(signIn);
  // The refusal is remembered: this command ends within Run, and the count of questions stays at
  // 1.
  EXPECT_FALSE(BeginSignIn()->IsRunning());
  EXPECT_EQ(alert->questions, 1);
  EXPECT_THAT(service->asked, IsEmpty());

  // Forgets the refusal, so the question comes a second time.
  CommandHook::Dispatch("gp reset");
  signIn = BeginSignIn();
  alert->onButtonClicked.Raise(StringTable::GetString("Yes"));
  Finish(signIn);  // The service is slower than the time limit.
  EXPECT_FALSE(BeginSignIn()->IsRunning());
  EXPECT_THAT(service->asked, ElementsAre("sign in"));
  service->onSignInFailed.Raise("offline");
  EXPECT_TRUE(Settings::Has(PlayerPrefsKey::GooglePlayRefused));

  // Asking for a view while signed out starts another sign-in, and the view opens once that
  // succeeds.
  AchievementManager::ShowView(AchievementProvider::VIEW::LEADERBOARD);
  service->Succeed();
  EXPECT_THAT(service->asked, ElementsAre("sign in", "sign in", "leaderboards"));
  service->isSignedIn = false;  // as at the next start
  BeginSignIn();
  EXPECT_EQ(service->asked.back(), "sign in");
  EXPECT_EQ(alert->questions, 2);
}

TEST_F(PlatformGameService, ReceivesAwardsAndChangedEarnings) {
  GoHome();
  Player& player = *PlayerLogic::CurrentPlayer();
  player.tier = Tier::Pro;
  player.careerEarnings = 3;
  AchievementManager::ReportCareerEarning();  // ignored: nobody is signed in yet
  service->Succeed();
  // Earnings are sent times 100: 12.5 becomes 1250, and 1e9 becomes 100000000000. The repeated
  // 12.5 and the zero send nothing, and 2e10 never shows up as 2e12.
  for (const float earnings : {12.5F, 12.5F, 0.F, 2e10F, 1e9F}) {
    player.careerEarnings = earnings;
    AchievementManager::ReportCareerEarning();
  }
  EXPECT_THAT(service->asked, ElementsAre("board-103 1250", "board-103 100000000000"));

  auto& ids = GameServiceIDsConfig::Instance();
  // The lookup takes two steps: SKILL_BIRDIES at Gold gives the key achievement_BIRDIES_Gold,
  // which leads to "birdies" and from there to "medal-7".
  ids.awardIdToGameServiceId.push_back({"achievement_BIRDIES_Gold", "birdies"});
  ids.gameServiceIds[0].gameServiceId.push_back({"birdies", "medal-7"});
  Award award;
  award.awardId = "SKILL_BIRDIES";
  award.awardLevel = AwardLevel::Gold;
  AchievementManager::ReportAchievement(award);
  EXPECT_EQ(service->asked.back(), "unlock medal-7");
}
}  // namespace
