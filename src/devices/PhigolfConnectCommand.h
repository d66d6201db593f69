#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "state/devices/PhigolfSwingDevice.h"

class ClickListener;
class PhigolfConnectPanel;

// Connects to the swing sensor: asks for the required permissions, and shows the sensor's state until it is ready or
// the player gives up.
class PhigolfConnectCommand final : public TypedBaseCommand<PhigolfConnectCommand> {
 public:
  bool restartApplication = true;  // when the player gives up; false: only deselects the device

 private:
  using SensorState = PhigolfSwingDevice::State;

  Routine RunInternal() override;
  void Destroyed() override;

  void ShowPanel();
  Routine PlaySensor();
  Routine ExplainHandset();
  RoutineOf<bool> AskForPermissions();
  void ChangeDialogState();
  Routine ConnectWithPanels();
  Routine AwaitReadiness(SensorState shown);
  void OnClick(const GameObject* clicked, SensorState shown);
  void Reconnect();
  Routine GiveUp();
  void Log(const std::string& text) const;

  Ref<PhigolfConnectPanel> panel;
  Ref<ClickListener> clicks;                             // shared by all steps, so that no click is lost between them
  Weak<PhigolfSwingDevice> device;                       // null once the player has given up
  SensorState dialogState = SensorState::UNINITIALIZED;  // shown by the panel
  bool connectCancelled = false;
  bool searchesUnasked = false;  // automatic search for a missing sensor
  bool isRunning = false;        // this instance has set connectionRunning
  static inline ProcessWide<bool> connectionRunning;
};
