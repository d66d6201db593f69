#pragma once
#include <source_location>
#include <string>

#include "engine/data/Enumeration.h"

// Passed to all parts of a screen while they are filled. A part whose data is missing calls `Fail`, and the command
// checks `failed` afterwards.
struct ShootoutsComponentVisitor {
  NESTED_ENUM(FailId, InvalidShootoutUserData, InvalidShootoutData, InvalidShootoutPrizeData,
              InvalidShootoutConfiguration)

  bool failed = false;
  std::string failMessage;  // for the player; that of the last failure

  bool HasFailMessage() const { return !failMessage.empty(); }
  void Fail(FailId id, const std::string& breadcrumb,
            const std::source_location& where = std::source_location::current());
};
