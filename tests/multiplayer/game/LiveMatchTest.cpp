#include "multiplayer/game/LiveMatchTest.h"

#include "chance/Fingers.h"
#include "engine/ui/touch/UiInput.h"
#include "engine/web/WebForm.h"
#include "localserver/Stroke.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "multiplayer/GameDeepLinks.h"
#include "multiplayer/end/GameModeWinnerPanel.h"
#include "multiplayer/end/MPWinnerPanel.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/multiplayer/InviteRequest.h"
#include "net/api/multiplayer/OpenGameRequest.h"
#include "net/api/multiplayer/StartRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/events/SessionEvents.h"
#include "net/records/GameSetupData.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/shot/PlayLocalShotCommand.h"
#include "play/shot/ShotParameters.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameSetup.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"

std::string LiveMatchTest::OpenRoom(const GameSetupRequest& setup) {
  GoHome();
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  const std::string coins = setup.coinsEntryFee.empty() ? "" : ";CV2=" + setup.coinsEntryFee;
  const std::string name = "Type=" + std::to_string(int(setup.gameType)) + coins + ";CourseId=" + setup.courseId +
                           ";NumOfHoles=" + setup.holes + ";Mode=1;MP=4;ShotTimeout=" + std::to_string(shotTimeout);
  const auto open = New<OpenGameRequest>();
  open->createNew = open->hasModerator = true;
  open->minAS = 2;
  open->maxAS = 5;
  open->pool = RavorerGamePool::Jex;
  open->name = "jex://" + name;
  Send(open);
  EXPECT_EQ(open->state, Request::State::Ok) << open->debugMessage;
  if (HasFailure()) return name;
  RavorerRequestHandler::Instance().actorSessionId = open->response->ASID;
  ClientSession::Instance().activeRavorerGame = RavorerLogic::CreateGame(*open->response);
  RavorerRequestHandler::Instance().onEventReceived.RemoveAll(world.Root());
  RavorerRequestHandler::Instance().onEventReceived.Add(world.Root(),
                                                        [this](const BaseEvent& event) { OnRoomEvent(event); });
  return name;
}

void LiveMatchTest::OnRoomEvent(const BaseEvent& event) {
  RavorerGame& room = *ClientSession::Instance().activeRavorerGame;
  if (const auto* join = event.As<JoinEvent>()) RavorerLogic::HandleJoin(room, *join);
  if (const auto* activate = event.As<ActivateEvent>()) RavorerLogic::HandleActivate(room, *activate);
}

void LiveMatchTest::Begin(const Ref<GameSetupRequest>& setup) {
  if (HasFailure()) return;
  RavorerRequestHandler::Instance().onEventReceived.RemoveAll(world.Root());  // the client handles them from here on
  Send(New<StartRequest>());
  setup->maxPlayers = 4;
  setup->shotTimeout = shotTimeout;
  Send(setup);
  ASSERT_EQ(setup->state, Request::State::Ok) << setup->debugMessage;
  GameLogic::Participants participants = GameLogic::CreateDefaultPlayerDictionary();
  for (const std::string& userId : GameLogic::GetParticipants(setup->response->data)) {
    if (participants.players.contains(userId)) continue;
    const auto profile = New<GetProfileRequest>(userId);
    Send(profile);
    participants.players[userId] = PlayerLogic::CreatePlayerFromProfile(*profile, false);
  }
  GameLogic::HandleGameSetupRequest(*setup, participants)->shotTimeout = float(shotTimeout);
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<PlayMpGameDeepLink>());
}

void LiveMatchTest::StartMatch(GameType type, const std::string& holes, const std::vector<std::string>& bots) {
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->holes = holes;
  setup->hole = 1;
  setup->gameType = type;
  const std::string name = OpenRoom(*setup);
  if (!bots.empty()) Invite(bots);
  casey.SignIn("Casey", "first9");
  const auto room = EnterRoom(casey, name);
  caseyActor = room->actors.back()->actorNum;
  caseyId = room->actors.back()->userId;
  ClientSession::Instance().activeRavorerGame = room;
  Begin(setup);
}

std::shared_ptr<RavorerGame> LiveMatchTest::EnterRoom(RawClient& client, const std::string& name) {
  const RawReply joined = client.Game(
      kGenericRouter, "OpenGame",
      R"("CreateIfNoMatch":"0","CreateNew":"0","MinAS":"3","MaxAS":"5","Moderator":"0","Name":"jex://)" + name +
          R"(","Pool":"3","Search":"regex://.*CourseId=LARK.*","Skill":"0","Values":"","ReservedSlots":"0")");
  client.actorSession = AttributeOf(joined, "ASID");
  return RavorerLogic::CreateGame(ParseXml<GameRoomResponse>(joined.body));
}

