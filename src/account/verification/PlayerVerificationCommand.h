#pragma once
#include "core/commands/TypedBaseCommand.h"

struct Invitation;
class PlayerVerificationPanel;

// Checks whether the player may play for credits, and asks for a missing birthday or country.
class PlayerVerificationCommand final : public TypedBaseCommand<PlayerVerificationCommand> {
 public:
  enum class CommandResult { Ineligible, Eligible };

  // `invitation`: to a game for credits, or null. It is declined if the player may not take part.
  static Ref<PlayerVerificationCommand> Create(BaseCommand* parent, std::shared_ptr<Invitation> invitation);

  CommandResult result = CommandResult::Ineligible;

 private:
  Routine RunInternal() override;
  Routine Verify();
  RoutineOf<bool> IsFilledIn();
  RoutineOf<bool> IsSure();
  Routine Submit();
  Routine SendBirthday();
  Routine SendRegion();
  Routine DeclineInvitation();

  std::shared_ptr<Invitation> invitation;
  Ref<PlayerVerificationPanel> verificationPanel;
};
