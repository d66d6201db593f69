/*
 * Plays the guest's side of the lobby: Robin's client joins a game by Alex's invitation or through
 * a search, and is followed until the game begins or the client is back in the settings or at
 * home. For invitations, HearOfAlex, Accept and AcceptInvitationOfAlex build on one another, and
 * tests stop at the step where something goes wrong. For searches, AreMatched lets Alex open a
 * game before the client looks for one. When Alex starts a game that can be played, two requests
 * are sent in this order: Start, then GameSetup with the game's settings as its name.
 */
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/header/HeaderCommand.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "multiplayer/lobby/LobbyTest.h"
#include "multiplayer/rematch/RestartMpGameCommand.h"
#include "multiplayer/settings/GameModeSettings.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "net/events/SocialEvents.h"
#include "net/events/StakeEvents.h"
#include "options/selectors/OptionSelectorGameModeRotary.h"
#include "play/hud/HUDCommand.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/screen/TopEquipmentItemEntry.h"
#include "social/chat/ChatMessage.h"
#include "state/game/GameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/session/PushedEvents.h"

namespace {
struct GuestLobby : LobbyTest {
  static constexpr const char* lobbyGame =
      "Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=2;MP=4;ShotTimeout=60;STC=2;challenge=0";

  // Hosts a game as Alex, invites Robin and returns the link that opening the invitation would
  // give. The client must have arrived, and no older invitation may be left, because the wait ends
  // with any invitation and the first one is taken.
  std::shared_ptr<JoinMPGameDeepLink> HearOfAlex(const char* name = lobbyGame) {
    alex.SignIn("Alex", "larkclub5");
    Rooms::Host(alex, name);
    Rooms::SetOfGame(alex,
                     {{"wind", "Slow"}, {"green", "Fast"}, {"tee", "Champion (Tee_1)"}, {"pin", "Easy"}, {"lie", "0"}});
    Rooms::Invite(alex, "Robin");
    const auto& invitations = ClientSession::Instance().invitations;
    RunUntil([&] { return !invitations.empty(); });
    const auto link = std::make_shared<JoinMPGameDeepLink>();
    link->invitation = invitations.front();
    return link;
  }
  // Waits for the command only, not for the lobby, so that it also serves the tests in which the
  // lobby never opens.
  void Accept(const std::shared_ptr<JoinMPGameDeepLink>& invitation) {
    Find<TopMainMenuCommand>()->DispatchDeepLink(invitation);
    game = Ref<GameModeCommand>(Await<GameModeCommand>());
  }
  void AcceptTooLate() {
    const auto invitation = HearOfAlex();
    // Alex leaves after the invitation has arrived but before it is accepted, so the link leads to
    // a game that is gone.
    Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
    Accept(invitation);
    AwaitText("This invitation has run out");
  }
  void AcceptInvitationOfAlex(const char* name = lobbyGame) {
    Accept(HearOfAlex(name));
    Await<GameModeLobbyPanel>();
    // An accepted invitation has to be used up; otherwise a second HearOfAlex would return the old
    // one.
    EXPECT_TRUE(ClientSession::Instance().invitations.empty());
  }

  // Alex and Robin both look for a game, Alex first.
  static constexpr const char* openGame =
      "Type=1;CourseId=GULL;NumOfHoles=front_9;Mode=2;MP=4;ShotTimeout=90;UseRealisticTerrain=0;STC=2;AB=1;challenge=0;"
      "tiers=0010000000:0000000000;rep=001:000;greenfee=0";
  void AreMatched() {
    alex.SignIn("Alex", "larkclub5");
    // Alex's game must exist before the client searches, or the client would open one of its own
    // and become the host.
    Rooms::Open(alex, openGame, openGame);
    Open(Mode::StrokePlayMP, false);
    Await<GameModeLobbyPanel>();
    AwaitText("Alex");
    AwaitText("The host tees off");
  }
};
}  // namespace

