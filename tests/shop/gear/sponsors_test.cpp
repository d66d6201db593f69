/*
 * Plays through choosing, renewing and being reminded of a sponsor in a client that talks to a
 * local test server. Every test starts with Begin, directly or through OpenScreen, then clicks
 * objects by name and waits for the screen or the model to change. Tests write to the client's own
 * data in Me() and Game() to reach states such as a nearly finished wait, while CallsOf tells what
 * was really sent. A server fault has to be set before the click that it should hit.
 */
#include <gmock/gmock.h>

#include "avatar/editor/EditAvatarAndApparelCommand.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/touch/PointerEvents.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "net/api/equipment/ActivateSponsorshipRequest.h"
#include "shop/gear/GearTest.h"
#include "shop/gear/sponsors/ForgotSponsorshipPanel.h"
#include "shop/gear/sponsors/SetSponsorSettingsCommand.h"
#include "shop/gear/sponsors/SponsorAutoActivation.h"
#include "shop/gear/sponsors/SponsorChoosePanel.h"
#include "shop/gear/sponsors/SponsorShipCanvas.h"
#include "shop/gear/sponsors/SponsorshipDeepLink.h"
#include "state/game/GameSession.h"
#include "state/options/OptionsLogic.h"
#include "tutorial/state/FTEProgression.h"

namespace {
using OptionsLogic::AutoActivateOption;

struct Sponsors : GearTest {
  // Begin has to leave the client in the main menu, because the deep link is dispatched on the
  // menu's command. The last pass gives the panel time to fill before its texts are read.
  void OpenScreen(const std::string& name) {
    Begin(name);
    Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<SponsorshipDeepLink>());
    Await<SponsorChoosePanel>();
    Pass(1);
  }
  // Sets an entry fee while the round loads.
  void BeginCoinGame() {
    BeginRound({});
    Game().coinsEntryFee = "100";
  }
  // The caller keeps the reference, so that it can wait for the end and then read result and
  // resultCost. The command may already be over on return, which is how a suppressed question
  // shows.
  Ref<SetSponsorSettingsCommand> AskAgain() {
    const auto question = SetSponsorSettingsCommand::Create(nullptr, 20);
    question->Run();
    return question;
  }
};

TEST_F(Sponsors, TheFirstIsFreeAndAFailureChangesNothing) {
  OpenScreen("Robin");
  EXPECT_TRUE(Reads("120/400") && Reads("Locked"));
  Photograph("sponsors");
  Click("ButtonInfo");
  EXPECT_TRUE(Reads(SponsorLogic::SponsorDescription("Velmora")));
  Photograph("sponsors-info", 1024, 768);
  Click("ButtonCloseInfo");

  const int credits = Me().credits;
  // Without a times value the fault is used up by one call, so the second click on the same button
  // succeeds.
  server.Fault("kind=errorCode&operation=ActivateSponsorship&value=1");
  Click("ButtonActivateNow");
  CloseDialog();
  EXPECT_FALSE(SponsorLogic::HasActiveSponsor());

  Click("ButtonActivateNow");
  RunUntil([&] { return Reads("Your sponsor"); });
  EXPECT_FALSE(Seen("ButtonActivateNow"));
  Photograph("sponsors-active");
  Reload();
  EXPECT_TRUE(SponsorLogic::IsActiveSponsor("Velmora"));
  EXPECT_EQ(Me().credits, credits);
}

TEST_F(Sponsors, EarlyRenewalPriceDependsOnTheRemainingWait) {
  OpenScreen("Wren");
  EXPECT_TRUE(Reads("30") && Reads("240/600"));
  Photograph("sponsors-waiting");
  const int credits = Me().credits;
  Click("ButtonRefreshNow");
  RunUntil([&] { return Reads("Your sponsor"); });
  EXPECT_EQ(Me().credits, credits - 30);
}

TEST_F(Sponsors, OpenScreenUpdatesAfterALostReply) {
  OpenScreen("Wren");
  const int credits = Me().credits;
  // With times=0 a fault stays until it is cleared. The server still carries out the activation
  // and loses just the reply, and the dropped profile requests keep the client from learning of
  // it.
  server.Fault("operation=ActivateSponsorship&kind=drop&times=0");
  server.Fault("operation=GetProfile&kind=drop&times=0");
  Click("ButtonRefreshNow");
  CloseDialog();
  server.Post(server.Http() + "/control/clear", "");
  // The 30 credits go without a second click, so the client has to fetch the profile by itself.
  // The model changes first, and the screen gets another pass to follow.
  RunUntil([&] { return Me().credits == credits - 30; });
  Pass(1);
  EXPECT_TRUE(Reads("Your sponsor"));
  EXPECT_FALSE(Seen("ButtonRefreshNow")) << "an active sponsorship should not be offered again";
}

