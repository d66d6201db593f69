#pragma once
#include "core/commands/TypedBaseCommand.h"

class ErrorDialogCommand;
class MultiLoader;
class SkyTrakConnectPanel;
class SkyTrakSwingDevice;

// Looks for launch monitors, and connects to the first one. It goes on until there is a connection or the player gives
// up.
class SkyTrakConnectCommand final : public TypedBaseCommand<SkyTrakConnectCommand> {
 public:
  bool restartApplication = true;   // for who gives up; otherwise they only go on without a device
  bool displayPromptOnFail = true;  // and offer to try again

 private:
  enum class State { Discovering, Selecting, Connecting, Failed, Connected, Cancelled };
  static constexpr int attempts = 3;  // to connect, until the player is asked

  Routine RunInternal() override;
  void Destroyed() override;

  Routine Discover();
  Routine Connect();
  Routine AwaitEndOf(State step);  // or of the time
  Routine AwaitFormerConnection();
  void ShowProgress(const std::string& text, bool canCancel);
  RoutineOf<State> AskToTryAgain();
  Routine GiveUp();

  State state = State::Discovering;
  Weak<SkyTrakSwingDevice> device;  // goes when the player gives up
  std::string selectedDevice;
  int connectCount = 0;
  bool isAway = true;  // the last search found nothing
  Ref<MultiLoader> multiLoaderPanel;
  Ref<SkyTrakConnectPanel> connectPanel;
  Ref<ErrorDialogCommand> question;  // no child of this one, but it goes with it: a turn can be over before its answer
  bool isRunning = false;            // this one, of which there is only one at a time
  static inline ProcessWide<bool> connectionRunning;
};