TEST_F(GuestLobby, GetsReadyAndStartsWithTheHost) {
  Arrive();
  AcceptInvitationOfAlex();
  EXPECT_FALSE(Reads("TOUR PRO")) << "Alex's tier isn't known yet";
  // Waits until the client's state has reached the other player, before the ready button changes
  // it.
  AlexHears<PropertyChangedEvent>([](const auto& change) { return change.data.contains("Equipping"); });
  Look("lobby-guest");
  Click("ButtonReady");
  AwaitText("The host tees off");
  Look("lobby-guest-ready");

  // The id and the reply are prepared before the event is raised, because the event is what makes
  // the client fetch the message.
  PlayerLogic::AddPendingMessageId("news", true);
  server.NextReply("GetMessage", R"(<response ERR="0"><Message MessageId="news" IsUrgent="1" Name="cup"
      Header="The cup begins" LinkType="0" LinkText="Play" JSON=""/></response>)");
  SessionLogic::onUrgentMessage->Raise();
  AwaitText("The cup begins");
  Look("lobby-guest-message");

  // The plus sign stands for a space in the request, so the line reads "Loser pays" on the tee.
  Rooms::Send(alex, "SendGameChatMessage", {{"Message", "Loser+pays"}});
  RunUntil([&] { return Seen("unreadLabel"); });
  Rooms::Send(alex, "Start", {{"Data_String_GameKey", "k"}});
  Rooms::Send(alex, "GameSetup", {{"Name", lobbyGame}});
  ExpectGameBegins();
  EXPECT_FALSE(Reads("The cup begins")) << "the message should close when the game begins";
  RunUntil([] { return HUDCommand::HasScreen(); });
  // The chat hasn't been opened yet, so the unread mark has to survive the change from the lobby
  // to the course.
  RunUntil([&] { return Seen("unreadLabel"); });
  Look("lobby-chat-on-the-tee");
  Click("ButtonChat");
  AwaitText("Loser pays");
  Pass(1);
  EXPECT_NE(ClientSession::Instance().chatMessages.back()->imageUrl, "");
  Look("lobby-line-on-the-tee");
}

TEST_F(GuestLobby, ReturnsToSettingsWhenTheHostLeavesOrKicksTheGuest) {
  Arrive();
  // A reference to the session's own list, so the checks below see it fill and empty.
  const auto& lines = ClientSession::Instance().chatMessages;
  AcceptInvitationOfAlex();
  Rooms::Send(alex, "SendGameChatMessage", {{"Message", "Sorry"}});
  RunUntil([&] { return !lines.empty(); });

  Rooms::Invite(alex, "Casey");
  AwaitText("Invited");
  Look("lobby-guest-invited");
  EXPECT_FALSE(Seen("ButtonCancelInvite")) << "guests should not be able to cancel an invitation";
  Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  ExpectToldAndBackInSettings("The host has left");
  EXPECT_TRUE(lines.empty()) << "the chat should be empty after the game has ended";
  // Leaves the settings, so that the second invitation is opened from the menu like the first.
  PressBack();

  // Another client may offer more places than there are cards.
  AcceptInvitationOfAlex("Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=2;MP=9;ShotTimeout=60;STC=2;challenge=0");
  Click("ButtonReady");
  // Opens the credits screen above the lobby, so that the removal has to close both.
  Click("ButtonHardCurrency");
  RunUntil([] { return HeaderCommand::Instance()->HasScreen(); });
  // Actor 3 is Robin's place in Alex's game.
  Rooms::Send(alex, "KickPlayer", {{"ActorNr", "3"}, {"Status", "4"}});
  ExpectToldAndBackInSettings("You are no longer in this game");
  EXPECT_FALSE(HeaderCommand::Instance()->HasScreen()) << "the credits screen should close with the lobby";
}

TEST_F(GuestLobby, AGameThatCannotBePlayedSaysSo) {
  Arrive();
  AcceptInvitationOfAlex();
  Click("ButtonReady");
  AwaitText("The host tees off");
  Rooms::Send(alex, "Start", {{"Data_String_GameKey", "k"}});
  for (const char* event :
       {R"(<e Code="101" Channel="5" ActorNr="2" GameId="without-holes"/>)",
        R"(<e Code="105" Channel="5" ActorNr="1" ActorNum="2" GameId="without-holes" UserId="a"/>)"}) {
    // These two events take the place of the host's GameSetup. They name a game that the client
    // can't open, and it must say so instead of waiting on.
    server.Post(server.Http() + "/control/event", event);
  }
  AwaitText("The game could not be opened");
  Look("lobby-unplayable");
  CloseDialog();
  Await<GameModeSettingsPanel>();
}

