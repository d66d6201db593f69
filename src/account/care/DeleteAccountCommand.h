#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/account/GetProviderRequest.h"

class DeleteAccountPanel;

// Deletes the signed-in player's account after a confirmation. The caller signs the player off afterwards.
class DeleteAccountCommand final : public TypedBaseCommand<DeleteAccountCommand> {
 public:
  enum class CommandResult { None, DeleteAccount };
  CommandResult result = CommandResult::None;

 private:
  enum class Stage { Init, Confirmation };

  Routine RunInternal() override;
  Routine LookUpProvider();
  Routine OnDelete();
  Routine RequestDeletion();
  RoutineOf<bool> IsDeletionUnderWay();
  bool IsPasswordAccount() const { return userApp->platformType == AppPlatformType::None; }

  std::optional<UserAppBase> userApp;  // how the account signs in
  Stage stage = Stage::Init;
  Ref<DeleteAccountPanel> deleteAccountPanel;
};
