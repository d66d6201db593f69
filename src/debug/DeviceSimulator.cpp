#include "debug/DeviceSimulator.h"

#include "core/app/FrontEnd.h"
#include "core/commands/CommandHook.h"
#include "engine/data/Text.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"

void DeviceSimulator::Created() {
  CommandHook::onCommand->Add(this, [](const CommandHook::Words& words) {
    const bool isOn = words.size() == 2 && EqualsIgnoringCase(words[1], "on"),
               isOff = words.size() == 2 && EqualsIgnoringCase(words[1], "off");
    if (!isOn && !isOff) return;  // other words are for the device itself
    if (const auto device = FindEnumIgnoringCase<SwingDeviceType>(words[0])) {
      SimulateDevice(isOn ? *device : SwingDeviceType::None);
    }
  });
}

void DeviceSimulator::SimulateDevice(SwingDeviceType device) {
  SwingDeviceManager::SimulateConnection(device != SwingDeviceType::None);
  if (device != SwingDeviceType::None && device == SwingDeviceManager::swingDeviceMode()) return;
  SwingDeviceLogic::SetStartupSwingDevice(device);
  FrontEnd::Restart();
}
