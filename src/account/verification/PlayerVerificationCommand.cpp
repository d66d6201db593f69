#include "account/verification/PlayerVerificationCommand.h"

#include "core/NotBuilt.h"
#include "player/PlayerRules.h"

Ref<PlayerVerificationCommand> PlayerVerificationCommand::Create(BaseCommand* parent,
                                                                 std::shared_ptr<Invitation> invitation) {
  const auto command = TypedBaseCommand::Create(parent);
  command->invitation = std::move(invitation);
  return command;
}

Routine PlayerVerificationCommand::RunInternal() {
  const bool isEligible =
      invitation ? PlayerLogic::IsEligibleForChallengeOnInvitation() : !PlayerLogic::NeedsPlayerVerification();
  if (isEligible) {
    result = CommandResult::Eligible;
  } else {
    NotBuilt("player verification: asking for the age and the region, and declining an invitation");
  }
  co_return;
}
