#pragma once
#include "core/commands/TypedBaseCommand.h"

// Asks for a permission of the device. After a refusal, gives the reason and asks again; after a permanent one,
// explains where to change it. Set the fields before running the command.
class DynamicPermissionCommand final : public TypedBaseCommand<DynamicPermissionCommand> {
 public:
  std::string permission;  // "WRITE_EXTERNAL_STORAGE"
  // String keys; texts with an empty key aren't shown.
  std::string rationale, dontAskMessageHeader, dontAskMessageBody;
  std::string dontAskPlayerPref;  // setting that limits the explanation to one time; empty: no limit
  int depthOffset = 0;            // of the explanation

  bool permissionGranted = false;

 private:
  Routine RunInternal() override;
  bool ShouldExplain() const;
};
