#include <gtest/gtest.h>

#include "engine/object/World.h"
#include "localserver/RawClient.h"
#include "localserver/Stroke.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/events/GameEvents.h"
#include "net/events/SocialEvents.h"
#include "net/transport/game/RavorerLogic.h"

namespace {

// Two players on one server. What they get is read as the client reads it.
class LocalServerMatch : public testing::Test {
 protected:
  LocalServerMatch() {
    robin.SignIn("Robin", "green18");
    casey.SignIn("Casey", "first9");
  }

  static RavorerGame Open(RawClient& client, const std::string& course, bool isNew = false) {
    const std::string rest = ";NumOfHoles=hole_1;Mode=1;MP=4", flag = isNew ? "1" : "0";
    const RawReply reply = client.Game(
        kGenericRouter, "OpenGame",
        R"("CreateIfNoMatch":"1","CreateNew":")" + flag + R"(","MinAS":"3","MaxAS":"5","Moderator":")" + flag + R"(",)" +
            R"("Name":"jex://Type=1;CourseId=)" + course + rest + R"(","Pool":"3","Search":"regex://Type=1;CourseId=)" +
            "(?!GULL\\\\b)[^;]+" + rest + R"(","Skill":"0","Values":"","ReservedSlots":"0")");
    client.actorSession = AttributeOf(reply, "ASID");
    return *RavorerLogic::CreateGame(ParseXml<GameRoomResponse>(reply.body));
  }

  static std::string ErrorOf(const RawReply& reply) { return AttributeOf(reply, "ERR"); }

  static EventList Events(const RawReply& reply) { return ParseXml<GetEventsResponse>(reply.body).events; }
  static EventList Events(RawClient& client) { return Events(client.Game(kGenericRouter, "GetEvents", "")); }
  template <class T>
  static const T& Find(const EventList& events) {
    for (const auto& event : events) {
      if (const T* found = event->As<T>()) return *found;
    }
    throw std::runtime_error("no such event");
  }

