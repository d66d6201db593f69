/*
 * Plays rounds with the HUD on screen: clicks, touches and key presses go in, and visible texts,
 * open panels and running commands are checked. HudInRound::Start records the HUD's notifications
 * in told, and ExpectTheSameShotAgain uses them to prove that a detour into another screen brought
 * the player back to the same shot. Tests that call StartRound themselves record nothing and can't
 * use that check. Panels and commands need time to open and close, so steps are separated by Pass
 * for a fixed time or RunUntil for a condition.
 */
#include <gmock/gmock.h>

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "engine/device/Application.h"
#include "engine/input/Input.h"
#include "engine/input/PressKey.h"
#include "engine/ui/PanelDrawing.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/touch/UiInput.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "options/TopOptionsPanel.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/choice/ClubSelectionCommand.h"
#include "play/aim/choice/ClubSelectionPanel.h"
#include "play/game/holeinfo/HoleInfoPanel.h"
#include "play/hud/CourseCoverPanel.h"
#include "play/hud/HUDPanel.h"
#include "play/hud/HudTest.h"
#include "play/hud/menu/InGameMenuCommand.h"
#include "play/hud/menu/InGameMenuPanel.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/hud/scorecard/ScorecardBasePanel.h"
#include "play/shot/PlayShotCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/world/HoleDef.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/RenderObjectController.h"
#include "shop/equipment/ClubDef.h"
#include "shop/gear/PowerUpItem.h"
#include "shop/gear/boosts/BoostRemainingTimePanel.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"
#include "social/invitations/InvitePanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/BackKey.h"
#include "ui/dialogs/ConfirmPanel.h"

namespace {
using Notification = HUDCommand::Notification;

struct HudInRound : HudTest {
  // Holds the notifications since the last call of ExpectTheSameShotAgain, which empties it.
  std::vector<Notification> told;

  // Hud() dereferences HUDCommand::instance, so it is left alone when the round failed to start.
  // Listening begins after the start, which keeps notifications from the start itself out of told.
  void Start() {
    StartRound();
    if (!HasFailure()) Hud().onNotify.Add(world.Root(), [this](Notification one) { told.push_back(one); });
  }
  // Converts with the camera that draws the button's layer, so the result can be used as a touch
  // position.
  static Vector2 PixelOf(const GameObject& button) {
    return Vector2(UiCamera::FindForLayer(button.layer)->WorldToScreen(button.transform.Position()));
  }
  // Gives the zero vector while the shot display is hidden, so a comparison fails instead of
  // dereferencing null.
  Vector2 PixelOfCloseButton() {
    const GameObject* button = Seen("Button_CloseShotPanel");
    return button ? PixelOf(*button) : Vector2(0);
  }
  // Waits until the HUD is usable again, then checks that the command from before the detour still
  // exists and runs. One Activated followed by one Deactivated is allowed per detour, even if it
  // led through the menu into a further screen. Call it after each detour, since two detours in a
  // row would leave four notifications.
  void ExpectTheSameShotAgain(const Ref<PlayShotCommand>& shot) {
    RunUntil([&] { return IsMeterReady() && !Find<InGameMenuCommand>() && Seen("ButtonMenu") && Seen("distance"); });
    EXPECT_TRUE(shot && shot->IsRunning());
    EXPECT_FALSE(Find<CourseCoverPanel>());
    EXPECT_EQ(std::exchange(told, {}), (std::vector{Notification::Activated, Notification::Deactivated}));
  }
};
}  // namespace

