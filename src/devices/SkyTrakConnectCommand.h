#pragma once
#include "core/commands/HoldWhile.h"
#include "core/commands/TypedBaseCommand.h"

class ErrorDialogCommand;
class MultiLoader;
class SkyTrakConnectPanel;
class SkyTrakSwingDevice;

// Searches for launch monitors and connects to the first one. Continues until there is a connection or the player gives
// up.
class SkyTrakConnectCommand final : public TypedBaseCommand<SkyTrakConnectCommand> {
 public:
  bool restartApplication = true;   // when the player gives up; false: only deselects the device
  bool displayPromptOnFail = true;  // offers a retry

 private:
  enum class State { Discovering, Selecting, Connecting, Failed, Connected, Cancelled };
  static constexpr int attempts = 3;  // before the player is asked

  Routine RunInternal() override;
  void Destroyed() override;
  void OnSuspend() override;
  void OnResume() override;
  void OnExit() override { EndHold(noWayBack); }
  void HoldBackKey();

  Routine Discover();
  Routine Connect();
  Routine AwaitEndOf(State step);  // or until the timeout
  Routine AwaitFormerConnection();
  void ShowProgress(const std::string& text, bool canCancel);
  RoutineOf<State> AskToTryAgain();
  Routine GiveUp();

  State state = State::Discovering;
  Weak<SkyTrakSwingDevice> device;  // null once the player has given up
  std::string selectedDevice;
  int connectCount = 0;
  bool isAway = true;  // the last search found nothing
  Ref<MultiLoader> multiLoaderPanel;
  Ref<SkyTrakConnectPanel> connectPanel;
  Ref<::Run> noWayBack;  // the back key would cancel the connection
  // Not a child command, so it has to be suspended and destroyed separately: the turn may end before the player
  // answers.
  Ref<ErrorDialogCommand> question;
  bool isRunning = false;  // this instance has set connectionRunning
  static inline ProcessWide<bool> connectionRunning;
};
