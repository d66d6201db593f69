#pragma once
#include "core/commands/TypedBaseCommand.h"

// Asks the player for a permission of the device, once more with a reason if the first answer was no, and explains
// where to change a refusal that holds for good. Its owner fills the fields before it runs.
class DynamicPermissionCommand final : public TypedBaseCommand<DynamicPermissionCommand> {
 public:
  std::string permission;  // "WRITE_EXTERNAL_STORAGE"
  // Keys of texts; without them nothing is said.
  std::string rationale, dontAskMessageHeader, dontAskMessageBody;
  std::string dontAskPlayerPref;  // a setting that remembers that the explanation was shown; without one it always is
  int depthOffset = 0;            // of the explanation

  bool permissionGranted = false;

 private:
  Routine RunInternal() override;
  bool ShouldExplain() const;
};
