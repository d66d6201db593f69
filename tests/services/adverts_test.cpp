/*
 * Checks when an interstitial advert may be shown, which source supplies it and how the game goes
 * on when no video plays. Configure writes a small configuration with one view limit, "a", and one
 * placement, LoadGame. StartClients then hands it to the two managers, and Begin runs the command
 * that shows the advert. From there Pass supplies the frames and the tests raise the scripted
 * clients' events. Results are read from the clients' records, the saved skip counter and the text
 * of analytics.txt.
 */
#include <gmock/gmock.h>

#include "account/consent/GDPRManager.h"
#include "core/app/ApplicationLogic.h"
#include "core/commands/CommandHook.h"
#include "core/config/MobileConfigRepository.h"
#include "engine/data/XmlFields.h"
#include "engine/files/Settings.h"
#include "engine/files/UserFiles.h"
#include "net/SignedInTest.h"
#include "services/AmplitudeManager.h"
#include "services/ScriptedClients.h"
#include "services/adverts/AdLogic.h"
#include "services/adverts/AdViewLimitLogic.h"
#include "services/adverts/JexChartboostManager.h"
#include "services/adverts/JexLevelPlayManager.h"
#include "services/adverts/PrePostVideoPanel.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "state/player/PlayerLogic.h"

namespace {
using testing::ElementsAre, testing::HasSubstr, testing::IsEmpty, testing::Not;

struct Adverts : SignedInTest {
  // GoogleTest builds a new fixture for each test, so both clients start with empty records.
  const std::shared_ptr<ScriptedMediation> mediation = SetScripted<ScriptedMediation>();
  const std::shared_ptr<ScriptedInterstitials> interstitials = SetScripted<ScriptedInterstitials>();

