#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "social/invitations/Invitation.h"

class ClickListener;
class InviteEntry;
class InvitePanel;

// The games that the player is invited to. It quits those that are declined; the caller joins the one accepted.
class InvitesCommand final : public TypedBaseCommand<InvitesCommand> {
 public:
  enum class EndState { PlayGame, NoGame, None };  // NoGame holds only while a decline is under way.
  EndState substate = EndState::None;
  std::shared_ptr<Invitation> invitation;  // that the player follows, and then the one that was answered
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
