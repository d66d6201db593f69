#pragma once
#include "core/commands/TypedBaseCommand.h"

class ForgotSponsorshipPanel;

// Runs before the first shot of a coin game. Activates the last sponsor again if the player's preferences allow it, and
// otherwise asks.
class SetSponsorSettingsCommand final : public TypedBaseCommand<SetSponsorSettingsCommand> {
 public:
  enum class Result { NotUsed, ManuallyUpdated, AutoActivated, AutoPurchased };

  // `secondsToAnswer` applies only to multiplayer games.
  static Ref<SetSponsorSettingsCommand> Create(BaseCommand* parent, double secondsToAnswer);
  static bool CanSelectSponsor();

  Result result = Result::NotUsed;
  std::int32_t resultCost = 0;

 private:
  Routine RunInternal() override;

  static Result AutomaticAction();
  static bool WasRemindedRecently();
  Routine Ask(bool inGame);
  Routine CountDown();
  Routine Activate(Result action);

  double secondsToAnswer = 0;
  Ref<ForgotSponsorshipPanel> sponsorSettingsPanel;
};
