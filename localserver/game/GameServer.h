#pragma once
#include <deque>
#include <map>
#include <memory>
#include <pugixml.hpp>
#include <string>

#include "common/Codes.h"
#include "control/Faults.h"
#include "control/Journal.h"
#include "course/Courses.h"
#include "game/Envelope.h"
#include "world/Prepared.h"
#include "world/World.h"

namespace localserver {

struct GameError {
  int number;  // a `Refusal`, or a code specific to the operation
  std::string text;
};

struct GameCall {
  World& world;
  Courses& courses;
  Player* player;  // null if nobody is signed in
  const Fields& parameters;
  std::string cookies;
  std::string actorSession;
  std::string client;  // the key of the calling client
  std::string session;
  Fields headers;  // added to the reply

  std::string Parameter(std::string_view name) const { return Find(parameters, name); }
  Player& OtherPlayer(std::string_view parameter) const;  // throws GameError
  pugi::xml_node Kept(const std::string& operation) const { return localserver::Kept(world, *player, operation); }
};

struct Operation;

class GameServer {
 public:
  GameServer(World& world, Faults& faults, Courses& courses);

  static bool Serves(const std::string& path);
  Reply Answer(const Request& request, CallRecord& record);  // throws Violation

 private:
  struct Result {
    std::string invocationId;
    std::string operation;
    Reply reply;
  };

  std::shared_ptr<const Result> FindResult(const std::string& caller, const Envelope& envelope) const;
  pugi::xml_document PreparedReply(const Player* player, const Operation& operation) const;
  Reply CarryOut(const Operation& operation, const Envelope& envelope, const std::string& client,
                 const std::string& cookies);

  World& world;
  Faults& faults;
  Courses& courses;
  // By client and by session, since either can be renewed before a call is repeated. One player's calls never displace
  // another's.
  std::map<std::string, std::deque<std::shared_ptr<const Result>>> results;
};

}  // namespace localserver
