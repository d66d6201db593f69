#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "events/TurfWarData.h"

class TurfWarEventHomePanel;

// The contest of two clubs for coins, from the call to arms to its end, and the one before it.
class TurfWarHomeCommand final : public TypedBaseCommand<TurfWarHomeCommand> {
 public:
  enum class Result { None, Activated, PlayTurfWarGame };
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void ShowHeader();
  Routine Activate();
  void ShowCurrent();
  void SwitchMatch();
  void OnTurfWarStateChange(const TurfWarData& war);

  Ref<TurfWarEventHomePanel> homeTurfWaPanel;
  std::optional<TurfWarData> currentTurfWar, lastTurfWar;
};