TEST_F(HudInRound, TheBoardFollowsTheHole) {
  StartRound({.windSpeed = WindSpeed::Fast});
  ASSERT_FALSE(HasFailure());
  EXPECT_EQ(Read("holeParent"), "Hole 1 Par 4");
  EXPECT_EQ(Read("overUnderParent"), "E 1ST SHOT");
  EXPECT_EQ(TextOf("distance"), ToText(CameraLogic::GetActiveTeeDef()->distance));
  EXPECT_EQ(TextOf("playerName"), "Robin");
  EXPECT_FALSE(Seen("greenSpeedParent"));
  Look("hud-tee");

  // The arrow trembles without the panel being rebuilt.
  UiPanel& panel = *Find<HUDPanel>()->gameObject->Find<UiPanel>();
  const auto shapes = [&] { return panel.Show(*UiRoot::Above(panel.gameObject)->gameObject, 1).shapes; };
  const auto angle = [&] { return Seen("windDirection")->transform.LocalEulerAngles().z; };
  const auto shapesBefore = shapes();
  const float angleBefore = angle();
  Pass(0.3);
  EXPECT_NE(angle(), angleBefore);
  EXPECT_EQ(shapes(), shapesBefore);

  PlayShot("feet=12");
  EXPECT_EQ(Read("distanceParent"), "12 ft");
  EXPECT_EQ(TextOf("shotNumber"), "2ND SHOT");
  EXPECT_THAT(TextOf("greenSpeedLabel"), testing::EndsWith("(" + ToText(Game().GetGreenSpeed(), "F1") + ")"));
  // Remembered before the click, so the checks below hold whether the flagstick starts in or out.
  const bool wasIn = Shot().isFlagstickVisible;
  Click("ButtonFlagstick");
  EXPECT_EQ(TextOf("message"), wasIn ? "Flagstick out" : "Flagstick in");
  const GameObject& pin = *RenderObjectController::Instance()->pin;
  EXPECT_TRUE(pin.IsActive()) << "only the flagstick goes, not the rim of the cup";
  // A flagstick that is out has been lifted to a height of 100 or more rather than deactivated.
  EXPECT_EQ(pin.FindByName("flag_parent")->transform.LocalPosition().y < 100, !wasIn);
  EXPECT_EQ(Seen("flagStickOff") != nullptr, wasIn);
  Look("hud-green");

  // Turning the camera turns the arrow by far more than it trembles.
  const float angleAtBall = angle();
  Click("Button_Camera_RotateLeft");
  // The remainder gives the shorter way round the circle: from 350 to 20 degrees counts as 30, not
  // 330.
  RunUntil([&] { return std::abs(std::remainder(angle() - angleAtBall, 360.0F)) > 25; });

  PlayShot("end=cup");
  CloseCard();
  AwaitShotSetup();
  EXPECT_EQ(TextOf("holeNumber"), "2");
  // The ball went in with the second shot on a par 4, so the next hole starts at two under.
  EXPECT_EQ(Read("overUnderParent"), "- 2 1ST SHOT");
}

TEST_F(HudInRound, EveryScreenOfTheMenuLeadsBackToTheShot) {
  Start();
  const Ref<PlayShotCommand> shot(Find<PlayShotCommand>());
  // Pairs each menu entry with a wait for the screen it opens. ButtonClose opens none: it closes
  // the menu by itself.
  const std::pair<const char*, std::function<void()>> entries[] = {
      {"ButtonClose", [] {}},
      {"scorecardButton", [&] { Await<ScorecardBasePanel>(); }},
      {"holeInfoButton", [&] { Await<HoleInfoPanel>(); }},
      {"optionsButton", [&] { Await<TopOptionsPanel>(); }},
      {"profileButton", [&] { RunUntil([&] { return Seen("Tab_Stats"); }); }},
      {"friendsButton", [&] { RunUntil([&] { return Seen("playerNameLabel"); }); }}};
  for (const auto& [entry, awaitScreen] : entries) {
    SCOPED_TRACE(entry);
    ASSERT_FALSE(HasFailure());
    Click("ButtonMenu");
    // The menu must only suspend the shot. If it ended it, the reference would be empty and there
    // would be nothing to go back to.
    ASSERT_TRUE(shot && shot->IsSuspended());
    Pass(0.4);
    Click(entry);
    awaitScreen();
    // This compares pointers, not texts. It works because entry refers to the pointer stored in
    // the array itself.
    if (entry != entries[0].first) {
      Look(std::string("menu-") + entry);
      EXPECT_FALSE(Seen("ButtonMenu"));
      PressBack();
    }
    ExpectTheSameShotAgain(shot);
  }

  // With no screen open, Back opens the menu, and a second Back closes it.
  PressBack();
  EXPECT_TRUE(HUDCommand::IsInSubView());
  Look("menu");
  PressBack();
  ExpectTheSameShotAgain(shot);

  // This button opens the profile straight from the course, without the menu in between. The
  // course is covered meanwhile, and the check at the end expects the cover to be gone.
  Click("ButtonProfile");
  RunUntil([&] { return Seen("Tab_Stats"); });
  EXPECT_TRUE(Find<CourseCoverPanel>());
  Click("ButtonBack");
  ExpectTheSameShotAgain(shot);
}

