#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "social/invitations/Invitation.h"

// Shows a banner for an invitation until the player closes it, its time runs out, or the invitation is accepted
// elsewhere or withdrawn.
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
