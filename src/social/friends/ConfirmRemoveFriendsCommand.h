#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "social/FriendsLogic.h"

// Asks whether these friendships are to end, and tells the server. The session's friends stay until they are reloaded.
class ConfirmRemoveFriendsCommand final : public TypedBaseCommand<ConfirmRemoveFriendsCommand> {
 public:
  enum class Result { Cancelled, Deleted };  // Deleted also after a failure: only the server knows who is left.

  static Ref<ConfirmRemoveFriendsCommand> Create(BaseCommand* parent, FriendsLogic::Friends friendsToDelete);

  Result result = Result::Cancelled;

 private:
  Routine RunInternal() override;

  FriendsLogic::Friends friendsToDelete;
};
