#pragma once
#include <string>

#include "common/Rules.h"

// One call of a game operation as it travelled.
struct Envelope {
  std::string operation;
  std::string sessionId;
  std::string invocationId;
  std::string actorSession;  // the place in a game with others
  Fields parameters;
};

Envelope ReadEnvelope(const Request& request);  // throws Violation
