#pragma once
#include "core/commands/CommandHook.h"
#include "core/commands/TypedBaseCommand.h"
#include "ui/BasePanel.h"

class ConfirmDialogCommand;
class Label;

class FrameRateTick final : public TemplateParts {
 public:
  void Show(double framesPerSecond);

 private:
  Part<Label> text{this, "text"};
};

class FrameRatePanel final : public BasePanel {
 public:
  Part<FrameRateTick> tick{this, "tick"};
};
Ref<FrameRatePanel> CreateFrameRatePanel();

// Shows the frame rate and raises an event when it gets low.
class FrameRateCommand final : public TypedBaseCommand<FrameRateCommand> {
 public:
  Event<void()> onLowFrameRate;  // once

 private:
  Routine RunInternal() override;
};

// Shows the frame rate after the command "fps on" and hides it after "fps off".
class DebugManager final : public Component {
 public:
  static void ShowFrameRateTracker();
  static void HideFrameRateTracker();

 private:
  void Created() override;
  void Warn() { StartRoutine(ShowLowFrameRateDialog()); }
  Routine ShowLowFrameRateDialog();

  Ref<FrameRateCommand> frcmd;
  Ref<ConfirmDialogCommand> confirmDialogCommand;

  static inline ProcessWide<Weak<DebugManager>> instance;
};