// Invitations arrive and are withdrawn while another screen is open.
TEST_F(HudInRound, InvitationsLeaveTheScreenInFrontAlone) {
  Start();
  const Ref<PlayShotCommand> shot(Find<PlayShotCommand>());
  const auto openByMenu = [&](const char* entry) {
    Click("ButtonMenu");
    Pass(0.4);
    Click(entry);
  };
  const std::pair<const char*, std::function<void()>> screens[] = {
      {"TopOptionsPanel", [&] { openByMenu("optionsButton"); }},
      {"NotebookPanel", [&] { Click("NotebookButton"); }},
      {"ConfirmPanel", [&] { openByMenu("restartButton"); }}};
  for (const auto& [screen, open] : screens) {
    SCOPED_TRACE(screen);
    open();
    RunUntil([&, name = screen] { return world.Root()->FindByName(name) != nullptr; });
    Pass(0.5);
    const auto invitation = std::make_shared<Invitation>();
    // Replaces the list, so the invitation of the previous pass is not counted again.
    ClientSession::Instance().invitations = {invitation};
    invitation->username = invitation->actorSessionId = "Juno";
    invitation->playerData.emplace();  // needed for the banner
    invitation->timeStamp = SteadyNow();
    // Raising the event by hand stands in for an invitation that arrives from outside.
    InvitationManager::onInviteEvents->Raise(invitation);
    Pass(1);
    EXPECT_FALSE(Seen("ButtonOpenInvite")) << "no invitation banner should cover an open screen";
    InvitationManager::onInviteQuitReceived->Raise();
    Pass(0.5);
    EXPECT_TRUE(world.Root()->FindByName(screen));
    PressBack();
    ExpectTheSameShotAgain(shot);
    // The test leaves the invitation in the list, so its notice is expected as soon as the course
    // is back in front.
    EXPECT_TRUE(Seen("invitationNotice"));
  }
}

