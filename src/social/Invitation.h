#pragma once
#include "engine/data/Enumeration.h"

// To a game.
struct Invitation {
  NESTED_ENUM(Type, Invite_Client, Invite_Server, Canceled, Accepted, Expired)  // the first two: from whom it came

  Type type = Type::Invite_Client;
  bool isRematch = false;
};
