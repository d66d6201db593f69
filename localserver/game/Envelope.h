#pragma once
#include <string>

#include "common/Rules.h"

namespace localserver {

// A request for a game operation.
struct Envelope {
  std::string operation;
  std::string sessionId;
  std::string invocationId;
  std::string actorSession;  // the player's place in a multiplayer game
  Fields parameters;
};

Envelope ReadEnvelope(const Request& request);  // throws Violation

}  // namespace localserver
