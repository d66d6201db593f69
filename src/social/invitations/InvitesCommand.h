#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "social/invitations/Invitation.h"

class ClickListener;
class InviteEntry;
class InvitePanel;

// The screen of game invitations. Declined invitations are quit here; the caller joins the accepted game.
class InvitesCommand final : public TypedBaseCommand<InvitesCommand> {
 public:
  enum class EndState { PlayGame, NoGame, None };  // NoGame: a decline is being sent
  EndState substate = EndState::None;
  std::shared_ptr<Invitation> invitation;  // the one that opened the screen, later the answered one
  std::string declineReason;

 private:
  Routine RunInternal() override;

  RoutineOf<bool> HandleCardClick(Ref<InviteEntry> card, Ref<GameObject> clicked);  // true: the screen closes
  void Accept(const InviteEntry& card);
  Routine Decline(Ref<InviteEntry> card);
  Routine SetVisibility(bool isVisible);
  void OnInvitation(const std::shared_ptr<Invitation>& announced);
  void OnInviteExpired();

  Ref<InvitePanel> invitePanel;
  Ref<ClickListener> clicks;
};
