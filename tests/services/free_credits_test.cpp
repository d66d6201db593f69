/*
 * Plays through the free credits screen, the rewarded and interstitial videos around a round, and
 * the request for a rating, using the game's own menus and a test server. FreeCredits supplies the
 * steps shared by the tests, and its aliases only give some of them a suite name of their own.
 * Tests that need an outside service install a scripted client before they open the menus. Rewards
 * take two steps: the server is told of a watched video, then the client's events are raised and
 * the game learns the result.
 */
#include "account/consent/GDPRManager.h"
#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/data/XmlFields.h"
#include "engine/device/Device.h"
#include "engine/device/OutsideServices.h"
#include "engine/files/Settings.h"
#include "engine/files/UserFiles.h"
#include "engine/input/Input.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/TopHomeMenuCommand.h"
#include "menu/TopHomeMenuPanel.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "options/sound/MusicCommand.h"
#include "play/RoundTest.h"
#include "services/RateAppCommand.h"
#include "services/RateAppLogic.h"
#include "services/ScriptedClients.h"
#include "services/adverts/PrePostVideoPanel.h"
#include "services/credits/EarnCreditsCommand.h"
#include "services/credits/SponsorPayChoicePanel.h"
#include "services/credits/TapjoyManager.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "state/player/PlayerLogic.h"

namespace {
using testing::ElementsAre, testing::HasSubstr;

struct FreeCredits : RoundTest {
  void Open() {
    GoHome();
    Click("ButtonFreeCredits");
    Await<SponsorPayChoicePanel>();
  }
  // The sample data switches both off, because no service provides them.
  void OpenWithOffersAndSurveys() {
    GoHome();
    auto config = MobileConfigRepository::Vars();
    config.advertisement->offerWall->isActive = config.advertisement->surveyClient->isActive = true;
    MobileConfigRepository::Add(config);
    // Must follow Add, so that the manager finds the offer wall switched on.
    TapjoyManager::Instance().NotifyConfigLoaded();
    Open();
  }
  void AwaitHome() {
    RunUntil([&] { return !Find<EarnCreditsCommand>(); });
    EXPECT_FALSE(Find<SponsorPayChoicePanel>());
  }
  void ReadAndClose(const char* key) {
    // Waiting for the text first proves that the right dialog is up before it is closed. The half
    // second gives it time to go before the caller's next click.
    AwaitText(StringTable::GetString(key));
    CloseDialog();
    Pass(0.5);
  }
};

TEST_F(FreeCredits, EveryTileRespondsWithoutTheAdServices) {
  Open();
  Pass(1);
  Photograph("free-credits");
  // The player isn't a guest and surveys are off, so neither button is there.
  EXPECT_FALSE(Seen("ButtonSaveAccount") || Seen("ButtonSurveys"));
  EXPECT_FALSE(Find<SponsorPayChoicePanel>()->otherOffersButton->IsEnabled());
  Click("ButtonBack");
  AwaitHome();

  OpenWithOffersAndSurveys();

  Click("ButtonBuyCredits");
  Await<PurchaseFlowPanel>();
  Pass(1);
  Photograph("free-credits-store");
  Click("ButtonBack");
  Click("ButtonVideos");
  // The waiting message comes first, then the error, as no service can deliver a video.
  AwaitText(StringTable::GetString("Fyber.GetVideoOffers"));
  ReadAndClose("Fyber.Error4");

  Click("ButtonOffers");
  Click("ButtonSurveys");
  // Choosing surveys leaves the screen by itself, without the back button.
  AwaitHome();
  EXPECT_EQ(OutsideServices::Calls().back().service, "surveys");

  Open();
  Click("ButtonMoreSurveys");
  AwaitHome();
  // The address ends with the player's id and the platform. Fetching it proves that the server
  // really has such a page.
  const std::string wall = Device::OpenedUrls().back();
  EXPECT_THAT(wall, testing::EndsWith("/672/offers/" + ToText(PlayerLogic::CurrentPlayer()->csUserId) + "&Android"));
  EXPECT_EQ(server.Get(wall).status, 200);

  Open();
  Click("ButtonBack");
  AwaitHome();
}

TEST_F(FreeCredits, AGuestIsOfferedToSaveTheAccount) {
  GoHome();
  // Marks the player as a guest, which brings up the button for saving the account.
  Settings::SetInt(PlayerPrefsKey::UnBindedPlayer, 1);
  Open();
  Pass(1);
  Photograph("free-credits-guest");
  Click("ButtonSaveAccount");
  RunUntil([&] { return !Seen("ButtonVideos"); });
  Pass(2);
  Photograph("free-credits-saving");
  // Cleared while the saving screen is open, as if the account had been saved. The panel must
  // notice this when it returns.
  Settings::SetInt(PlayerPrefsKey::UnBindedPlayer, 0);
  Input::InjectKey(KeyCode::Escape, true);
  // The key has to stay down for a frame, or the game would never see it pressed.
  world.Step();
  Input::InjectKey(KeyCode::Escape, false);
  RunUntil([&] { return Seen("ButtonVideos"); });
  EXPECT_FALSE(Seen("ButtonSaveAccount"));
}

TEST_F(FreeCredits, VideosFollowEachOtherUpToTheServersLimit) {
  const auto mediation = SetScripted<ScriptedMediation>();
  mediation->hasVideo = true;
  // Fetches and dispatches the server's events at once, so that the test needn't wait for the game
  // to ask for them.
  const auto poll = [&] {
    const auto events = New<GetEventsRequest>();
    Send(events);
    RavorerRequestHandler::Instance().DispatchEvents(events->response->events);
  };
  const auto watch = [&] {
    // PlayToEnd clears the placement, so the second watch waits for a new video and not for the
    // first.
    RunUntil([&] { return mediation->shown == "rewardedVideoCredit"; });
    // Reports the view to the server before the client's events, so that the credit is ready when
    // poll asks for it.
    server.Post(server.Http() + "/control/video?player=Robin", "");
    mediation->PlayToEnd(MediationClient::Kind::Rewarded);
    poll();
    AwaitText(StringTable::GetFormattedString("dialog.message.rewardCreditEarned", "5"));
  };
  // The limit is five views a day. Three are reported here and two are watched below, which makes
  // the five checked at the end.
  server.BeginNewDay();
  for (int before = 0; before < 3; ++before) server.Post(server.Http() + "/control/video?player=Robin", "");
  Open();
  poll();
  Click("ButtonVideos");
  watch();
  Pass(0.5);
  Photograph("free-credits-earned");

  // Neither a missing video nor a broken one earns a congratulation.
  mediation->hasVideo = false;
  // Confirming the congratulation asks for the next video straight away, and there is none now.
  Click("ButtonConfirm");
  ReadAndClose("Fyber.Error4");
  // The client claims to have a video but throws when asked to show it. The game must catch that,
  // tell the player and report it.
  mediation->hasVideo = mediation->throwsOnShow = true;
  Click("ButtonVideos");
  ReadAndClose("FreeCredits.VideoFailed");
  EXPECT_THAT(UserFiles::Read("analytics.txt").value(), HasSubstr("VideoPlaybackError"));

  mediation->throwsOnShow = false;
  Click("ButtonVideos");
  watch();
  // Asks for a sixth video, which the limit refuses.
  Click("ButtonConfirm");
  ReadAndClose("AdLimitReached");
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->localAdViewCount, 5);
  EXPECT_EQ(CallsOf("GetConfiguration"), 1);
}

