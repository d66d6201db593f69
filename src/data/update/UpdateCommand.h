#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "data/Importance.h"
#include "data/update/VersionConfig.h"

class LoadServerAssetsCommand;

// Asks the media server whether this client is current: offers or demands an update, and restarts the client when the
// servers have moved on. A second check within 15 minutes does nothing.
class UpdateCommand final : public TypedBaseCommand<UpdateCommand> {
 public:
  using TypedBaseCommand::Create;
  static Ref<UpdateCommand> Create(BaseCommand* parent, bool shouldForcePanel);  // shows the prompt in any case

  Importance importance = Importance::Needed;  // of the answer
  bool IsUnanswered(double patience) const;    // so far: no connection was found, or none within so many seconds

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  RoutineOf<bool> FetchVersion();
  bool IsPromptDue() const;
  Routine ShowPrompt();
  void AdoptEpoch();
  Routine HandleChangedEpoch();

  Ref<LoadServerAssetsCommand> loader;  // while the answer is awaited
  double begin = 0;                     // of that, in real time
  VersionConfig versionConfig;
  bool shouldForcePanel = false;
};
