#pragma once
#include "core/commands/BaseCommand.h"

class SetupShotCommand;

// Opens the screens for choosing the club, the swing type and the spin of a shot, one at a time, and locks everything
// that would interfere.
class ShotChoosers final : public Component {
 public:
  void Begin(SetupShotCommand* command) { setup = command; }
  template <class Chooser>
  bool Shows() const {
    return dynamic_cast<const Chooser*>(static_cast<const BaseCommand*>(chooser));
  }

  void Open(const Ref<BaseCommand>& command);
  void OpenSpinSettings();
  void Complete();  // closes the chooser as the player would
  void Drop();

 private:
  void OnComplete(BaseCommand* command);

  Weak<SetupShotCommand> setup;
  Ref<BaseCommand> chooser;
};
