#pragma once
#include "engine/data/Enumeration.h"

struct MpGameIdentifier {
  NESTED_ENUM(HoleGroup, Any, Front1, Front9, Back9, Any9, Full18, Random1, Random3, Random5, Random7, Hole1, Hole3,
              Hole9)

  static constexpr bool AllowFront1() { return false; }  // games of the first hole alone

  std::string courseId;
};
