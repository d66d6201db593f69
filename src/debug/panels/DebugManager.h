#pragma once
#include "core/commands/CommandHook.h"
#include "core/commands/TypedBaseCommand.h"
#include "ui/BasePanel.h"

class ConfirmDialogCommand;
class Label;

// One reading of the frame rate.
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

// Shows how many frames a second there are, and tells when they become few.
class FrameRateCommand final : public TypedBaseCommand<FrameRateCommand> {
 public:
  Event<void()> onLowFrameRate;  // once

 private:
  Routine RunInternal() override;
};

// Keeps a watch over the frame rate while it is wanted: the command "fps on" shows it, "fps off" takes it away.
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
