#pragma once
#include "core/commands/BaseCommand.h"

class SetupShotCommand;

// The screens on which the player chooses club, swing type and spin for a shot. One is open at a time, and what would
// be in its way waits.
class ShotChoosers final : public Component {
 public:
  void Begin(SetupShotCommand* command) { setup = command; }
  template <class Chooser>
  bool Shows() const {
    return dynamic_cast<const Chooser*>(static_cast<const BaseCommand*>(chooser));
  }

  void Open(const Ref<BaseCommand>& command);
  void OpenSpinSettings();
  void Complete();  // as the player does
  void Drop();

 private:
  void OnComplete(BaseCommand* command);

  Weak<SetupShotCommand> setup;
  Ref<BaseCommand> chooser;
};
