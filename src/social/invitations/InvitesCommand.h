#pragma once
#include "menu/links/NotBuiltFeature.h"
#include "social/invitations/Invitation.h"

// The games that the player is invited to.
class InvitesCommand final : public TypedBaseCommand<InvitesCommand> {
 public:
  enum class EndState { PlayGame, NoGame, None };
  EndState substate = EndState::None;
  std::shared_ptr<Invitation> invitation;  // the one that is shown, or was answered; without one they are listed
  std::string declineReason;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "the list of invitations"); }
};