TEST_F(Sponsors, WithTooFewCreditsNothingIsSentUntilTheWaitIsOver) {
  OpenScreen("Wyatt");
  // The event is raised on the button directly, so the check doesn't depend on the pointer
  // reaching it: the handler itself has to hold back the request.
  PointerEvents::Of(Seen("ButtonRefreshNow"))->onClick.Raise(Seen("ButtonRefreshNow"));
  Pass(1);
  EXPECT_EQ(CallsOf("ActivateSponsorship"), 0);

  Me().utcNextSponsorshipUnlock = DateTime::UtcNow() + TimeSpan::FromSeconds(1);
  // Refresh runs while about a second of the wait is left. The switch to the other button then has
  // to come from the open panel itself.
  Find<SponsorChoosePanel>()->Refresh();
  AwaitSeen("ButtonActivateNow");
}

TEST_F(Sponsors, TutorialSponsorshipIsUnlimitedAndStaysLocal) {
  OpenScreen("Robin");
  // Has to be written before the click, because the step decides whether the activation stays in
  // the client or goes to the server.
  Me().fteCurrentStep = FTEProgression::GetNameForMandatoryIndex(4);
  Click("ButtonActivateNow");
  RunUntil([&] { return Reads("Your sponsor"); });
  Photograph("sponsors-tutorial");
  EXPECT_FALSE(SponsorLogic::SponsorshipEndTime());
  EXPECT_EQ(CallsOf("ActivateSponsorship"), 0);
}

TEST_F(Sponsors, OutsideAGameTheReminderOnlySavesThePreferences) {
  Begin();
  const auto question = AskAgain();
  Click("ToggleAutoActivate");
  Pass(0.5);
  Photograph("sponsor-preferences");
  EXPECT_FALSE(Seen("ButtonActivateSponsor"));
  Click("ButtonSaveandClose");
  AwaitEnd(question);
  KillClientAndStartAgain();
  GoHome();
  EXPECT_EQ(OptionsLogic::SponsorActivateOption(), AutoActivateOption::UseOnly);
}

TEST_F(Sponsors, ServerRefusesLockedUnknownAndSecondSponsors) {
  Begin();
  // The order matters: Foxwind is locked and Nobody doesn't exist, while Velmora is granted once
  // and then refused because a sponsor is active.
  const std::pair<const char*, bool> cases[] = {
      {"Foxwind", false}, {"Nobody", false}, {"Velmora", true}, {"Velmora", false}};
  for (const auto& [code, isGranted] : cases) {
    const auto request = New<ActivateSponsorshipRequest>();
    request->sponsorCode = code;
    Send(request);
    EXPECT_EQ(request->state == Request::State::Ok, isGranted) << code;
  }
}

TEST_F(Sponsors, AutoRenewalSwitchesStayConsistentAndAreSaved) {
  OpenScreen("Robin");
  Click("TogglePreferences");
  // Each step starts from the option that the previous one left. Switching on purchases also
  // switches on activation; switching off activation drops both, and switching it on again gives
  // just UseOnly, without bringing purchases back.
  const std::pair<const char*, AutoActivateOption> steps[] = {{"ToggleAutoPurchase", AutoActivateOption::PurchaseUse},
                                                              {"ToggleAutoActivate", AutoActivateOption::None},
                                                              {"ToggleAutoActivate", AutoActivateOption::UseOnly},
                                                              {"ToggleAutoPurchase", AutoActivateOption::PurchaseUse}};
  for (const auto& [toggle, option] : steps) {
    Click(toggle);
    EXPECT_EQ(OptionsLogic::SponsorActivateOption(), option);
    EXPECT_EQ(Seen("ToggleAutoActivate")->Find<Toggle>()->Value(), option != AutoActivateOption::None);
  }
  Photograph("sponsors-settings");
  // The slow reply keeps the save open while the screen closes. The wait below also needs a
  // counted request, since killing the client earlier could lose the change.
  server.Fault("kind=delay&operation=SetPlayerPreferences&value=200");
  Click("ButtonBack");
  RunUntil([&] { return !Find<SponsorChoosePanel>() && Find<TopHomeMenuPanel>() && CallsOf("SetPlayerPreferences"); });
  KillClientAndStartAgain();
  GoHome();
  EXPECT_EQ(OptionsLogic::SponsorActivateOption(), AutoActivateOption::PurchaseUse);
}

