#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "state/options/OptionsLogic.h"

class Request;

// Keeps all options on this device, then tells the server of those that it keeps, as far as a settings screen has
// changed them.
class SaveOptionsCommand final : public TypedBaseCommand<SaveOptionsCommand> {
 public:
  struct Kept {
    bool doraVez = false, ruvizuDid = false, customEquipment = false;
    std::int32_t language = 0;
    OptionsLogic::AutoActivateOption pass = OptionsLogic::AutoActivateOption::None;
  };
  static Kept CurrentOptions();
  static Ref<SaveOptionsCommand> Create(BaseCommand* parent, const Kept& before);

  bool needsAids = true;  // without them the rest isn't sent, either
  bool hasFailed = false;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> SaveAids();
  RoutineOf<bool> SaveLanguage();
  Routine SavePreferences();
  RoutineOf<bool> Tell(Ref<Request> request);

  Kept before;
};