TEST_F(FreeCredits, OfferWallOpensOnceItHasContent) {
  const auto wall = SetScripted<ScriptedWall>();
  OpenWithOffersAndSurveys();
  Click("ButtonOffers");  // The first request is still under way.
  wall->onRequestFailed.Raise();
  Click("ButtonOffers");
  GDPRManager::SetState(GDPRManager::State::CONSENT_GRANTED);
  // There are only two requests for two clicks: opening made the first, the click during it added
  // none, and the click after the failure made the second.
  EXPECT_THAT(wall->asked, ElementsAre("connect", "user", "request", "request", "consent 1"));

  // The music has to be playing beforehand, or the wait for its silence would prove nothing.
  RunUntil([] { return MusicCommand::Instance()->IsPlaying(); });
  wall->hasContent = true;
  // With content at hand the click shows the wall, whose event stops the music. Dismissing it
  // brings the music back and leaves the panel open.
  Click("ButtonOffers");
  RunUntil([] { return !MusicCommand::Instance()->IsPlaying(); });
  wall->onContentDismissed.Raise();
  RunUntil([] { return MusicCommand::Instance()->IsPlaying(); });
  EXPECT_TRUE(Seen("ButtonOffers"));
}

using VideosAfterARound = FreeCredits;
TEST_F(VideosAfterARound, ExperienceVideoIsOfferedAndAnAdvertFollowsTheScorecard) {
  const auto mediation = SetScripted<ScriptedMediation>();
  mediation->hasVideo = true;
  GoHome();
  // Only the advertisement part is replaced. The rest of the configuration stays as it was loaded.
  auto config = MobileConfigRepository::Vars();
  config.advertisement = ParseXml<MobileConfigVars>(R"(<appMobileConfig><advertisement>
      <adViewLimits><adViewLimit id="rounds" showToNationsMember="true"/></adViewLimits>
      <interstitialVideo><placements><placement id="LoadGame">
        <sources><source provider="LevelPlay" adViewLimitId="rounds" context="PostGame"/></sources>
      </placement></placements></interstitialVideo></advertisement></appMobileConfig>)")
                             .advertisement;
  MobileConfigRepository::Add(config);
  StartRound({.holes = "hole_1"});
  PlayShot("feet=9");
  PlayShot("end=cup");

  Click("Button_Video");
  RunUntil([&] { return mediation->shown == "rewardedVideoXp"; });
  // The key comes from the parameters that the game gave the mediation client, and ties the
  // reported view to this round's experience.
  server.Post(server.Http() + "/control/video?player=Robin&xpKey=" + mediation->parameters["xpKey"], "");
  mediation->PlayToEnd(MediationClient::Kind::Rewarded);
  AwaitText(StringTable::GetString("ExpPanel.Title9"));
  Pass(2);
  Photograph("video-experience");
  Click("Button_Continue");
  CloseCard();

  Await<PrePostVideoPanel>();
  Photograph("video-sponsor");
  // The context "PostGame" reaches the client with a small first letter.
  RunUntil([&] { return mediation->shown == "postGame"; });
  // The home menu is held back until the advert has closed.
  EXPECT_FALSE(Find<TopHomeMenuPanel>());
  mediation->PlayToEnd(MediationClient::Kind::Interstitial);
  Await<TopHomeMenuPanel>();
  EXPECT_FALSE(Find<PrePostVideoPanel>());
}