// The host removes a guest whose bag is open. The guest's changes in the bag are kept.
TEST_F(GuestLobby, BagChangesAreSavedWhenTheGuestIsRemoved) {
  Arrive();
  AcceptInvitationOfAlex();
  // Looked up beside the ready button, so that it belongs to the same card.
  Press(Seen("ButtonReady")->Parent()->FindByName("ButtonEditClubs"));
  Await<TopEquipmentItemEntry>();
  Click("Button_putter");
  Pass(0.5);
  for (const auto* card : world.Root()->FindAllInChildren<TopEquipmentItemEntry>()) {
    if (card->currentItem->gameObjectId == "JEX_08_01_Putter") Press(card->gameObject);
  }
  Click("ButtonEquip");
  Rooms::Send(alex, "KickPlayer", {{"ActorNr", "3"}, {"Status", "4"}});
  ExpectToldAndBackInSettings("The game has ended");
  // Nobody closes the bag by hand. The removal has to send the change, and the server must have it
  // before the inventory is asked for.
  RunUntil([&] { return CallsOf("/zazuraz/items/equip/") == 1; });
  // Asks the server anew, so the check covers what was saved and not what the client remembers.
  const auto inventory = New<GetInventoryRequest>();
  Send(inventory);
  const auto& clubs = inventory->response->clubItems;
  const auto putter = std::ranges::find(clubs, "JEX_08_01_Putter", &ClubItemData::clubId);
  EXPECT_TRUE(putter != clubs.end() && putter->isInBag);
}

TEST_F(GuestLobby, ExpiredInvitationShowsMessageAndReturnsHome) {
  Arrive();
  AcceptTooLate();
  Look("lobby-too-late");
  CloseDialog();
  AwaitEnd(game);
  EXPECT_EQ(game->result, GameModeCommand::Result::ErrorInvitationCanceled);
  // Alex sent one Quit in AcceptTooLate. A second would mean that the client tried to leave a game
  // it never entered.
  EXPECT_EQ(CallsOf("Quit"), 1) << "only the host should have sent Quit";
  Await<TopHomeMenuPanel>();
}

TEST_F(GuestLobby, AnInvitationCanBeWithdrawn) {
  Arrive();
  const auto withdraw = [&] { Rooms::Send(alex, "KickPlayer", {{"ActorNr", "3"}, {"Status", "4"}}); };
  // The invitation is withdrawn once before it is accepted and once while the client is joining.
  // Both must end in the same way.
  for (const bool isBeingAccepted : {false, true}) {
    SCOPED_TRACE(isBeingAccepted);
    const auto invitation = HearOfAlex();
    if (!isBeingAccepted) withdraw();
    const int before = CallsOf("Activate");
    // Holds the answer to Activate back, so that in the second round the withdrawal can overtake
    // it.
    server.Fault("operation=Activate&kind=delay&value=250");
    Accept(invitation);
    RunUntil([&] { return CallsOf("Activate") > before; });
    if (isBeingAccepted) withdraw();
    AwaitText("This invitation has run out");
    CloseDialog();
    AwaitEnd(game);
    Await<TopHomeMenuPanel>();
    EXPECT_FALSE(RavorerRequestHandler::Instance().IsActorSessionActive());
    // Alex gives up the old game, so that the next round can host a new one.
    Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  }
}

TEST_F(GuestLobby, ClientCanQuitBeforeTheLobbyOpens) {
  Arrive();
  AcceptTooLate();
  // The message is still open and the command still running, so quitting has to work in the middle
  // of this.
  KillClient();
}

TEST_F(GuestLobby, ClosesWhenChallengeAmountsCannotBeLoaded) {
  Arrive();
  const auto invitation = HearOfAlex();
  // The lobby needs the challenge amounts, so an error here stops it after the guest has joined
  // the room.
  server.Fault("kind=errorCode&operation=GetChallengeValues&value=1");
  Accept(invitation);
  CloseDialog();
  AwaitEnd(game);
  // The host has to hear of the guest's leaving. The check below sees only the client's own state.
  AlexHears<QuitEvent>();
  EXPECT_FALSE(RavorerRequestHandler::Instance().IsActorSessionActive());
}

