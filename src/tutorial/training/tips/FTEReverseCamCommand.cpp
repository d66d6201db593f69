/*
 * Leads the player through three hints, where the answer to one brings up the next: zooming the
 * map swaps the map hint for the aim hint, and dragging the aimer swaps that for the tooltip on
 * putt power. The keys are held off from OnRun until EndFte. A press on the swing meter can come
 * at any stage and ends the hints. After the last hint, it also saves the checkpoint if FTELogic
 * still asks for putt tips.
 */
#include "tutorial/training/tips/FTEReverseCamCommand.h"

#include "core/commands/HoldWhile.h"
#include "core/events/KeysOff.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/meter/PuttGuide.h"
#include "play/aim/meter/SwingMeterCommand.h"
#include "play/aim/meter/SwingMeterInteractionPanel.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/world/minimap/MinimapPanel.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/FTEMode.h"
#include "tutorial/state/SetFteCheckpointCommand.h"

Ref<FTEReverseCamCommand> FTEReverseCamCommand::Create(BaseCommand* parent, MinimapCommand* map,
                                                       SwingMeterCommand* meter, AimPanel* aimer) {
  const auto command = TypedBaseCommand::Create(parent);
  command->minimapCommand = map;
  command->aimPanel = aimer;
  command->swingMeterCommand = meter;
  if (meter) meter->reverseCamCommand = command;
  return command;
}

void FTEReverseCamCommand::OnRun() {
  BeginHold(this, keysOff, KeysOff());
  // Comes before the test for the map, so that a press on the meter also ends the hold on the keys
  // when there is no map and no hint is shown.
  ListenToMeter();
  if (!minimapCommand) return;
  minimapCommand->onMapNotify.Add(this, &FTEReverseCamCommand::OnMapNotify);
  minimapCommand->Panel()->ReverseCamFteVisibility(true);
}

void FTEReverseCamCommand::OnMapNotify(MinimapCommand::Notification notification) {
  if (notification != MinimapCommand::Notification::MiniMapZoom || !aimPanel) return;
  minimapCommand->Panel()->ReverseCamFteVisibility(false);
  aimPanel->AimerDragFteVisibility(true);
  PointerEvents::Of(aimPanel->gameObject)->onDrag.Add(this, &FTEReverseCamCommand::OnAimerDrag);
}

void FTEReverseCamCommand::OnAimerDrag(GameObject* /*aimer*/, Vector2 by) {
  constexpr float slipOfTheFinger = 6;
  // Each call is judged by itself and nothing is summed up: (3, 4) has length 5 and is ignored,
  // while (4, 5) has about 6.4 and moves on to the last hint.
  if (glm::length(by) >= slipOfTheFinger) ShowPuttPower();
}

void FTEReverseCamCommand::ShowPuttPower() {
  // Removed first, or further events of the same drag would run this step again.
  PointerEvents::Of(aimPanel->gameObject)->onDrag.RemoveAll(this);
  FTEStatusManager::SetFTEMode(FTEStatusManager::FTEMode::Putting);
  aimPanel->AimerDragFteVisibility(false);
  if (swingMeterCommand) swingMeterCommand->swingMeterPanel->putts->PuttToolTipVisibility(true);
  isLastHint = true;
}

// If the player putts before the last hint, the hints are shown again at the next putt.
void FTEReverseCamCommand::ListenToMeter() {
  if (!swingMeterCommand) return;
  PointerEvents::Of(swingMeterCommand->swingMeterPanel->swingMeterCollider->gameObject)
      ->onPress.Add(this, &FTEReverseCamCommand::OnSwingMeterPress);
  swingMeterCommand->swingMeterInteractionPanel->onColliderPress.Add(this, &FTEReverseCamCommand::OnSwingMeterPress);
}

void FTEReverseCamCommand::OnSwingMeterPress(GameObject* /*meter*/, bool isPressed) {
  if (!isPressed) return;
  // Both branches end the hints, as SetFteComplete calls EndFte itself.
  if (isLastHint && FTELogic::ShowPuttTips()) {
    SetFteComplete();
  } else {
    EndFte();
  }
}

void FTEReverseCamCommand::SetFteComplete() {
  EndFte();
  SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::PuttTips)->Run();
}

// Can run at any stage, so it takes down all three hints without asking which one is on show.
void FTEReverseCamCommand::EndFte() {
  FTEStatusManager::SetFTEMode(FTEStatusManager::FTEMode::NonFTE);
  EndHold(keysOff);
  if (minimapCommand) {
    minimapCommand->onMapNotify.RemoveAll(this);
    minimapCommand->Panel()->ReverseCamFteVisibility(false);
  }
  if (aimPanel) {
    PointerEvents::Of(aimPanel->gameObject)->onDrag.RemoveAll(this);
    aimPanel->AimerDragFteVisibility(false);
  }
  LeaveMeter();
}

void FTEReverseCamCommand::LeaveMeter() {
  // EndFte also runs for a command that was made without a meter.
  if (!swingMeterCommand || !swingMeterCommand->swingMeterPanel) return;
  SwingMeterPanel& meter = *swingMeterCommand->swingMeterPanel;
  PointerEvents::Of(meter.swingMeterCollider->gameObject)->onPress.RemoveAll(this);
  meter.putts->PuttToolTipVisibility(false);
}
