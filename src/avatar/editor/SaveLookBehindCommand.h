#pragma once
#include "core/commands/TypedBaseCommand.h"

// Sends unsaved changes of the player's look in the background, while no editor is open. Changes without a reply are
// sent again when the player returns to the main menu or leaves the editor. Refused changes are dropped: the next
// profile restores the servers' version.
class SaveLookBehindCommand final : public TypedBaseCommand<SaveLookBehindCommand> {
 public:
  static void Start();
  static void Stop();  // when an editor opens: a late request would undo new choices

 private:
  Routine RunInternal() override;
  Routine Save();
};
