#include "play/shot/setup/GreenAids.h"

#include "core/commands/BaseCommand.h"
#include "engine/data/Text.h"
#include "play/aim/aimer/AimGridController.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "play/aim/green/PuttViewCommand.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/putt/PreviewShotCommand.h"
#include "play/shot/ShotScene.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"

void GreenAids::Begin(BaseCommand* command, SetupShotPanel* shownOn, MinimapCommand* map) {
  parent = command;
  panel = shownOn;
  minimapCommand = map;
}

// Each aid has a button on the left and one on the right side of the screen.
void GreenAids::HandleClick(const std::string& name) {
  const auto is = [&](const std::string& button) { return name == button + "Left" || name == button + "Right"; };
  if (is("ButtonPuttPreview")) {
    StartRoutine(PreviewPutt());
  } else if (is("ButtonPuttGreenPreview")) {
    ToggleGreenView();
  } else if (is("ButtonPause")) {
    SwingMeterLogic::SwingMeterPuttViewTogglePause();
  } else if (is("ButtonPipsHorizontal") || is("ButtonPipsVertical")) {
    TogglePips(name);
  }
}

// Only one preview per putt: the button returns only if the ball hasn't rolled.
Routine GreenAids::PreviewPutt() {
  panel->HidePuttPreview(true);
  previewShotCommand = PreviewShotCommand::Create(parent);
  const auto preview = co_await Call(previewShotCommand);
  if (panel && !preview->hasRolled) panel->HidePuttPreview(false);
}
void GreenAids::DropPreview() {
  if (previewShotCommand && previewShotCommand->IsRunning()) previewShotCommand->Cancel();
}

void GreenAids::ToggleGreenView() {
  if (GameLogic::IsInAdvancedPuttingView()) return SwingMeterLogic::SwingMeterPuttViewTerminate();
  if (previewPuttCommand) return;  // the view is already opening
  previewPuttCommand = PuttViewCommand::Create(parent);
  previewPuttCommand->minimapCommand = minimapCommand;
  previewPuttCommand->RunAndDestroy();
}

// Replaces the pressed button by the one for the other direction, on the same side.
void GreenAids::TogglePips(const std::string& pressed) {
  const bool wasHorizontal = pressed.starts_with("ButtonPipsHorizontal");
  const std::string other =
      wasHorizontal ? ReplaceAll(pressed, "Horizontal", "Vertical") : ReplaceAll(pressed, "Vertical", "Horizontal");
  panel->gameObject->FindByName(pressed)->SetActive(false);
  panel->gameObject->FindByName(other)->SetActive(true);
  ShotScene::Objects().aimGridController->TogglePipDirection();
}

void GreenAids::Suspend() {
  BaseCommand::SuspendMany({previewShotCommand, previewPuttCommand});
  if (previewPuttCommand) previewPuttCommand->Destroy();
}
void GreenAids::Resume() { BaseCommand::ResumeMany({previewShotCommand}); }
