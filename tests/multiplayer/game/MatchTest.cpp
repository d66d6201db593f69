#include "multiplayer/game/MatchTest.h"

#include "engine/web/WebForm.h"
#include "localserver/Stroke.h"
#include "multiplayer/GameDeepLinks.h"
#include "net/api/multiplayer/OpenGameRequest.h"
#include "net/api/multiplayer/StartRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "options/OptionsLogic.h"
#include "play/shot/PlayLocalShotCommand.h"
#include "play/shot/ShotParameters.h"
#include "player/PlayerLogic.h"

void MatchTest::StartMatch(const std::string& rules, const std::string& holes, int hole) {
  GoHome();
  if (HasFailure()) return;
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  casey.SignIn("Casey", "first9");
  const std::string name = rules + ";CourseId=LARK;NumOfHoles=" + holes + ";Mode=1;MP=4";
  const auto open = New<OpenGameRequest>();
  open->createNew = true;
  open->minAS = 3;
  open->maxAS = 5;
  open->pool = RavorerGamePool::Jex;
  open->name = "jex://" + name;
  Send(open);
  ASSERT_EQ(open->state, Request::State::Ok) << open->debugMessage;
  RavorerRequestHandler::Instance().actorSessionId = open->response->ASID;

  const RawReply joined = casey.Game(
      kGenericRouter, "OpenGame",
      R"("CreateIfNoMatch":"0","CreateNew":"0","MinAS":"3","MaxAS":"5","Moderator":"0","Name":"jex://)" + name +
          R"(","Pool":"3","Search":"regex://.*CourseId=LARK.*","Skill":"0","Values":"","ReservedSlots":"0")");
  casey.actorSession = AttributeOf(joined, "ASID");
  const auto room = RavorerLogic::CreateGame(ParseXml<GameRoomResponse>(joined.body));
  const auto& actor = room->actors.back();
  caseyActor = actor->actorNum;
  caseyId = actor->userId;
  ClientSession::Instance().activeRavorerGame = room;

  Send(New<StartRequest>());
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->holes = holes;
  setup->hole = hole;
  setup->maxPlayers = 4;
  setup->gameType = GameType(FromText<int>(rules.substr(5, 1)).value_or(1));
  Send(setup);
  ASSERT_EQ(setup->state, Request::State::Ok) << setup->debugMessage;
  const auto profile = New<GetProfileRequest>(caseyId);
  Send(profile);
  GameLogic::Participants participants = GameLogic::CreateDefaultPlayerDictionary();
  participants.players[caseyId] = PlayerLogic::CreatePlayerFromProfile(*profile, false);
  GameLogic::HandleGameSetupRequest(*setup, participants)->shotTimeout = 60;
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<PlayMpGameDeepLink>());
}

void MatchTest::PlayTurn(const std::string& order) {
  server.OrderShot(order);
  Swing();
  const Ref<PlayLocalShotCommand> shot(Find<PlayLocalShotCommand>());
  RunUntil([&] { return !shot; });
}

void MatchTest::CaseyLoads() { CaseyCalls("ShotLoadComplete"); }

void MatchTest::CaseyAims(const std::string& clubId, const std::string& swingType) {
  const std::string setup = "<params playerName=\"Casey\" clubId=\"" + clubId + "\" aimPos=\"10,20,0\" swingType=\"" +
                            swingType + "\" flagstick=\"true\"/>";
  casey.Game(kGenericRouter, "RaiseChannelEventInGame",
             R"("Channel":"#5","Code":"153","Count":"0","Filter":"0","LeaseTime":"0","SuppressEvent":"0",)"
             R"("Data_String_SPARAMS":")" +
                 EscapeUrl(setup) + '"');
  PollGameServerEventsCommand::PollEventsImmediately();
}

void MatchTest::CaseyHits(const std::string& order) {
  server.OrderShot(order);
  const ShotParameters& lie = *GameLogic::PlayerGameSessionForPlayer(caseyId).shotParameters;
  const Point from{lie.startPos.x, lie.startPos.y, lie.startPos.z};
  const std::string stroke = Stroke{from, {from.x + 100, from.y + 100, from.z}}.Parameters(Game().gameId);
  EXPECT_EQ(AttributeOf(casey.Game(kGameServer, "HitBallE", stroke), "ERR"), "0");
  PollGameServerEventsCommand::PollEventsImmediately();
}

RawReply MatchTest::CaseyCalls(const std::string& operation, const std::string& more) {
  const RawReply reply =
      casey.Game(kGameServer, operation, "\"GameId\":\"" + Game().gameId + '"' + (more.empty() ? "" : "," + more));
  EXPECT_EQ(AttributeOf(reply, "ERR"), "0") << operation;
  PollGameServerEventsCommand::PollEventsImmediately();
  return reply;
}

void MatchTest::Push(const std::string& event) {
  server.Post(server.Http() + "/control/event", event);
  PollGameServerEventsCommand::PollEventsImmediately();
}
