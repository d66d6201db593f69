#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "events/TurfWarData.h"

class TurfWarEventHomePanel;

// Screen of the turf war, a contest of two clubs for coins. Also shows the previous war.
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