TEST_F(HudInRound, ARoundIsOnlyGivenUpAfterAQuestion) {
  Start();
  PlayShot("surface=Fairway");
  const Ref<PlayShotCommand> shot(Find<PlayShotCommand>());
  // Takes the player from the shot to the question and answers it. The menu button has to be
  // visible behind the question, since Seen is dereferenced here. The pauses give the panels time
  // to settle before the next click.
  const auto choose = [&](const char* entry, const char* answer) {
    Click("ButtonMenu");
    Pass(0.4);
    Click(entry);
    Await<ConfirmPanel>();
    EXPECT_FALSE(IsInReach(*Seen("ButtonMenu"))) << "the menu button should be out of reach while the question is open";
    Pass(0.4);
    Click(answer);
  };
  Click("ButtonSpinControl");
  Pass(0.5);
  // Pausing and resuming the app while the spin panel is open must not bring the shot display back
  // early.
  for (const bool isPaused : {true, false}) Application::SetPaused(isPaused);
  EXPECT_FALSE(Seen("Button_CloseShotPanel")) << "the shot display should stay hidden while the spin is being chosen";
  PressBack();
  EXPECT_TRUE(Seen("Button_CloseShotPanel"));

  for (const char* entry : {"restartButton", "mainMenuButton"}) {
    choose(entry, "ButtonCancel");
    ExpectTheSameShotAgain(shot);
    EXPECT_TRUE(Seen("Button_CloseShotPanel"));
  }
  // Finds the point in the world that appears 120 and 60 pixels away from the close button, where
  // the display would cover a golfer. The old place is kept because the display has to return
  // before it can be dragged.
  Transform& golfer = RenderObjectController::Instance()->avatar->transform;
  const Vector3 place = golfer.Position(),
                below =
                    GameCamera::Instance()->worldCamera->ScreenToWorld({PixelOfCloseButton() - Vector2(120, 60), 30});
  golfer.SetPosition(below);
  Pass(0.5);
  EXPECT_FALSE(Seen("Button_CloseShotPanel")) << "the shot display should hide where it would cover the golfer";
  golfer.SetPosition(place);
  Pass(0.5);
  EXPECT_TRUE(Seen("Button_CloseShotPanel"));
  // The finger grips the display beside its close button, so that the touch drags it and doesn't
  // close it. Moving by 200 and -90 should shift the button by the same amount, give or take 2
  // pixels.
  const Vector2 before = PixelOfCloseButton(), grip = before - Vector2(120, 40), way(200, -90);
  for (const auto& [phase, pixel] :
       {std::pair(Touch::Phase::Began, grip), {Touch::Phase::Moved, grip + way}, {Touch::Phase::Ended, grip + way}}) {
    Input::InjectTouch(0, phase, pixel);
    Pass(0.2);
  }
  EXPECT_NEAR(PixelOfCloseButton().x, before.x + way.x, 2) << "the shot display follows the finger";
  EXPECT_NEAR(PixelOfCloseButton().y, before.y + way.y, 2);
  Click("Button_CloseShotPanel");
  EXPECT_FALSE(Seen("Button_CloseShotPanel"));
  // Closing by hand also switches the option off, unlike the hiding above, after which the display
  // came back by itself.
  EXPECT_FALSE(OptionsLogic::Options().shotDisplayEnabled.Get());

  // Copied as a string because a restart replaces the game. A different id then shows that a new
  // game is running, not the old one reset.
  const std::string firstGame = Game().gameId;
  choose("restartButton", "ButtonConfirm");
  RunUntil([&] { return Game().gameId != firstGame && IsMeterReady(); });
  EXPECT_EQ(TextOf("shotNumber"), "1ST SHOT");
  choose("mainMenuButton", "ButtonConfirm");
  RunUntil([&] { return !Find<HUDCommand>(); });
  GoHome();
}

TEST_F(HudInRound, LeaveQuestionSaysHowToKeepTheRound) {
  StartRound({.gameMode = GameMode::Ranked});
  // Opens the question afresh and returns its text, so each call reflects the language and game
  // mode of that moment. The question stays open, and the caller must cancel it before asking
  // again.
  const auto question = [&] {
    Pass(1);
    Click("ButtonMenu");
    Pass(0.4);
    Click("mainMenuButton");
    Await<ConfirmPanel>();
    Pass(0.4);
    return TextOf("Message");
  };
  EXPECT_THAT(question(), testing::EndsWith("close the app instead, your round is kept."));
  Photograph("hud-leave", 1600, 720);
  Click("ButtonCancel");
  LocalizationLogic::SetStringTable(LanguageId::German);
  EXPECT_THAT(question(), testing::EndsWith("bleibt deine Runde erhalten."));
  Photograph("hud-leave-german");
  Click("ButtonCancel");
  // Changing only the mode shows that the promise to keep the round depends on it. The word
  // searched for is German because that string table is still set.
  Game().SetGameMode(GameMode::Practice);
  EXPECT_THAT(question(), testing::Not(testing::HasSubstr("erhalten")));
}

