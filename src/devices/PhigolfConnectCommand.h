#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "state/devices/PhigolfSwingDevice.h"

class ClickListener;
class PhigolfConnectPanel;

// Connects to the swing sensor: asks for the permissions that it needs, and shows what it does until it is ready or the
// player gives up.
class PhigolfConnectCommand final : public TypedBaseCommand<PhigolfConnectCommand> {
 public:
  bool restartApplication = true;  // for who gives up; otherwise they only go on without a device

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
  Ref<ClickListener> clicks;        // one for the whole way, so that none is lost between two steps
  Weak<PhigolfSwingDevice> device;  // goes when the player gives up
  SensorState dialogState = SensorState::UNINITIALIZED;  // that the panel shows
  bool connectCancelled = false;
  bool searchesUnasked = false;  // for a sensor that it has missed
  bool isRunning = false;        // this one, of which there is only one at a time
  static inline ProcessWide<bool> connectionRunning;
};
