#pragma once
#include "menu/links/NotBuiltFeature.h"
#include "social/Invitation.h"

// The games that the player is invited to.
class InvitesCommand final : public TypedBaseCommand<InvitesCommand> {
 public:
  enum class EndState { PlayGame, NoGame, None };
  EndState substate = EndState::None;
  std::shared_ptr<Invitation> invitation;  // to play

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "the list of invitations"); }
};