TEST_F(HudInRound, ABoostIsShownUntilItIsGone) {
  Start();
  ASSERT_FALSE(HasFailure());
  EXPECT_EQ(TextOf("windSpeed"), "0") << "calm air has no range";
  EXPECT_FALSE(Seen("buffLocator"));
  auto& items = PlayerLogic::CurrentPlayer()->powerUpItems;
  PowerUpItem& boost = items.emplace_back();
  boost.id = "JEX_XP_BOOST";
  // The extra 30 seconds keep the remaining time above 30 minutes while the test runs, so the text
  // still starts with 30.
  boost.expires = DateTime::UtcNow() + TimeSpan(0, 30, 30);
  PlayerLogic::PlayerUpdate();
  EXPECT_THAT(Read("ButtonPowerUp"), testing::StartsWith("30"));
  Look("hud-boost");
  Pass(0.5);
  const Vector2 button = PixelOf(*Seen("ButtonPowerUp"));
  // Both fingers go down before either is lifted, which makes this one tap with two fingers and
  // not two taps.
  for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
    for (const int finger : {0, 1}) Input::InjectTouch(finger, phase, button);
    Pass(0.1);
  }
  const Ref<BoostRemainingTimePanel> details(Await<BoostRemainingTimePanel>());
  EXPECT_EQ(world.Root()->FindAllInChildren<BoostRemainingTimePanel>().size(), 1)
      << "a tap with two fingers should open only one panel";
  Look("hud-boost-details");
  PressBack();
  EXPECT_FALSE(details);

  const Vector3 way = Shot().aimPos - Shot().startPos;
  // Adds half of the perpendicular to the way, which turns the aim by about 27 degrees: a way of
  // (100, 0) becomes (100, 50).
  Shot().aimPos = Shot().startPos + Vector3(way.x - way.y * 0.5F, way.y + way.x * 0.5F, way.z);  // to the right
  // The aim position was assigned directly, so the change has to be announced separately.
  Shot().NotifyChanges(ShotParameters::EventFlags::AimPos);
  Pass(0.5);
  Photograph("hud-boost-corner", 1334, 616);
  const Widget& sign =
      *RenderObjectController::Instance()->aimPanel->gameObject->FindByName("aimerRoot")->Find<Widget>();
  const Vector3 top = GameCamera::Instance()->worldCamera->WorldToScreen(sign.WorldCorners()[2]);
  // The limits belong to the picture size of 1334 by 616. This one makes sure that the marker is
  // far enough to the side to come near the badge; otherwise the height limit of 616 - 140 = 476
  // would prove little.
  EXPECT_GT(top.x, 1122);
  EXPECT_LT(top.y, 616 - 140) << "the boost badge should not cover the aim marker";

  // This also ends the life of boost, which refers to an element of the list.
  items.clear();
  PlayerLogic::PlayerUpdate();
  EXPECT_FALSE(Seen("buffLocator"));
}

TEST_F(HudInRound, TheBannerCountsDown) {
  Start();
  ASSERT_FALSE(HasFailure());
  Game().shotClockSeconds = 30;
  // The shot clock rounds up: a little under 12.9 seconds shows as ":13".
  Game().activeShotTimeoutExpirationUtc = SteadyNow() + TimeSpan::FromSeconds(12.9);
  Hud().MultiplayerClockActive(true);
  EXPECT_EQ(TextOf("shotTimerSeconds"), ":13");
  Look("hud-clock");
  Clock::SetByHand(Clock::UtcTicks() + TimeSpan(1, 0, 0).Ticks());  // the countdown must ignore the device's clock
  Pass(0.1);
  EXPECT_NE(TextOf("shotTimerSeconds"), ":00");
  Hud().MultiplayerClockActive(false);

  // Both countdowns write to the same label, so the shot's timeout is removed before the event's
  // countdown starts.
  Game().activeShotTimeoutExpirationUtc.reset();
  Game().ccBattleEventEndDate = SteadyNow() + TimeSpan::FromSeconds(3.5);
  Hud().StartCCEventTimer();
  Clock::SetByHand(Clock::UtcTicks() + TimeSpan(1, 0, 0).Ticks());
  Pass(0.1);
  // The event's countdown rounds down, unlike the shot clock: about 3.4 seconds are left and it
  // shows 3.
  EXPECT_EQ(TextOf("shotTimerSeconds"), "0:00:03");
  // Together with the 0.1 before, this passes the end at 3.5 seconds, and the message replaces the
  // countdown.
  Pass(4);
  EXPECT_TRUE(Seen("ccEventOverParent"));
  EXPECT_FALSE(Seen("shotTimerSeconds"));
}

