/*
 * Measures the frame rate once a second while the tracker is on and opens a dialog when it is low.
 * Console words reach the static functions, which work through the instance set in Created and do
 * nothing without one. The running command is held in frcmd, which also tells whether the tracker
 * is on.
 */
#include "debug/panels/DebugManager.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/ui/Label.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

PANEL(CreateFrameRatePanel, FrameRatePanel, "FrameRatePanel", BaseWidth)

void FrameRateTick::Show(double framesPerSecond) { text->SetText(Format("{0:F0} fps", {framesPerSecond})); }

Routine FrameRateCommand::RunInternal() {
  constexpr double fewest = 20;
  const auto panel = OwnPanel(this, CreateFrameRatePanel());
  for (bool wasLow = false;;) {
    // Divides by the measured time, since the wait ends on a frame and so may last longer than a
    // second: 31 frames in 1.033 seconds give 30 fps.
    const double start = Clock::RealTime();
    const std::int64_t first = Clock::Frame();
    co_await RealSeconds(1);
    const double rate = double(Clock::Frame() - first) / (Clock::RealTime() - start);
    panel->tick->Show(rate);
    // The exchange remembers the first low reading, so each run of the command raises the event at
    // most once. Exactly 20 fps is not low.
    if (rate < fewest && !std::exchange(wasLow, true)) onLowFrameRate.Raise();
  }
}

void DebugManager::Created() {
  *instance = this;
  CommandHook::onCommand->Add(this, [](const CommandHook::Words& words) {
    if (words.size() != 2 || ToLower(words[0]) != "fps") return;
    // Any second word except "off" shows the tracker.
    if (ToLower(words[1]) == "off") {
      HideFrameRateTracker();
    } else {
      ShowFrameRateTracker();
    }
  });
}

void DebugManager::ShowFrameRateTracker() {
  DebugManager* const manager = *instance;
  if (!manager || manager->frcmd) return;
  manager->frcmd = FrameRateCommand::Create(nullptr);
  manager->frcmd->onLowFrameRate.Add(manager, &DebugManager::Warn);
  manager->frcmd->Run();
}
void DebugManager::HideFrameRateTracker() {
  DebugManager* const manager = *instance;
  // Clearing the field lets a later call start a new command, which can warn again.
  if (manager && manager->frcmd) std::exchange(manager->frcmd, nullptr)->Destroy();
}

Routine DebugManager::ShowLowFrameRateDialog() {
  // Set while a dialog is open, so a restarted tracker cannot stack a second one.
  if (confirmDialogCommand) co_return;
  confirmDialogCommand = ConfirmDialogCommand::Create(nullptr, StringTable::GetString("cancelResumeGameTitleWarning"),
                                                      "Low frame rates detected", "DISABLE WARNING",
                                                      ToUpper(ZuzuStrings::panelCloseButtonText()));
  co_await confirmDialogCommand->RunAndWait();
  std::exchange(confirmDialogCommand, nullptr)->Destroy();
}
