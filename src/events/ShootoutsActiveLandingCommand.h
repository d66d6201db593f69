/*
 * Hands a shootout's landing screen its model and carries the outcome back. A caller makes the
 * command with Create, waits for it to end, then reads result and detailedResult, which start as
 * Success and None.
 */
#pragma once
#include "events/ShootoutsModel.h"
#include "menu/links/NotBuiltFeature.h"
#include "ui/BasePanel.h"

enum class ShootoutsCommandResult { Success, Restart, Canceled, Error };

// The shootout that the player is in, or may join.
class ShootoutsActiveLandingCommand final : public TypedBaseCommand<ShootoutsActiveLandingCommand> {
 public:
  enum class DetailedResult { None, PlayGame, ZazUraz, CountryClub, DeepLink };

  static Ref<ShootoutsActiveLandingCommand> Create(BaseCommand* parent, const ShootoutsModelPtr& model) {
    const auto command = TypedBaseCommand::Create(parent);
    // The pointer is shared, so the command and its caller see the same model.
    command->shootoutsModel = model;
    return command;
  }

  ShootoutsCommandResult result = ShootoutsCommandResult::Success;
  DetailedResult detailedResult = DetailedResult::None;
  ShootoutsModelPtr shootoutsModel;
  Ref<BasePanel> versusPanel;  // stays up until the game has loaded

 private:
  Routine RunInternal() override {
    return NotBuiltFeature(Ref<BaseCommand>(this), "shootouts: the screen of the one that is on");
  }
};