TEST_F(HudInRound, InvitationsAreCountedUntilTheLastIsTakenBack) {
  Start();
  auto& listed = ClientSession::Instance().invitations;
  for (const char* name : {"Juno", "Marlow"}) {
    const auto invitation = listed.emplace_back(std::make_shared<Invitation>());
    invitation->username = invitation->actorSessionId = name;
    invitation->playerData.emplace();
    invitation->timeStamp = SteadyNow();
    InvitationManager::onInviteEvents->Raise(invitation);
  }
  // The newest invitation is named, and the number counts all that are listed.
  EXPECT_EQ(Read("invitationNotice"), "Marlow invites you 2");
  Look("hud-invitation");

  // Takes back Marlow's invitation first and then Juno's. The notice has to fall back to the one
  // that remains, and goes only with the last.
  for (const bool staysShown : {true, false}) {
    const auto invitation = listed.back();
    // The invitation leaves the list before the event is raised, so listeners already see the
    // shorter list. The pointer copied above keeps it alive for the event.
    listed.pop_back();
    invitation->type = Invitation::Type::Canceled;
    InvitationManager::onInviteEvents->Raise(invitation);
    Pass(0.5);
    EXPECT_EQ(Seen("invitationNotice") != nullptr, staysShown);
    if (staysShown) EXPECT_EQ(Read("invitationNotice"), "Juno invites you 1");
  }
}

TEST_F(HudInRound, InvitationNoticeStaysUntilAnsweredOrClosed) {
  Start();
  const auto invitation = std::make_shared<Invitation>();
  ClientSession::Instance().invitations.push_back(invitation);
  invitation->username = invitation->actorSessionId = "Juno";
  invitation->playerData.emplace();
  invitation->timeStamp = SteadyNow();
  // The notice appears when the banner closes, for whatever reason.
  const std::pair<const char*, std::function<bool()>> ways[] = {
      {"ButtonOpenInvite", [&] { return Find<InvitePanel>() != nullptr; }},
      {"ButtonMenu", [&] { return Find<InGameMenuCommand>() != nullptr; }}};
  for (const auto& [button, hasOpened] : ways) {
    SCOPED_TRACE(button);
    // The second pass raises the same invitation again, so closing its notice in the first pass
    // must not silence it for good.
    InvitationManager::onInviteEvents->Raise(invitation);
    Pass(1);
    EXPECT_FALSE(Seen("invitationNotice")) << "the notice should not appear beside the banner";
    Click(button);
    RunUntil(hasOpened);
    Pass(0.5);
    PressBack();
    // Looking at the invitations and going back is not an answer, so the notice must survive it.
    Click("InvitesButton");
    Await<InvitePanel>();
    PressBack();
    Pass(0.5);
    ASSERT_TRUE(Seen("invitationNotice")) << "the notice should stay until the invitation is answered";
    Click("MPNotification_Button_Close");
    Pass(0.5);
    EXPECT_FALSE(Seen("invitationNotice"));
  }
}

