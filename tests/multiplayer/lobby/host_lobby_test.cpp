#include "core/strings/StringTable.h"
#include "engine/device/Application.h"
#include "engine/device/Device.h"
#include "engine/input/PressKey.h"
#include "engine/ui/controls/TextInput.h"
#include "menu/header/HeaderCommand.h"
#include "multiplayer/lobby/LobbyTest.h"
#include "net/LostLine.h"
#include "net/errors/ConnectionLostPanel.h"
#include "net/events/StakeEvents.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/gear/PowerUpDef.h"
#include "state/game/GameSession.h"

namespace {
struct HostLobby : LobbyTest {};
}  // namespace

TEST_F(HostLobby, FillsItsPlacesAndTeesOff) {
  Arrive();
  RavorerRequestHandler::Instance().actorSessionId = "of a room that the server has closed";
  Open(Mode::StrokePlayMP, true);
  auto* card = AwaitFreeCard();
  Look("lobby-host");
  EXPECT_FALSE(CanTeeOff());

  GoBackDuring("GetBuddyList", card->friendsButton->gameObject->name);
  Press(card->friendsButton->gameObject);
  auto* friends = Await<GameModeInvitePlayersPanel>();
  RunUntil([&] { return !friends->AllInvitees().empty(); });
  Pass(1);
  Look("lobby-friends");
  Click("ButtonBack");
  RunUntil([&] { return !Find<GameModeInvitePlayersPanel>(); });
  Press(AwaitFreeCard()->friendsButton->gameObject);
  friends = Await<GameModeInvitePlayersPanel>();
  RunUntil([&] { return !friends->AllInvitees().empty(); });
  Press(friends->AllInvitees().front()->FindInChildren<GameModeInviteeEntry>()->inviteButton->gameObject);
  OpenNextPlaceToAnyone();
  RunUntil([&] { return !CanTeeOff(); });  // the game waits for invited players
  Look("lobby-anyone");
  server.LetTimePass(11);
  TeeOff();
  ExpectGameBegins(3);
  EXPECT_EQ(Game().holeGroup, MpGameIdentifier::HoleGroup::Front9)
      << "the game should remember its holes for a rematch";
}

TEST_F(HostLobby, ChatsOnADesktop) {
  Arrive();
  Device::SetDesktop(true);
  Open(Mode::StrokePlayMP, true);
  AwaitFreeCard();
  Look("lobby-desktop");
  Click("ButtonChat");
  Look("lobby-desktop-chat");
  EXPECT_TRUE(TextInput::Selected());
  for (const char* line : {"Hello", "Who brings the balls?", "I have three left, and the water is on the left"}) {
    Input::InjectText(line);
    PressKey(KeyCode::Return);
    RunUntil([&] { return TextInput::Selected() && TextInput::Selected()->Value().empty(); });
  }
  Pass(0.5);
  Look("lobby-desktop-chat-lines");
  PressKey(KeyCode::Escape);
  Pass(0.5);
  EXPECT_FALSE(Seen("ChatInput"));
  EXPECT_TRUE(Find<GameModeLobbyPanel>()) << "Escape should close only the chat";
}

// Each player leaves their own game to join the other.
TEST_F(HostLobby, AcceptingAnInvitationWarnsThatTheOwnGameEnds) {
  Arrive();
  alex.SignIn("Alex", "larkclub5");
  Open(Mode::StrokePlayMP, true);
  AwaitFreeCard();
  Rooms::Host(alex, "Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=2;ShotTimeout=60;MobileClient=1");
  Rooms::Invite(alex, "Robin");
  Click("ButtonOpenInvite");
  AwaitText("Your game ends.");
  Look("lobby-leave-alone");
  Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  Click("ButtonConfirm");
  AwaitText("Alex’s game is gone");
  Pass(1);
  Look("invitation-gone");
}