TEST_F(Sponsors, TheHeadersButtonLeadsToTheWardrobeAndBack) {
  OpenScreen("Robin");
  Click("ButtonInfo");
  PressBack();
  EXPECT_TRUE(Seen("ButtonInfo") && !Seen("ButtonCloseInfo"));
  Click("ButtonHeaderEditApparel");
  Await<EditAvatarAndApparelCommand>();
  Pass(3);
  EXPECT_FALSE(Seen("ButtonActivateNow"));
  Click("ButtonBack");
  AwaitSeen("ButtonActivateNow");
  Pass(1);
  EXPECT_TRUE(Reads("Choose a sponsor"));
  Photograph("sponsors-after-wardrobe");
}

TEST_F(Sponsors, CoinGameRemindsOnceADayAndCanRenewTheSponsor) {
  Begin("Wren");
  BeginCoinGame();
  Await<ForgotSponsorshipPanel>();
  Pass(0.5);
  Photograph("sponsor-reminder");
  Click("ButtonContinueWithNoSponsor");
  AwaitShotSetup();
  EXPECT_EQ(CallsOf("ActivateSponsorship"), 0);
  EXPECT_FALSE(AskAgain()->IsRunning());

  // With automatic use switched on, a command that is run directly opens the question again, while
  // CanSelectSponsor still refuses because this game has already asked.
  OptionsLogic::SetSponsorActivateOption(AutoActivateOption::UseOnly);
  EXPECT_FALSE(SetSponsorSettingsCommand::CanSelectSponsor()) << "the player should be asked only once per game";
  const auto question = AskAgain();
  Click("ButtonRefreshSponsor");
  AwaitEnd(question);
  EXPECT_EQ(question->result, SetSponsorSettingsCommand::Result::ManuallyUpdated);
  EXPECT_EQ(question->resultCost, 30);
}

TEST_F(Sponsors, AnAutomaticPurchaseIsAnnounced) {
  Begin("Wren");
  Settings::SetText("sponsor.lastSponsorCode", "Max");  // left by another account, and locked for this one
  BeginCoinGame();
  RunUntil([&] { return !Find<TopMainMenuCommand>(); });
  OptionsLogic::SetSponsorActivateOption(AutoActivateOption::PurchaseUse);
  Await<SponsorAutoActivation>();
  Pass(0.6);
  EXPECT_TRUE(Reads("Sponsorship renewed") && Reads("-30"));
  Photograph("sponsor-announced");
  AwaitShotSetup();
  // The stored code can't be used, so the purchase has to fall back to a sponsor that is open to
  // this player.
  EXPECT_TRUE(SponsorLogic::IsActiveSponsor("Velmora"));
}

TEST_F(Sponsors, MultiplayerReminderClosesAutomatically) {
  Begin();
  StartRound();
  // A copy of the first session is enough to make the round count as multiplayer, which gives the
  // question its timer. It is removed again once the question is over.
  Game().playerGameSessions.push_back(Game().playerGameSessions.front());
  const auto question = AskAgain();
  AwaitSeen("timerObject");
  EXPECT_THAT(TextOf("timerLabel"), testing::MatchesRegex("0:[12][0-9]"));
  AwaitEnd(question);
  Game().playerGameSessions.pop_back();
  EXPECT_EQ(question->result, SetSponsorSettingsCommand::Result::NotUsed);
  EXPECT_EQ(CallsOf("SetPlayerPreferences"), 0);
}

TEST_F(Sponsors, TileUpdatesWhenTheSponsorshipEnds) {
  OpenScreen("Sasha");
  EXPECT_EQ(SponsorLogic::LastActiveSponsorCode(), "Foxwind") << "a sponsor chosen on another device should be known";
  const auto tile =
      Instantiate<SponsorShipCanvas>("Sponsors/SponsorShipCanvas", Find<SponsorChoosePanel>()->gameObject);
  // Set before Init, so that the tile starts out active. No second Init follows: the tile has to
  // notice the end by itself.
  Me().utcActiveSponsorshipEnd = DateTime::UtcNow() + TimeSpan::FromSeconds(3);
  tile->Init();
  EXPECT_TRUE(tile->gameObject->FindByName("activeSection")->IsActive());
  AwaitSeen("purchaseAbleSection");
}
}  // namespace
