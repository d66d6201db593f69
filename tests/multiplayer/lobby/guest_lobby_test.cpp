#include "multiplayer/lobby/LobbyTest.h"

namespace {
struct GuestLobby : LobbyTest {
  static constexpr const char* lobbyGame =
      "Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=2;MP=4;ShotTimeout=60;STC=2;challenge=0";

  void AcceptInvitationOfAlex(const char* name = lobbyGame) {
    alex.SignIn("Alex", "larkclub5");
    Rooms::Host(alex, name);
    Rooms::SetOfGame(alex,
                     {{"wind", "Slow"}, {"green", "Fast"}, {"tee", "Champion (Tee_1)"}, {"pin", "Easy"}, {"lie", "0"}});
    Rooms::Invite(alex, "Robin");
    auto& invitations = ClientSession::Instance().invitations;
    RunUntil([&] { return !invitations.empty(); });
    const auto link = std::make_shared<JoinMPGameDeepLink>();
    link->invitation = invitations.front();
    Find<TopMainMenuCommand>()->DispatchDeepLink(link);
    game = Ref<GameModeCommand>(Await<GameModeCommand>());
    Await<GameModeLobbyPanel>();
    EXPECT_TRUE(invitations.empty());
  }
};
}  // namespace

TEST_F(GuestLobby, GetsReadyAndStartsWithTheHost) {
  Arrive();
  AcceptInvitationOfAlex();
  AlexHears<PropertyChangedEvent>([](const auto& change) { return change.data.contains("Equipping"); });
  Look("lobby-guest");
  Click("ButtonReady");
  AwaitText("The host tees off");
  Look("lobby-guest-ready");

  Rooms::Send(alex, "Start", {{"Data_String_GameKey", "k"}});
  Rooms::Send(alex, "GameSetup", {{"Name", lobbyGame}});
  ExpectGameBegins();
}

TEST_F(GuestLobby, LearnsThatTheGameIsOver) {
  Arrive();
  AcceptInvitationOfAlex();
  Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  ExpectToldAndBackInSettings("The game has ended");
  PressBack();

  AcceptInvitationOfAlex();
  Rooms::Send(alex, "KickPlayer", {{"ActorNr", "3"}, {"Status", "4"}});
  ExpectToldAndBackInSettings("The game has ended");
}

// Alex plays with Marlow, so Robin chooses who leads the other team. Whoever hesitates is taken at their first thought.
TEST_F(GuestLobby, NamesTheCaptainOfTheGoldTeam) {
  const char* const teamGame = "Type=8;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=4;ShotTimeout=60;STC=2;challenge=0";
  Arrive();
  AcceptInvitationOfAlex(teamGame);
  for (int seats = 0; seats < 2; ++seats)
    Rooms::Send(alex, "SetReservedSlots", {{"Status", "0"}, {"ReservedSlots", "1"}});
  LetServerWait(11);
  AwaitText("The teams are being chosen");
  Rooms::SetOfGame(alex, {{"captainGreen", "2"}, {"partnerGreen", "4"}, {"captainGold", "-1"}, {"partnerGold", "-1"}});
  AwaitText("Who is the captain?");
  Look("lobby-captain");
  const auto teams =
      AlexHears<PropertyChangedEvent>([](const auto& change) { return change.data.contains("captainGold"); });
  EXPECT_EQ(teams.data.at("captainGreen") + teams.data.at("partnerGreen"), "24");
  EXPECT_EQ(teams.data.at("captainGold") + teams.data.at("partnerGold"), "35");
  AwaitText("The host tees off");
}

TEST_F(GuestLobby, AMatchedGameIsTeedOffByItsFirstPlayer) {
  Arrive();
  Open(Mode::StrokePlayMP, false);
  AwaitText("Looking for a game that fits");
  LetServerWait(11);
  Await<GameModeLobbyPanel>();
  Look("lobby-matched");
  TeeOff();
  ExpectGameBegins();
}

TEST_F(GuestLobby, TakesOverAMatchedGameWhenItsHostLeaves) {
  Arrive();
  alex.SignIn("Alex", "larkclub5");
  const char* const openGame =
      "Type=1;CourseId=GULL;NumOfHoles=front_9;Mode=2;MP=4;ShotTimeout=90;UseRealisticTerrain=0;STC=2;AB=1;challenge=0;"
      "tiers=0010000000:0000000000;rep=001:000;greenfee=0";
  Rooms::Open(alex, openGame, openGame);
  Open(Mode::StrokePlayMP, false);
  Await<GameModeLobbyPanel>();
  AwaitText("Alex");
  RunUntil([&] { return Reads("The host tees off"); });
  Rooms::Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  RunUntil([&] { return Seen("ButtonTeeOff") != nullptr; });
  LetServerWait(11);
  TeeOff();
  ExpectGameBegins();
}

TEST_F(GuestLobby, ASearchEndsByThePlayerOrByTheClock) {
  Arrive();
  server.Post(server.Http() + "/control/company?mood=off", "");
  Open(Mode::StrokePlayMP, false);
  AwaitText("Looking for a game that fits");
  RunUntil([&] { return CallsOf("OpenGame") > 0; });
  Click("ButtonConfirm");
  AwaitEnd(game);
  EXPECT_EQ(game->result, GameModeCommand::Result::Cancelled);
  EXPECT_EQ(CallsOf("Quit"), 1);
  PressBack();

  Open(Mode::StrokePlayMP, false);
  Pass(35);
  AwaitText("There is no such game right now");
  EXPECT_EQ(CallsOf("Quit"), 2);
}

TEST_F(GuestLobby, SettlesTheStakeOfAChallenge) {
  Arrive();
  Open(Mode::MatchPlay, false, 1);
  AwaitText("Play for credits?");
  Look("lobby-stake");
  Click("ButtonDecline");
  ExpectToldAndBackInSettings("The game has ended");

  Confirm(1);
  AwaitText("Play for credits?");
  Click("ButtonAccept");
  ExpectGameBegins();
}
