#pragma once
#include "engine/data/Enumeration.h"

struct MpGameIdentifier {
  NESTED_ENUM(HoleGroup, Any, Front1, Front9, Back9, Any9, Full18, Random1, Random3, Random5, Random7, Hole1, Hole3,
              Hole9)

  static constexpr bool AllowFront1() { return false; }  // games of the first hole alone

  // From what an invitation carries: an escaped JSON object. What can't be read stays empty.
  static MpGameIdentifier CreateFromDataString(std::string_view data);

  std::string courseId;
  std::string userId;         // who invites
  std::string rematchGameID;  // the game that this one follows
};