  World world;
  LocalServer server;
  RawClient robin{server}, casey{server};
};

TEST_F(LocalServerMatch, PlayersMeetAndPlayInTurn) {
  Open(robin, "LARK");
  EXPECT_EQ(ErrorOf(robin.Game(kGenericRouter, "Start", "")), "112") << "nobody else is there";
  RavorerGame game = Open(casey, "LARK");
  EXPECT_EQ(game.name, "Type=1;CourseId=LARK;NumOfHoles=hole_1;Mode=1;MP=4");
  EXPECT_EQ(game.actors.size(), 3u);
  EXPECT_EQ(RavorerLogic::GetHostActorNum(game), 2);
  EXPECT_EQ(Find<JoinEvent>(Events(robin)).username, "Casey");

  casey.Game(
      kGenericRouter, "SetProperty",
      R"("ActorNr":"0","Channel":"#5","IsDiff":"1","Properties_String_Equipping":"done","RaiseEvent":"1","Type":"2")");
  EXPECT_EQ(Find<PropertyChangedEvent>(Events(robin)).data.at("Equipping"), "done");

  EXPECT_EQ(ErrorOf(robin.Game(kGenericRouter, "Start", R"("Data_String_GameKey":"k")")), "0");
  const std::string id = AttributeOf(
      robin.Game(kGameServer, "GameSetup", R"("Name":"Type=1;CourseId=LARK;NumOfHoles=hole_1;Mode=1;MP=4;Hole=1")"),
      "GameId");
  EventList events = Events(casey);
  EXPECT_EQ(Find<StartEvent>(events).data->at("GameKey"), "k");
  EXPECT_EQ(Find<GameSetupEvent>(events).data.clubSets.size(), 2u);
  EXPECT_EQ(Find<FirstTurnEvent>(events).actorNum, 2);

  pugi::xml_document hole;
  hole.load_string(server.Get(server.Http() + "/media/courses/LARK/hole1/hole.xml").body.c_str());
  const std::string stroke = Stroke{Place(hole, "Tee_2"), Place(hole, "Medium")}.Parameters(id);
  EXPECT_EQ(casey.Game(kGameServer, "HitBallE", stroke).status, 400) << "out of turn";
  EXPECT_EQ(AttributeOf(robin.Game(kGameServer, "HitBallE", stroke), "NextUserActorNum"), "3");
  robin.Game(kGenericRouter, "RaiseChannelEventInGame",
             R"("Channel":"#5","Code":"153","Count":"0","Filter":"0","LeaseTime":"0","SuppressEvent":"0",)"
             R"("Data_String_SPARAMS":"%3Cparams%20clubId%3D%22PUTTER%22/%3E")");
  events = Events(casey);
  EXPECT_EQ(Find<BroadcastShotSetupEvent>(events).parameters.clubId, "PUTTER");
  const ShotHitBallEvent& seen = Find<ShotHitBallEvent>(events);
  EXPECT_EQ(seen.data.clubId, "JEX_08_01_7I");
  EXPECT_EQ(seen.data.totalScores.size(), 2u);

  const std::string gimme = "\"GameId\":\"" + id + "\",\"HoleNumber\":\"1\"";
  EXPECT_EQ(AttributeOf(casey.Game(kGameServer, "TakeGimme", gimme), "IsHoleComplete"), "false");
  EXPECT_EQ(AttributeOf(robin.Game(kGameServer, "TakeGimme", gimme), "IsGameComplete"), "true");
  EXPECT_EQ(Find<GameEndEvent>(Events(robin)).winnerUsername, "Casey");
  EXPECT_EQ(Find<GameEndEvent>(Events(casey)).results.size(), 2u);
}

TEST_F(LocalServerMatch, PlayersTalkAndConcede) {
  Open(robin, "LARK");
  Open(casey, "LARK");
  casey.Game(kGenericRouter, "SetProperty",
             R"("ActorNr":"0","Channel":"#5","IsDiff":"1","Properties_String_ChallengeCredits":"ok","RaiseEvent":"0",)"
             R"("Type":"2")");
  robin.Game(kGameServer, "Propose", R"("Credits":"20","GameId":"g")");
  EXPECT_EQ(Find<ProposeEvent>(Events(casey)).stake, 20);
  casey.Game(kGameServer, "Accept", R"("Credits":"20","GameId":"g")");
  EXPECT_TRUE(Find<ProposeResponseEvent>(Events(robin)).accepted);
  casey.Game(kGameServer, "SendGameChatMessage", R"("Message":"Hello")");
  EXPECT_EQ(Find<PublicMessageEvent>(Events(robin)).message, "Hello");

  robin.Game(kGenericRouter, "Start", R"("Data_String_GameKey":"k")");
  const std::string id = AttributeOf(
      robin.Game(kGameServer, "GameSetup", R"("Name":"Type=1;CourseId=LARK;NumOfHoles=hole_1;Mode=1;MP=4;Hole=1")"),
      "GameId");
  Events(casey);
  const auto concede = [&](const char* what) {
    const RawReply reply =
        casey.Game(kGameServer, what, "\"GameId\":\"" + id + R"(","HoleNumber":"1","ConcedeReceiverUserId":"Robin")");
    EXPECT_EQ(ErrorOf(reply), "0") << what;
  };
  concede("ConcedePutt");
  EXPECT_EQ(Find<PuttConcededEvent>(Events(robin)).data.nextUserActorNum, 3);
  concede("ConcedeHole");
  EXPECT_TRUE(Find<HoleConcededEvent>(Events(casey)).data.isGameComplete) << "who concedes hears it, too";
  EXPECT_EQ(Find<GameEndEvent>(Events(robin)).winnerUsername, "Robin");
}

TEST_F(LocalServerMatch, GuestsComeByInvitationAndMayLeave) {
  Open(robin, "GULL", true);
  Open(casey, "LARK");
  EXPECT_THROW(Find<JoinEvent>(Events(robin)), std::runtime_error) << "Casey wants any course but this one";

  const std::string invitation = R"("Msg":"%7B%7D","Reserve":"1","Actors_0":"Casey")";
  const EventList invited = Events(robin.Game(kGenericRouter, "Invite", invitation));
  EXPECT_EQ(Find<JoinEvent>(invited).status, RavorerActorState::Inactive) << "events come with any reply of a room";
  casey.actorSession = Find<InvitationEvent>(Events(casey)).actorSessionId;
  EXPECT_EQ(ErrorOf(casey.Game(kGenericRouter, "Activate", R"("Values":"")")), "0");
  EXPECT_TRUE(Find<ActivateEvent>(Events(robin)).isInvited);
  casey.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"Bye","Filter":"1")");
  EXPECT_EQ(Find<QuitEvent>(Events(robin)).data.at(QuitEvent::kPropertyReason), "Bye");

  const int number = Find<JoinEvent>(Events(robin.Game(kGenericRouter, "Invite", invitation))).sourceActorNum;
  casey.actorSession = Find<InvitationEvent>(Events(casey)).actorSessionId;
  robin.Game(kGenericRouter, "KickPlayer", "\"ActorNr\":\"" + std::to_string(number) + R"(","Status":"4")");
  EXPECT_EQ(Find<InvitationCanceledEvent>(Events(casey)).actorSessionId, casey.actorSession);
  EXPECT_EQ(ErrorOf(casey.Game(kGenericRouter, "Activate", R"("Values":"")")), "133");
}

}  // namespace