// Alex plays with Marlow, so Robin chooses the captain of the other team. When the time is up, the preselected player
// is taken.
TEST_F(GuestLobby, PreselectedCaptainIsChosenWhenTimeRunsOut) {
  const char* const teamGame = "Type=8;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=4;ShotTimeout=60;STC=2;challenge=0";
  Arrive();
  AcceptInvitationOfAlex(teamGame);
  // Alex and Robin fill two of the four places. Each request opens one more.
  for (int seats = 0; seats < 2; ++seats)
    Rooms::Send(alex, "SetReservedSlots", {{"Status", "0"}, {"ReservedSlots", "1"}});
  server.LetTimePass(11);
  AwaitText("The teams are being chosen");
  // Alex is 2 and Marlow 4, which makes up the green team. -1 marks the places in the gold team
  // that are still to be chosen.
  Rooms::SetOfGame(alex, {{"captainGreen", "2"}, {"partnerGreen", "4"}, {"captainGold", "-1"}, {"partnerGold", "-1"}});
  AwaitText("Who is the captain?");
  Look("lobby-captain");
  // Nothing is clicked before this, so the change can only come from the time running out.
  const auto teams =
      AlexHears<PropertyChangedEvent>([](const auto& change) { return change.data.contains("captainGold"); });
  // The ids are strings, so "2" + "4" gives "24". The order counts: gold must have captain 3 and
  // partner 5, as the reverse would read "53".
  EXPECT_EQ(teams.data.at("captainGreen") + teams.data.at("partnerGreen"), "24");
  EXPECT_EQ(teams.data.at("captainGold") + teams.data.at("partnerGold"), "35");
  AwaitText("The host tees off");
}

TEST_F(GuestLobby, AMatchedGameIsTeedOffByItsFirstPlayer) {
  Arrive();
  Open(Mode::StrokePlayMP, false);
  AwaitText("Looking for a game that fits");
  // The game has to be open on the server before its time moves on, or the 11 seconds would pass
  // without it.
  RunUntil([&] { return CallsOf("OpenGame") > 0; });
  server.LetTimePass(11);
  Await<GameModeLobbyPanel>();
  Look("lobby-matched");
  // No host was found, so the client's own game is used and Robin is the one who may tee off.
  TeeOff();
  ExpectGameBegins();
}

TEST_F(GuestLobby, AMatchedGameBeginsWhenItsHostTeesOff) {
  Arrive();
  AreMatched();
  Click("ButtonReady");
  Rooms::SetOwn(alex, "Equipping", "readyToPlay");
  // Changes with another value are passed over. The key is checked first, because `at` needs it to
  // be there.
  AlexHears<PropertyChangedEvent>([](const auto& change) {
    return change.data.contains("Equipping") && change.data.at("Equipping") == "readyToPlay";
  });
  Rooms::Send(alex, "Start", {{"Data_String_GameKey", "k"}});
  Rooms::Send(alex, "GameSetup", {{"Name", openGame}});
  ExpectGameBegins();
}

TEST_F(GuestLobby, AMatchedGameEndsWhenItsHostLeavesAtTheStart) {
  Arrive();
  AreMatched();
  Rooms::Send(alex, "Start", {{"Data_String_GameKey", "k"}});
  // Alex leaves between Start and GameSetup, when the client is already waiting for a game that
  // won't come.
  Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  ExpectToldAndBackInSettings("The game has ended");
}

TEST_F(GuestLobby, TakesOverAMatchedGameWhenItsHostLeaves) {
  Arrive();
  AreMatched();
  Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  // The tee-off button belongs to the host, so its appearance shows that Robin has taken over.
  RunUntil([&] { return Seen("ButtonTeeOff") != nullptr; });
  // Alex's place is free again, and ExpectGameBegins wants two players, so the server gets time to
  // fill it.
  server.LetTimePass(11);
  TeeOff();
  ExpectGameBegins();
}

TEST_F(GuestLobby, SearchEndsOnCancelOrTimeout) {
  Arrive();
  // Without bots nobody joins, so the search stays open until it is cancelled or runs out.
  server.Post(server.Http() + "/control/bots?mood=off", "");
  Open(Mode::StrokePlayMP, false);
  AwaitText("Looking for a game that fits");
  RunUntil([&] { return CallsOf("OpenGame") > 0; });
  Click("ButtonConfirm");
  AwaitEnd(game);
  EXPECT_EQ(game->result, GameModeCommand::Result::Cancelled);
  EXPECT_EQ(CallsOf("Quit"), 1);
  PressBack();

  Open(Mode::StrokePlayMP, false);
  // Long enough for the search to give up by itself.
  Pass(35);
  AwaitText("There is no such game right now");
  // The calls add up over the test: one Quit from the cancelled search and one from this one.
  EXPECT_EQ(CallsOf("Quit"), 2);
}

