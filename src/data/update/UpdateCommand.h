#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "data/Importance.h"
#include "data/update/VersionConfig.h"

class LoadServerAssetsCommand;

// Offers or demands an update if this client is outdated, and restarts the client if the servers' epoch has changed.
// Does nothing within 15 minutes of the last check.
class UpdateCommand final : public TypedBaseCommand<UpdateCommand> {
 public:
  using TypedBaseCommand::Create;
  static Ref<UpdateCommand> Create(BaseCommand* parent, bool shouldForcePanel);  // true: always shows the prompt

  Importance importance = Importance::Needed;  // of the version file
  bool IsUnanswered(double patience) const;    // no connection, or no reply for `patience` seconds

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  RoutineOf<bool> FetchVersion();
  bool IsPromptDue() const;
  Routine ShowPrompt();
  void AdoptEpoch();
  Routine HandleChangedEpoch();

  Ref<LoadServerAssetsCommand> loader;  // null unless a request is running
  double begin = 0;                     // real time when the request started
  VersionConfig versionConfig;
  bool shouldForcePanel = false;
};