using Rating = FreeCredits;
TEST_F(Rating, IsRequestedOncePerReleaseAfterAWinningStreak) {
  const auto comeHome = [&] {
    Open();
    Click("ButtonBack");
    RunUntil([&] { return Find<TopHomeMenuCommand>()->IsRunning(); });
  };
  // Counts real time while frames go on, since the panel's fade doesn't follow the game's clock.
  const auto awaitFadeIn = [&] { RunUntil([wait = RealSeconds(0.5)] { return !wait.KeepWaiting(); }); };
  // Moves the start of the session back, so that the test needn't wait for minutes to pass.
  const auto setSessionMinutes = [](int minutes) {
    PlayerPrefsHelper::SetDateTime(PlayerPrefsKey::appRatingSessionStartTime,
                                   (DateTime::UtcNow() - TimeSpan::FromMinutes(minutes)).ToLocal());
  };
  comeHome();  // The first check only sets the start time.
  setSessionMinutes(3);
  // The loss restarts the streak, so five results end with two wins in a row. The next win makes
  // three, which is enough, but one minute of session isn't.
  for (const bool wins : {true, true, false, true, true}) RateAppLogic::RecordCoinGameResult(wins);
  EXPECT_FALSE(RateAppCommand::CheckForReviewEligibility());
  RateAppLogic::RecordCoinGameResult(true);
  setSessionMinutes(1);
  EXPECT_FALSE(RateAppCommand::CheckForReviewEligibility());

  setSessionMinutes(3);
  comeHome();
  ASSERT_TRUE(Find<RateAppCommand>());
  awaitFadeIn();
  Photograph("rating");
  // A player who declines is sent to the contact page instead of a review.
  Click("ButtonNo");
  RunUntil([&] { return !Find<RateAppCommand>(); });
  EXPECT_THAT(Device::OpenedUrls().back(), HasSubstr("contact.html"));

  JexUtilities::IncrementLaunchCount();
  RateAppLogic::SetRateAppTrigger();
  // The trigger is set again, but this release has already been asked about.
  EXPECT_FALSE(RateAppCommand::CheckForReviewEligibility());
  // Any stored version that differs from the running one allows a new request, whether or not it
  // has the same form.
  for (const char* other : {"0.9.0", "1", ""}) {
    Settings::SetText(PlayerPrefsKey::AndroidReviewVersion, other);
    EXPECT_TRUE(RateAppCommand::CheckForReviewEligibility()) << other;
  }
  comeHome();
  awaitFadeIn();
  Click("ButtonYes");
  RunUntil([&] { return !Find<RateAppCommand>(); });
  EXPECT_EQ(OutsideServices::Calls().back().what, "review");

  RateAppCommand::Create(nullptr)->RunAndDestroy();
  // Removed after the command has started, so that the last check proves that closing by the
  // background stores the version too.
  Settings::Remove(PlayerPrefsKey::AndroidReviewVersion);
  awaitFadeIn();
  UiInput::Click(Seen("ButtonBackground"));
  RunUntil([&] { return !Find<RateAppCommand>(); });
  EXPECT_TRUE(Settings::Has(PlayerPrefsKey::AndroidReviewVersion));
}
}  // namespace
