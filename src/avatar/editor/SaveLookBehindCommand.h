#pragma once
#include "core/commands/TypedBaseCommand.h"

// Sends what the servers don't know yet of the player's look, without a word, while no editor is open that will. What
// gets no answer stays noted, and goes out when the player comes home or leaves the editor the next time. What is
// refused is given up: the next profile brings the look that the servers have.
class SaveLookBehindCommand final : public TypedBaseCommand<SaveLookBehindCommand> {
 public:
  static void Start();
  static void Stop();  // A late try would undo what is chosen meanwhile.

 private:
  Routine RunInternal() override;
  Routine Save();
};
