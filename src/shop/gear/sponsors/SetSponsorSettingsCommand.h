#pragma once
#include "core/commands/TypedBaseCommand.h"

class ForgotSponsorshipPanel;

// Before the first shot of a game for coins: takes the last sponsor again if the player's preferences say so, and
// otherwise asks.
class SetSponsorSettingsCommand final : public TypedBaseCommand<SetSponsorSettingsCommand> {
 public:
  enum class Result { NotUsed, ManuallyUpdated, AutoActivated, AutoPurchased };

  static Ref<SetSponsorSettingsCommand> Create(BaseCommand* parent, double secondsToAnswer);  // while others wait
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
