/*
 * Signs two players in on one local server and offers the steps of a shared game: opening or
 * hosting, inviting, accepting, setting properties and waiting for events. Requests pass through
 * Send, which picks the server path for the operation. Entering a game or accepting an invitation
 * stores the player's actorSession, which RawClient adds to the requests that follow, so one of
 * these steps must come before calls inside a room.
 */
#pragma once
#include <gtest/gtest.h>

#include "engine/object/World.h"
#include "localserver/RawClient.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/events/SessionEvents.h"
#include "net/events/SocialEvents.h"
#include "net/records/GameRoomResponse.h"
#include "net/transport/game/RavorerLogic.h"

// Robin and Alex on one server. The client's own code parses the replies.
struct RoomsTest : testing::Test {
  using Settings = std::vector<std::pair<std::string, std::string>>;

  RoomsTest() {
    robin.SignIn("Robin", "green18");
    alex.SignIn("Alex", "larkclub5");
  }

  // Turns the pairs into JSON members: A=1 and B=2 become "A":"1","B":"2". Nothing is escaped, so
  // names and values must not contain quotes or backslashes.
  static RawReply Send(RawClient& client, const std::string& operation, const Settings& parameters = {}) {
    // These operations go to the generic router, and those not listed go to the game server. A new
    // room operation has to be added here to reach the right path.
    static const std::vector<std::string> ofRooms = {
        "OpenGame",         "Activate",   "Start",  "Quit",   "GetProperty", "SetProperty",
        "SetReservedSlots", "KickPlayer", "Invite", "GetInv", "GetEvents"};
    std::string text;
    for (const auto& [name, value] : parameters) text += (text.empty() ? "\"" : ",\"") + name + "\":\"" + value + "\"";
    const bool isOfRooms = std::ranges::count(ofRooms, operation);
    return client.Game(isOfRooms ? kGenericRouter : kGameServer, operation, text);
  }
  static std::string ErrorOf(const RawReply& reply) { return AttributeOf(reply, "ERR"); }

  static RavorerGame Open(RawClient& client, const std::string& name, const std::string& search) {
    // The name decides the upper limit: 3 if it contains "Type=3", otherwise 5.
    const std::string players = name.find("Type=3") == name.npos ? "5" : "3";
    return Enter(client, {{"CreateIfNoMatch", "1"},
                          {"CreateNew", "0"},
                          {"MinAS", "3"},
                          {"MaxAS", players},
                          {"Moderator", "0"},
                          {"Name", "jex://" + name},
                          {"Pool", "3"},
                          {"Search", "regex://" + search},
                          {"Skill", "0"},
                          {"Values", ""},
                          {"ReservedSlots", "0"}});
  }
  // Returns the settings without sending them, so a test can also change them or pass them to
  // Send.
  static Settings HostingOf(const std::string& name) {
    return {{"CreateIfNoMatch", "0"},  {"CreateNew", "1"}, {"MinAS", "2"}, {"MaxAS", "5"}, {"Moderator", "1"},
            {"Name", "jex://" + name}, {"Pool", "3"},      {"Search", ""}, {"Skill", "0"}, {"Values", ""},
            {"ReservedSlots", "3"}};
  }
  static RavorerGame Host(RawClient& client, const std::string& name) { return Enter(client, HostingOf(name)); }
  static void Invite(RawClient& host, const std::string& whom) {
    // The message is an empty JSON object, {}, in percent encoding.
    Send(host, "Invite", {{"Msg", "%7B%7D"}, {"Reserve", "1"}, {"Actors_0", whom}});
  }
  static RavorerGame Accept(RawClient& guest) {
    // The session of the invitation must be stored before Activate is sent, because that request
    // carries it as its ASID. Without an invitation, Hear throws and nothing is activated.
    guest.actorSession = Hear<InvitationEvent>(guest).actorSessionId;
    return *RavorerLogic::CreateGame(ParseXml<GameRoomResponse>(Send(guest, "Activate", {{"Values", ""}}).body));
  }
  static RawReply SetOwn(RawClient& client, const std::string& name, const std::string& value) {
    // The ActorNr entry is what sets this request apart from SetOfGame, which sends none.
    return SetProperty(client, {{"ActorNr", "0"}}, {{name, value}});
  }
  static RawReply SetOfGame(RawClient& client, const Settings& properties) {
    return SetProperty(client, {}, properties);
  }

  static EventList Events(const RawReply& reply) { return ParseXml<GetEventsResponse>(reply.body).events; }
  static EventList Poll(RawClient& client) { return Events(Send(client, "GetEvents")); }
  template <class Wanted>
  static std::optional<Wanted> Find(const EventList& events) {
    // Returns a copy of the first match, because the list is often a temporary that is gone after
    // the call.
    for (const auto& event : events) {
      if (const Wanted* found = event->template As<Wanted>()) return *found;
    }
    return std::nullopt;
  }
  // Polls several times, because bots only take one step per poll.
  template <class Wanted>
  static Wanted Hear(RawClient& client) {
    for (int polls = 0; polls < 12; ++polls) {
      // The other events of a poll are dropped along with its list, so a test that needs two
      // events from one reply should use Poll and Find.
      if (const auto found = Find<Wanted>(Poll(client))) return *found;
    }
    throw std::runtime_error("the expected event did not arrive");
  }
  // Changes to a different state are passed over, so intermediate states do no harm. FAIL needs a
  // function that returns void; it records the failure and returns without throwing, so the
  // calling test goes on.
  static void HearOfEquipping(RawClient& client, const std::string& state) {
    for (int polls = 0; polls < 12; ++polls) {
      for (const auto& event : Poll(client)) {
        const auto* change = event->As<PropertyChangedEvent>();
        if (change && change->data.contains("Equipping") && change->data.at("Equipping") == state) return;
      }
    }
    FAIL() << "a player's equipment state should have become " << state;
  }

  World world;
  LocalServer server;
  // The clients keep a reference to the server, so they are declared after it and destroyed before
  // it.
  RawClient robin{server}, alex{server};

 private:
  static RavorerGame Enter(RawClient& client, const Settings& parameters) {
    const RawReply reply = Send(client, "OpenGame", parameters);
    // Stored before the reply is parsed, so later requests of this client belong to the game it
    // has just entered.
    client.actorSession = AttributeOf(reply, "ASID");
    return *RavorerLogic::CreateGame(ParseXml<GameRoomResponse>(reply.body));
  }
  // The parameters are taken by value because the list grows here. A property Equipping is sent as
  // Properties_String_Equipping, between the caller's own entries and the ones that end the
  // request.
  static RawReply SetProperty(RawClient& client, Settings parameters, const Settings& properties) {
    parameters.insert(parameters.end(), {{"Channel", "#5"}, {"IsDiff", "1"}});
    for (const auto& [name, value] : properties) parameters.emplace_back("Properties_String_" + name, value);
    parameters.insert(parameters.end(), {{"RaiseEvent", "1"}, {"Type", "2"}});
    return Send(client, "SetProperty", parameters);
  }
};
