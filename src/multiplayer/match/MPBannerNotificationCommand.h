#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "social/invitations/Invitation.h"

// A banner over the screen: somebody invites the player to a game. It goes when it is closed, when its time is over and
// when the invitation is accepted elsewhere or taken back.
class MPBannerNotificationCommand final : public TypedBaseCommand<MPBannerNotificationCommand> {
 public:
  enum class Result { None, OpenInvite };

  static Ref<MPBannerNotificationCommand> Create(BaseCommand* parent, const std::shared_ptr<Invitation>& invitation);

  Result result = Result::None;

 private:
  Routine RunInternal() override;
  bool IsOver() const;

  std::shared_ptr<Invitation> invitation;
};