void LiveMatchTest::StartAlternateShot(const std::string& holes) {
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->holes = holes;
  setup->gameType = GameType::AlternateShot;
  setup->altShotTeam = {.partnerUserId = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2a72",
                        .goldTeamTeeOffUserId = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2c01"};
  StartAgainst({"Marlow", "Pia", "Okoro"}, setup);
}

void LiveMatchTest::StartAgainst(const std::vector<std::string>& bots, const Ref<GameSetupRequest>& setup) {
  OpenRoom(*setup);
  Invite(bots);
  Begin(setup);
}

void LiveMatchTest::Invite(const std::vector<std::string>& bots) {
  const auto invite = New<InviteRequest>();
  invite->msg = "{}";
  invite->reserveSlot = true;
  invite->actors = bots;
  Send(invite);
  RavorerRequestHandler::Instance().DispatchEvents(invite->GetEventList());
  RunUntil([&] {
    PollGameServerEventsCommand::PollEventsImmediately();
    const RavorerGame& room = *ClientSession::Instance().activeRavorerGame;
    return RavorerLogic::GetNumActorsInState(room, RavorerActorState::Active) >= int(bots.size()) + 2;
  });
}

void LiveMatchTest::PlayToEnd(const std::string& order) {
  while (!HasFailure() && !Find<MPWinnerPanel>() && !Find<GameModeWinnerPanel>()) {
    RunUntil([&] { return IsMeterReady() || Find<MPWinnerPanel>() || Find<GameModeWinnerPanel>(); });
    if (IsMeterReady()) PlayTurn(order);
  }
}

void LiveMatchTest::GoOnUntil(const std::function<bool()>& hasArrived) {
  static constexpr const char* ways[] = {"Button_Continue",  "continueButton", "closeButton", "Button_Close",
                                         "Button_Main_Menu", "Button1",        "Button2_2"};
  RunUntil([&] {
    for (const char* way : ways) {
      if (hasArrived()) return true;
      if (GameObject* button = Seen(way); Fingers::IsInReach(button)) UiInput::Click(button);
    }
    return hasArrived();
  });
}

void LiveMatchTest::GoOnToHome() {
  GoOnUntil([&] { return Find<TopHomeMenuPanel>() != nullptr; });
}

void LiveMatchTest::PlayTurn(const std::string& order) {
  server.OrderShot(order);
  Swing();
  const Ref<PlayLocalShotCommand> shot(Find<PlayLocalShotCommand>());
  RunUntil([&] { return !shot; });
}

void LiveMatchTest::CaseyLoads() { CaseyCalls("ShotLoadComplete"); }

void LiveMatchTest::CaseyAims(const std::string& clubId, const std::string& swingType) {
  const std::string setup = "<params playerName=\"Casey\" clubId=\"" + clubId + "\" aimPos=\"10,20,0\" swingType=\"" +
                            swingType + "\" flagstick=\"true\"/>";
  casey.Game(kGenericRouter, "RaiseChannelEventInGame",
             R"("Channel":"#5","Code":"153","Count":"0","Filter":"0","LeaseTime":"0","SuppressEvent":"0",)"
             R"("Data_String_SPARAMS":")" +
                 EscapeUrl(setup) + '"');
  PollGameServerEventsCommand::PollEventsImmediately();
}

void LiveMatchTest::CaseyHits(const std::string& order) {
  server.OrderShot(order);
  const ShotParameters& lie = *GameLogic::PlayerGameSessionForPlayer(caseyId).shotParameters;
  const Point from{lie.startPos.x, lie.startPos.y, lie.startPos.z};
  const std::string stroke = Stroke{from, {from.x + 100, from.y + 100, from.z}}.Parameters(Game().gameId);
  EXPECT_EQ(AttributeOf(casey.Game(kGameServer, "HitBallE", stroke), "ERR"), "0");
  PollGameServerEventsCommand::PollEventsImmediately();
}

RawReply LiveMatchTest::CaseyCalls(const std::string& operation, const std::string& more) {
  const RawReply reply =
      casey.Game(kGameServer, operation, "\"GameId\":\"" + Game().gameId + '"' + (more.empty() ? "" : "," + more));
  EXPECT_EQ(AttributeOf(reply, "ERR"), "0") << operation;
  PollGameServerEventsCommand::PollEventsImmediately();
  return reply;
}

void LiveMatchTest::Push(const std::string& event) {
  server.Post(server.Http() + "/control/event", event);
  PollGameServerEventsCommand::PollEventsImmediately();
}