TEST_F(HostLobby, GuestsComeAndGo) {
  Arrive();
  alex.SignIn("Alex", "larkclub5");
  Open(Mode::StrokePlayMP, true);
  InviteAlex();
  AwaitText("Invited");
  Rooms::Accept(alex);
  Rooms::Send(alex, "SetEquipping", {{"Equipping", "settingUp"}, {"IsHost", "0"}});
  AwaitText("Packing the bag");
  Rooms::Send(alex, "Quit", {{"Data_String_Reason", "Invite.Reason1"}, {"Filter", "1"}});
  AwaitText(StringTable::GetExpandedString("Invite.Reason1"));
  Photograph("lobby-quit");

  InviteAlex();
  Rooms::Accept(alex);
  Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  AwaitText(StringTable::GetExpandedString("Invite.Reason4"));

  InviteAlex();
  Rooms::Accept(alex);
  Rooms::SetOwn(alex, "Equipping", "done");
  RunUntil([&] { return CanTeeOff(); });
  Application::OnDeepLink().Raise("zuzu://Options");
  Pass(1);
  EXPECT_TRUE(CanTeeOff()) << "a deep link should not close the lobby";
  for (const bool byArrow : {true, false}) {
    SCOPED_TRACE(byArrow);
    if (byArrow) {
      Click("ButtonBack");
    } else {
      PressBack();
    }
    AwaitText("Your guests will have to leave too");
    Pass(0.5);
    Look("lobby-leave-guests");
    Click("ButtonCancel");
    Pass(1);
    EXPECT_TRUE(CanTeeOff());
  }
  for (auto* card : world.Root()->FindAllInChildren<GameModePlayerSlotEntry>()) {
    if (card->removePlayerButton->gameObject->IsActiveInTree()) Press(card->removePlayerButton->gameObject);
  }
  AwaitFreeCard();
  EXPECT_TRUE(AlexHears<KickedEvent>().sourceActorNum);
  EXPECT_FALSE(CanTeeOff());
}

// If a necessary request fails, the lobby ends and shows the server's reason.
TEST_F(HostLobby, FailuresLeadBackToTheSettings) {
  Arrive();
  Open(Mode::StrokePlayMP, true);
  server.Fault(
      "kind=errorCode&operation=SetReservedSlots&value=1");  // A place can't be opened: it offers the choice again.
  OpenNextPlaceToAnyone();
  CloseDialog();
  Pass(1);
  OpenNextPlaceToAnyone();
  AwaitText("Open to anyone");
  server.Fault("kind=errorCode&operation=SetReservedSlots&value=1");  // The place can't be closed.
  Click("ButtonCancelSearch");
  CloseDialog();

  Confirm();
  OpenNextPlaceToAnyone();
  server.LetTimePass(11);
  server.Fault("kind=errorCode&operation=Start&value=112");  // a guest wasn't ready yet: the request is repeated
  TeeOff();
  ExpectGameBegins();
}

TEST_F(HostLobby, InvalidBagOpensTheEquipmentScreenFirst) {
  Arrive();
  server.Fault("kind=errorCode&operation=SetEquipping&value=3012");
  Open(Mode::StrokePlayMP, true);
  Await<TopEquipmentCommand>();
  Pass(2);
  EXPECT_FALSE(Seen("ButtonTeeOff") || Seen("ButtonAnyone")) << "the lobby should be hidden while the bag is open";
  PressBack();
  GoBackDuring("GetInventory", "ButtonEditClubs");
  OpenNextPlaceToAnyone();
  server.LetTimePass(11);
  RunUntil([&] { return CanTeeOff(); });
}

// While the bag can be seen, its back arrow only leads out of the bag, however often it is pressed.
TEST_F(HostLobby, RepeatedBackPressesCloseOnlyTheBag) {
  Arrive();
  Open(Mode::StrokePlayMP, true);
  AwaitFreeCard();
  Click("ButtonEditClubs");
  Await<TopEquipmentCommand>();
  Pass(2);
  while (Find<TopEquipmentCommand>() && !HasFailure()) {
    PressKey(KeyCode::Escape);
    Pass(0.2);
  }
  PressKey(KeyCode::Escape);
  Pass(2);
  EXPECT_TRUE(Find<GameModeLobbyPanel>() && AwaitFreeCard());
}

TEST_F(HostLobby, ContinuesAfterConnectionLoss) {
  Arrive();
  Open(Mode::StrokePlayMP, true);
  auto* card = AwaitFreeCard();
  std::optional<LostLine> cut(std::in_place);
  Press(card->anyoneButton->gameObject);
  Await<ConnectionLostPanel>();
  Pass(10);
  cut.reset();
  const int opened = CallsOf("SetReservedSlots");
  Press(Find<ConnectionLostPanel>()->gameObject->FindInChildren<Button>()->gameObject);
  RunUntil([&] { return CallsOf("SetReservedSlots") > opened; });
  AwaitText("Open to anyone");
  server.LetTimePass(11);
  TeeOff();
  ExpectGameBegins();
}

TEST_F(HostLobby, ClosesWhenTheHostIsKickedOrTheSessionExpires) {
  Arrive();
  for (const char* loss : {"kick", "expireSession"}) {
    SCOPED_TRACE(loss);
    if (loss == std::string("kick")) Open(Mode::StrokePlayMP, true);
    AwaitFreeCard();
    server.Fault(std::string("operation=GetEvents&kind=") + loss);
    ExpectToldAndBackInSettings("The game has ended");
    Confirm();
  }
}