  Adverts() {
    // Club members get no adverts, whatever the limit says, so membership is ruled out first.
    PlayerLogic::CurrentPlayer()->isVipClubMember = false;
    GDPRManager::SetState(GDPRManager::State::NO_CONSENT_REQUIRED);
    // Removed so that Reported returns only what the current test has caused.
    UserFiles::Remove("analytics.txt");
    AmplitudeManager::Create();
  }
  // The first argument is pasted in as attributes of the limit, the second as children of the
  // placement's sources: "skip='9'" gives <adViewLimit id='a' skip='9'/>. The timeouts are one
  // second, so that a missing video is given up within the few seconds a test passes.
  static void Configure(const std::string& limit, const std::string& sources = {}) {
    MobileConfigRepository::Add(ParseXml<MobileConfigVars>(
        "<appMobileConfig><advertisement><adViewLimits><adViewLimit id='a' " + limit +
        "/></adViewLimits><interstitialVideo><placements><placement id='LoadGame'><sources>" + sources +
        "</sources></placement></placements></interstitialVideo></advertisement>"
        "<interstitialClient isEnabledOn='AllDevices' autoInitSdkOn='AllDevices' videoRequestTimeoutSeconds='1'"
        " videoPlaybackTimeoutSeconds='1'/>"
        "<adMediation isEnabledOn='AllDevices' interstitialVideoRequestTimeoutSeconds='1'/></appMobileConfig>"));
  }
  static void StartClients() {
    JexChartboostManager::Instance().NotifyConfigLoaded();
    JexLevelPlayManager::Instance().NotifyConfigLoaded();
  }
  static Ref<BaseCommand> Begin() {
    const auto command = ShowInterstitialAdVideoCommand::Create(nullptr, InterstitialAdVideoPlacement::LoadGame);
    command->Run();
    return command;
  }
  // The clock is set by hand, so time passes only with frames.
  void Pass(double seconds) {
    // Ten frames make a second, so Pass(5) steps 50 frames.
    for (int frame = 0; frame < seconds * 10; ++frame) world.Step(0.1);
  }
  static std::string Reported() { return UserFiles::Read("analytics.txt").value_or(""); }
};

TEST_F(Adverts, ViewLimitsDecideWhenAnAdvertIsShown) {
  struct Case {
    const char *limit, *occasions;  // an hour apart; "+" shows an advert
  };
  // Starts the install period. In the first case the occasions at one and two hours fall within
  // 02:30:00, those at three and four after it.
  ApplicationLogic::MarkInstalled();
  for (const auto& [limit, occasions] : {
           Case{"installPeriod='02:30:00'", "--++"}, Case{"", "+++"}, Case{"count='-1'", "+++"},
           Case{"enabled='false'", "---"}, Case{"installSkip='1' skip='2'", "-+--+"},
           Case{"count='2' period='03:00:00'", "++--++"},  // An advert shown exactly one period ago still counts.
       }) {
    Configure(limit);
    // The skip counter is kept in Settings and would otherwise carry over from the case before.
    Settings::Remove("adViewLimitData.a.skips");
    std::string shown;
    while (shown.size() < std::strlen(occasions)) {
      Clock::SetByHand(Clock::UtcTicks() + TimeSpan::FromHours(1).Ticks());
      // The answer must be marked, because later answers depend on it. With count 2 and a period
      // of three hours, adverts show at hours 1 and 2. At hour 4 the first is exactly three hours
      // old, so both still count. At hour 5 only the second does, and an advert shows again.
      const bool shows = AdViewLimitLogic::ShouldShowAd("a");
      if (shows) {
        AdViewLimitLogic::MarkAdShown("a");
      } else {
        AdViewLimitLogic::MarkAdSkipped("a");
      }
      shown += shows ? '+' : '-';
    }
    EXPECT_EQ(shown, occasions) << limit;
  }

  // A shown advert would now block the next nine occasions. The reset command lifts that, so the
  // next check passes.
  Configure("skip='9'");
  AdViewLimitLogic::MarkAdShown("a");
  AdViewLimitLogic::Init();
  CommandHook::Dispatch("AdLimit reset");
  EXPECT_TRUE(AdViewLimitLogic::ShouldShowAd("a"));
  // Ids are matched by case, and an id without a configured limit is refused.
  EXPECT_FALSE(AdViewLimitLogic::ShouldShowAd("A"));
  PlayerLogic::CurrentPlayer()->isVipClubMember = true;
  EXPECT_FALSE(AdViewLimitLogic::ShouldShowAd("a"));
}

TEST_F(Adverts, FirstSourceTargetingThePlayerIsUsed) {
  // One matching target is enough, but all attributes within it must match. At level 17 the player
  // fits "level10", so "teens" passes by its second target. "members" fails on Vipn although auth
  // matches, and "all" has no targets and takes everybody.
  Configure("", R"(
    <source context="in a game"><targets><target course="LARK"/></targets></source>
    <source context="teens"><targets><target Vipn="true"/><target auth="Active" playerlevel="level10"/></targets></source>
    <source context="members"><targets><target auth="Active" Vipn="true"/></targets></source>
    <source context="all"/>)");
  PlayerLogic::CurrentPlayer()->level = 17;
  const auto placement = InterstitialAdVideoPlacement::LoadGame;
  const auto data = AdLogic::GetTargetingData();
  const auto* first = AdLogic::FindPlacementSource(placement, data);
  ASSERT_EQ(first->context, "teens");
  const auto* second = AdLogic::FindFallbackPlacementSource(placement, first, data);
  ASSERT_EQ(second->context, "all");
  // Nothing follows the last source, and BackNine isn't configured, so both searches return null.
  EXPECT_FALSE(AdLogic::FindFallbackPlacementSource(placement, second, data));
  EXPECT_FALSE(AdLogic::FindPlacementSource(InterstitialAdVideoPlacement::BackNine, data));
  // The id is the last part of the address in lower case, with or without a closing slash.
  for (const char* address : {"a/Open/", "a/Open", "OPEN"}) EXPECT_EQ(AdLogic::GetTournamentId(address), "open");
}

TEST_F(Adverts, VideoFollowsTheSponsorScreenAndFallsBackOnFailure) {
  // No limit "other" is configured, yet the second source still plays: as a fallback it isn't held
  // to its own limit.
  Configure("skip='3'", R"(<source provider="Chartboost" adViewLimitId="a" context="After" useFallback="true"/>
                           <source provider="LevelPlay" adViewLimitId="other" context="Post#{auth}"/>)");
  StartClients();
  // Caches the video ahead of time. Once onCached has confirmed it, Begin doesn't ask for it
  // again, as the single "cache After" below shows.
  ShowInterstitialAdVideoCommand::Prepare(InterstitialAdVideoPlacement::LoadGame);
  interstitials->onCached.Raise("After");
  mediation->hasVideo = true;
  const auto command = Begin();
  Pass(2.2);
  EXPECT_TRUE(Find<PrePostVideoPanel>());
  EXPECT_THAT(interstitials->asked, ElementsAre("start", "cache After"));
  Pass(0.7);
  EXPECT_EQ(interstitials->asked.back(), "show After");

  Pass(1.2);  // The first video never opens. The next source follows without another sponsor screen.
  // "Post#{auth}" has its variable filled in and its first letter made small.
  EXPECT_EQ(mediation->shown, "postActive");
  mediation->onOpened.Raise(MediationClient::Kind::Interstitial, {});
  // Once a video has opened, no timeout ends the command. It waits for onClosed.
  Pass(30);
  EXPECT_TRUE(command->IsRunning());
  mediation->onClosed.Raise(MediationClient::Kind::Interstitial, {});
  Pass(0.3);
  EXPECT_FALSE(command->IsRunning());
  // The fallback was the one that played, but the skips are charged to "a", the limit of the first
  // source.
  EXPECT_EQ(Settings::Int("adViewLimitData.a.skips"), 3);
  EXPECT_THAT(Reported(), testing::ContainsRegex("VideoAdPlaybackFailure.*VideoAdCompleted"));
  command->Destroy();
  world.Step();

  // Three skips are left, so the command ends within Run, without a sponsor screen, and brings the
  // counter from 3 to 2.
  EXPECT_FALSE(Begin()->IsRunning());
  EXPECT_FALSE(Find<PrePostVideoPanel>());
  EXPECT_EQ(Settings::Int("adViewLimitData.a.skips"), 2);
}

TEST_F(Adverts, WithoutAVideoTheGameGoesOn) {
  struct Case {
    const char *source, *report;
    bool hasVideo = false;
  };
  for (const auto& [source, report, hasVideo] : {
           Case{"provider='None'", "NullVideoProvider"},
           Case{"provider='Chartboost' context='x'", "VideoProviderTimeout"},
           Case{"provider='LevelPlay' context='x'", "VideoAdLoadFailure"},
           Case{"provider='LevelPlay' context=''", "VideoAdLoadFailure", true},
           Case{"provider='LevelPlay' context='neverOpens'", "VideoAdPlaybackFailure", true},
       }) {
    SCOPED_TRACE(source);
    Configure("skip='1'", std::string("<source adViewLimitId='a' ") + source + "/>");
    StartClients();
    mediation->hasVideo = hasVideo;
    // The report grows from case to case, so only the text added by this one is searched.
    const std::size_t before = Reported().size();
    const auto command = Begin();
    Pass(5);
    EXPECT_FALSE(command->IsRunning());
    EXPECT_THAT(Reported().substr(before), HasSubstr(report));
    // With skip='1' a counted advert would block this occasion. A video that failed must not use
    // up the limit.
    EXPECT_TRUE(AdViewLimitLogic::ShouldShowAd("a"));
    command->Destroy();
  }
}

TEST_F(Adverts, ClientsFollowTheConsentAndStartOnce) {
  using enum GDPRManager::State;
  Configure("");
  GDPRManager::SetState(CONSENT_DENIED);
  StartClients();
  // Has no effect, since this client isn't started while consent is denied.
  JexChartboostManager::Instance().PrepareVideo("x");
  EXPECT_THAT(interstitials->asked, IsEmpty());

  // The first grant starts the interstitial client. The mediation client started despite the
  // denial, but was told of it beforehand, and hears of each later change.
  for (const auto consent : {CONSENT_GRANTED, CONSENT_DENIED, CONSENT_GRANTED}) GDPRManager::SetState(consent);
  // Changes the player's id while first keeps the old one, so that the second StartClients meets
  // another user.
  const std::int32_t first = PlayerLogic::CurrentPlayer()->csUserId++;
  StartClients();
  EXPECT_THAT(interstitials->asked, ElementsAre("start"));
  EXPECT_THAT(mediation->asked, ElementsAre("no consent", "start", "consent", "no consent", "consent"));
  // Rewarded videos stay tied to the user for whom mediation was started. The answer doesn't
  // depend on hasVideo, which is false here.
  EXPECT_TRUE(JexLevelPlayManager::Instance().IsRewardedVideoAvailableForUser(first));
  EXPECT_FALSE(JexLevelPlayManager::Instance().IsRewardedVideoAvailableForUser(first + 1));
}
}  // namespace
