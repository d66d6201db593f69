#include "debug/DeviceSimulator.h"

#include "core/app/FrontEnd.h"
#include "core/commands/CommandHook.h"
#include "engine/data/Text.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"

void DeviceSimulator::Created() {
  CommandHook::onCommand->Add(this, [](const CommandHook::Words& words) {
    if (words.size() != 2) return;
    if (const auto device = FindEnumIgnoringCase<SwingDeviceType>(words[0])) {
      SimulateDevice(EqualsIgnoringCase(words[1], "on") ? *device : SwingDeviceType::None);
    }
  });
}

void DeviceSimulator::SimulateDevice(SwingDeviceType device) {
  SwingDeviceManager::SimulateConnection(device != SwingDeviceType::None);
  if (device != SwingDeviceType::None && device == SwingDeviceManager::swingDeviceMode()) return;
  SwingDeviceLogic::SetStartupSwingDevice(device);
  FrontEnd::Restart();
}