TEST_F(HostLobby, StayingInTheLobbyDiscardsTheLinkedOffer) {
  Arrive();
  Open(Mode::StrokePlayMP, true);
  AwaitFreeCard();
  PowerUpDef plus;
  plus.id = "JEX_PLUS_MEMBER-1_YEAR";
  HeaderCommand::Instance()->OnMembershipRenewal.Raise(plus);
  AwaitText("Your game ends.");
  EXPECT_TRUE(*ZazUrazLogic::deepLinkedPromoAsset);
  Click("ButtonCancel");
  RunUntil([] { return !*ZazUrazLogic::deepLinkedPromoAsset; });
  EXPECT_TRUE(Find<GameModeLobbyPanel>());
}

TEST_F(HostLobby, StartIsCancelledWhenTheLastGuestLeaves) {
  Arrive();
  alex.SignIn("Alex", "larkclub5");
  Open(Mode::StrokePlayMP, true);
  InviteAlex();
  Rooms::Accept(alex);
  Rooms::SetOwn(alex, "Equipping", "done");
  server.Fault("kind=errorCode&operation=Start&value=112&times=0");  // The server waits for somebody.
  TeeOff();
  AwaitText("To the first tee");
  Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  ExpectToldAndBackInSettings("Too few players are left");
}

TEST_F(HostLobby, GuestsAgreeToTheStake) {
  Arrive();
  Open(Mode::MatchPlay, true, 1, "100");
  OpenNextPlaceToAnyone();
  server.LetTimePass(11);
  TeeOff();
  ExpectGameBegins();
}
TEST_F(HostLobby, DecliningTheStakeFreesThePlace) {
  Arrive();
  alex.SignIn("Alex", "larkclub5");
  Open(Mode::MatchPlay, true, 1, "100");
  InviteAlex();
  Rooms::Accept(alex);
  Rooms::SetOwn(alex, "ChallengeCredits", "ok");
  EXPECT_EQ(AlexHears<ProposeEvent>().stake, 100);
  Rooms::Send(alex, "Decline", {{"Credits", "100"}, {"GameId", "g"}});
  AlexHears<KickedEvent>();
  AwaitText("Doesn’t play for this stake");

  OpenNextPlaceToAnyone();
  server.LetTimePass(11);
  TeeOff();
  ExpectGameBegins();
}
TEST_F(HostLobby, GuestsAgreeToTheValueOfAHole) {
  Arrive();
  Open(Mode::Skins, true, 1, "20");
  OpenNextPlaceToAnyone();
  server.LetTimePass(11);
  TeeOff();
  ExpectGameBegins();
  EXPECT_EQ(Game().skinValuePerHole, 20);
}

TEST_F(HostLobby, ClosesWhenNobodyTeesOff) {
  Arrive();
  Open(Mode::MatchPlay, true, 1, "100");
  AwaitFreeCard();
  Clock::SetByHand((DateTime::UtcNow() + TimeSpan::FromHours(1)).Ticks());  // Somebody corrects the device's clock.
  for (int minutes = 0; minutes < 5; ++minutes) Pass(59);
  EXPECT_TRUE(FreeCard());
  EXPECT_FALSE(Reads("Nobody teed off in time"));
  Pass(10);
  ExpectToldAndBackInSettings("Nobody teed off in time");
  Pass(1);
  Look("lobby-settings-again");
  EXPECT_EQ(Seen("InputWager")->Find<TextInput>()->Value(), "100") << "the settings should keep the wager";
}

TEST_F(HostLobby, TeamsAreChosenBeforeTheTeeOff) {
  Arrive();
  Open(Mode::AlternateShot, true);
  for (int places = 0; places < 3; ++places) OpenNextPlaceToAnyone();
  server.LetTimePass(11);
  AwaitText("Who is your partner?");
  Look("lobby-partner");
  EXPECT_FALSE(CanTeeOff());
  PressBack();
  Pass(1);
  EXPECT_TRUE(Reads("Who is your partner?")) << "the back key should not close the question";
  // The choice gets lost with the connection, and the other team is there before the choice is sent again.
  const int sent = CallsOf("SetProperty");
  server.Fault("operation=SetProperty&kind=drop");
  Click("ButtonSubmit");
  RunUntil([&] { return CallsOf("SetProperty") > sent; });
  std::optional<LostLine> cut(std::in_place);
  Await<ConnectionLostPanel>();
  cut.reset();
  RunUntil([] { return ClientSession::Instance().activeRavorerGame->properties["captainGold"] > "0"; });
  Click("ButtonRetry");
  RunUntil([&] { return CanTeeOff(); });
  Look("lobby-teams");
  GoBackDuring("Start", "ButtonTeeOff");
  ExpectGameBegins(4);
}
