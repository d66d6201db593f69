#pragma once
#include "core/commands/TypedBaseCommand.h"

struct Invitation;
class PlayerVerificationPanel;

// Makes sure that the player may play for credits, and asks for what isn't known of them yet.
class PlayerVerificationCommand final : public TypedBaseCommand<PlayerVerificationCommand> {
 public:
  enum class CommandResult { Ineligible, Eligible };

  // The invitation to such a game, if there is one. It is declined for a player who may not take part.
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