TEST_F(HudInRound, KeyboardNavigatesFromHomeToTheScorecard) {
  GoHome();
  Pass(1);
  // Nothing needs to be selected beforehand: the first arrow key picks a button, and the next one
  // moves on from there.
  PressKey(KeyCode::DownArrow);
  ASSERT_TRUE(UiInput::Selected());
  EXPECT_EQ(UiInput::Selected()->name, "ButtonPlay");
  PressKey(KeyCode::LeftArrow);
  EXPECT_EQ(UiInput::Selected()->name, "ButtonPlayMenu");
  // Without a swing meter the HUD shows a text about pulling instead, which is checked once the
  // shot is ready.
  OptionsLogic::Options().swingMeterOption.Set(OptionsLogic::SwingMeterOption::None);
  StartRound({.holes = "hole_1", .gameMode = GameMode::Ranked, .showsHoleInfo = true});
  // Return alone should lead through the hole information, the Continue button and the scorecard.
  // The pause lets each screen finish opening before the key is pressed.
  const auto goOn = [&] {
    Pass(0.7);
    PressKey(KeyCode::Return);
  };
  ASSERT_TRUE(Find<HoleInfoPanel>());
  goOn();
  RunUntil([&] { return IsMeterReady(); });
  EXPECT_TRUE(Reads(StringTable::GetString("Hud.PullMeter")));
  Pass(0.3);
  Photograph("no-swing-button");
  PressKey(KeyCode::RightArrow);
  EXPECT_EQ(UiInput::Selected(), nullptr) << "the arrow key should move the view, not select a button";

  PlayShot("end=cup");
  RunUntil([&] { return Seen("Button_Continue") != nullptr; });
  goOn();
  const Ref<ScoreCardCommand> card(Await<ScoreCardCommand>());
  goOn();
  // The reference becomes empty when the scorecard's command is gone, so this waits until Return
  // has really closed it.
  RunUntil([&] { return !card; });
}

// On the course, Tab opens the clubs and Space the map. In the menu, Tab moves between the buttons and Space presses
// them.
TEST_F(HudInRound, ShortcutKeysDoNotPressButtonsDuringARound) {
  StartRound();
  PressKey(KeyCode::Tab);
  Pass(0.3);
  EXPECT_TRUE(Find<ClubSelectionCommand>());
  EXPECT_EQ(UiInput::Selected(), nullptr);
  // The first arrow key selects the club in use, and only the second moves to another. The shot
  // keeps its old club until Return confirms the choice.
  PressKey(KeyCode::RightArrow);
  ASSERT_TRUE(UiInput::Selected());
  EXPECT_EQ(UiInput::Selected()->Find<ClubSelector>()->club->id, GameLogic::ActiveShot().clubId);
  PressKey(KeyCode::RightArrow);
  Pass(0.5);
  const std::string next = UiInput::Selected()->Find<ClubSelector>()->club->id;
  EXPECT_NE(next, GameLogic::ActiveShot().clubId);
  PressKey(KeyCode::Return);
  Pass(0.3);
  EXPECT_EQ(GameLogic::ActiveShot().clubId, next);
  // The clubs are open again or still open at this point only if Return left them so; either way,
  // Tab must leave no selection behind.
  PressKey(KeyCode::Tab);
  Pass(0.3);
  EXPECT_FALSE(Find<ClubSelectionCommand>());
  AwaitShotSetup();

  const auto lost = ErrorDialogCommand::Create(nullptr, "No connection", "Sorry.", "OK");
  lost->Run();
  Pass(0.7);
  PressKey(KeyCode::Tab);
  Pass(0.3);
  EXPECT_FALSE(Find<ClubSelectionCommand>()) << "the club selection should not open behind a dialog";
  // The dialog must go before the menu button can be clicked.
  lost->Destroy();
  Pass(0.3);
  Click("ButtonMenu");
  RunUntil([&] { return Seen("InGameMenuPanel") || Find<InGameMenuPanel>(); });
  Pass(0.7);
  PressKey(KeyCode::Tab);
  EXPECT_TRUE(UiInput::Selected());
  EXPECT_FALSE(Find<ClubSelectionCommand>());
  // Sets a known starting point, because the check above only asks that Tab selected some button,
  // not which one.
  UiInput::Select(Seen("ButtonClose"));
  PressKey(KeyCode::DownArrow);
  EXPECT_EQ(UiInput::Selected()->name, "scorecardButton");
}
