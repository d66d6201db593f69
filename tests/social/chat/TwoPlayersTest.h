#pragma once
#include "core/events/ApplicationEventManager.h"
#include "localserver/RawClient.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/RoundTest.h"

// Robin uses the whole client. Alex is a second player on the same server, whose requests the test sends.
struct TwoPlayersTest : RoundTest {
  static constexpr const char* strokePlay =
      "Type=1;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=2;ShotTimeout=60;MobileClient=1";
  static constexpr const char* robinId = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b01";
  static constexpr const char* alexId = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b07";

  RawClient alex{server};

  TwoPlayersTest() { alex.SignIn("Alex", "larkclub5"); }

  // Opens a room and invites Robin. Returns the reply to "OpenGame".
  static RawReply InviteRobin(RawClient& host, const std::string& game = strokePlay) {
    const RawReply room =
        host.Game(kGenericRouter, "OpenGame",
                  R"("CreateIfNoMatch":"1","CreateNew":"1","MinAS":"3","MaxAS":"3","Moderator":"1",)"
                  R"("Name":"jex://)" +
                      game + R"(","Pool":"3","Search":"","Skill":"0","Values":"","ReservedSlots":"0")");
    host.actorSession = AttributeOf(room, "ASID");
    host.Game(kGenericRouter, "Invite", R"("Msg":"%7B%7D","Reserve":"1","Actors_0":"Robin")");
    return room;
  }
  static void Quit(RawClient& client) {
    client.Game(kGenericRouter, "Quit", R"("Data_String_Reason":"","Filter":"1")");
  }

  // Makes Robin's client handle its events now, instead of at the next poll.
  void Hear() {
    const auto poll = New<GetEventsRequest>();
    Send(poll);
    RavorerRequestHandler::Instance().DispatchEvents(poll->response->events);
    for (int frame = 0; frame < 3; ++frame) world.Step();
  }
  template <class Wanted>
  static std::optional<Wanted> HeardBy(RawClient& client) {
    const auto reply = ParseXml<GetEventsResponse>(client.Game(kGenericRouter, "GetEvents", "").body);
    for (const auto& event : reply.events) {
      if (const Wanted* found = event->template As<Wanted>()) return *found;
    }
    return std::nullopt;
  }
  static void PressBack() { ApplicationEventManager::PressBackKey(); }
  static auto& Invitations() { return ClientSession::Instance().invitations; }
};