TEST_F(GuestLobby, ChallengeBeginsOnlyIfTheStakeIsAccepted) {
  Arrive();
  Open(Mode::MatchPlay, false, 1);
  AwaitText("Play for credits?");
  Look("lobby-stake");
  Click("ButtonDecline");
  ExpectToldAndBackInSettings("The game has ended");

  // The declined game led back to the settings, so they only need to be confirmed again.
  Confirm(1);
  AwaitText("Play for credits?");
  // The exchange for Accept gets lost on purpose. The game must begin all the same.
  server.Fault("operation=Accept&kind=drop");
  Click("ButtonAccept");
  ExpectGameBegins();
}

TEST_F(GuestLobby, PlaysAFriendForCredits) {
  Arrive();
  AcceptInvitationOfAlex("Type=3;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=2;ShotTimeout=60;STC=2;challenge=1");
  Rooms::Send(alex, "Propose", {{"Credits", "100"}, {"GameId", "g"}});
  AwaitText("Play for credits?");
  Look("lobby-friend-stake");
  Click("ButtonAccept");
  // Read from Alex's side, which shows that the answer has gone through the server.
  EXPECT_TRUE(AlexHears<ProposeResponseEvent>().accepted);
}

// The host stays the same, whoever asks first. The client may have been restarted, and then has to load the fees again.
TEST_F(GuestLobby, RematchKeepsTheSameHost) {
  constexpr const char* match = "Type=3;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=2;ShotTimeout=60;STC=2;challenge=0";
  Arrive();
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  AcceptInvitationOfAlex(match);
  Click("ButtonReady");
  AwaitText("The host tees off");
  Rooms::Send(alex, "Start", {{"Data_String_GameKey", "k"}});
  Rooms::Send(alex, "GameSetup", {{"Name", match}});
  ExpectGameBegins();
  // Kept as a copy, so that the new game can be told from this one at the end.
  const std::string gameId = Game().gameId;
  ClientSession::Instance().challengeValues = nullptr;  // as after a restart
  // The finished game gets a stake by hand, the same 100 that Alex proposes for the rematch.
  ClientSession::Instance().multiplayerGameResults->gameEndResult.stake = 100;
  Await<HUDCommand>()->onNotify.Raise(HUDCommand::Notification::Restart);

  Await<RestartMpGameCommand>();
  Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  // Robin asked first, so the invitation comes from Robin's client. Its session id has to replace
  // the old one before Alex sends anything else, or the requests would go to the room just left.
  alex.actorSession = AlexHears<InvitationEvent>().actorSessionId;
  Rooms::Send(alex, "Activate", {{"Values", ""}});
  Rooms::Send(alex, "Propose", {{"Credits", "100"}, {"GameId", "g"}});
  AwaitText("Play for credits?");
  Look("lobby-rematch-stake");
  // The amounts were cleared above, so a fee other than 0 shows that they were loaded again.
  EXPECT_NE(TextOf("feeAmount"), "0");
  Click("ButtonAccept");
  Click("ButtonReady");
  AwaitText("The host tees off");
  Look("lobby-rematch-guest");
  Rooms::Send(alex, "Start", {{"Data_String_GameKey", "k"}});
  Rooms::Send(alex, "GameSetup", {{"Name", match}});
  // A PlayMpGameCommand alone could still be that of the first match, so the game id must have
  // changed too.
  RunUntil([&] { return Find<PlayMpGameCommand>() && Game().gameId != gameId; });
}

TEST_F(GuestLobby, SkinsGameBeginsOnlyIfTheHoleValueIsAccepted) {
  Arrive();
  Open(Mode::Skins, false, 1);
  AwaitText("Credits needed");
  EXPECT_FALSE(Reads("-1")) << "amounts that aren't known yet";
  Look("lobby-skins-stake");
  Click("ButtonDecline");
  Await<GameModeSettingsPanel>();
  // Declining must also leave the room, not just close the question.
  EXPECT_FALSE(RavorerRequestHandler::Instance().IsActorSessionActive());
  Pass(1);
  Look("lobby-search-again");
  EXPECT_EQ(Seen("022_Shot Timer")->Find<OptionSelectorGameModeRotary>()->Selection(), GameModeSettings::Any())
      << "the settings should keep the player's choice, not the declined game's value";

  // No clicks on the mode this time: the settings still hold the skins game chosen before.
  Confirm();
  AwaitText("Credits needed");
  Click("ButtonAccept");
  ExpectGameBegins();
  EXPECT_EQ(Game().skinValuePerHole, 10);
}
