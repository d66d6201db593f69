/*
 * Creates, replaces and simulates the one swing device of the client. SelectDevice makes the
 * manager on demand, and the mode it sets is what the rest of the client asks for. Simulated
 * swings go through the selected device's events, so listeners handle them like measured ones.
 */
#include "state/devices/SwingDeviceManager.h"

#include "core/app/Globals.h"
#include "play/shot/ShotParameters.h"
#include "state/devices/PhigolfSwingDevice.h"
#include "state/devices/ShotLog.h"
#include "state/devices/SkyTrakSwingDevice.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/game/GameLogic.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerRules.h"

DeviceHandedness BaseSwingDevice::deviceHandedness() const {
  // Read from the options at each call, so a change by the player needs no update here.
  return OptionsLogic::GetAvatartHandednessLeft() ? DeviceHandedness::Left : DeviceHandedness::Right;
}

void SwingDeviceManager::Init() {
  if (*instance) return;
  *instance = GameObject::Create("SwingDeviceManager", Globals())->Add<SwingDeviceManager>();
  *mode = SwingDeviceType::None;
  SwingDeviceLogic::HandleLaunchUrlOrIntent(true);
}
void SwingDeviceManager::ApplicationPaused(bool isPaused) {
  // On the return to the app another program may have passed an account id.
  if (!isPaused) SwingDeviceLogic::HandleLaunchUrlOrIntent(false);
}

void SwingDeviceManager::SelectDevice(SwingDeviceType type) {
  // Choosing the current type again keeps the device and its connection.
  if (type == *mode) return;
  // Must come before the new mode is stored, because creating the manager resets the mode to None.
  Init();
  auto& manager = **instance;
  if (manager.device) manager.device->gameObject->Destroy();
  *mode = type;
  manager.device = nullptr;
  if (type == SwingDeviceType::SkyTrak) manager.device = SkyTrakSwingDevice::Create(manager.gameObject);
  if (type == SwingDeviceType::Phigolf) manager.device = PhigolfSwingDevice::Create(manager.gameObject);
  if (!manager.device) return;
  // The device is initialised before the event, so listeners can use it at once. Selecting None
  // raises no event.
  manager.device->Init();
  manager.OnDeviceSelected.Raise();
}

BaseSwingDevice* SwingDeviceManager::Device() {
  return *instance ? static_cast<BaseSwingDevice*>((*instance)->device) : nullptr;
}
bool SwingDeviceManager::isDeviceReady() {
  const BaseSwingDevice* device = Device();
  // Simulation replaces only the readiness; a device must still be selected.
  return device && (*isSimulated || device->isDeviceReady());
}

void SwingDeviceManager::SimulateSwing(const ShotData& shot) {
  BaseSwingDevice* device = Device();
  if (!device) return;
  if (device->IsValidShot(shot)) {
    // Stored before the events, so that listeners already find the shot in the game's state.
    ShotData& stored = GameLogic::ActiveShot().skyTrakShotData;
    stored = shot;
    if (PlayerLogic::IsPlayerPutting()) stored.backSpin = stored.sideSpin = 0;
    device->SimulateShot(shot);
    device->OnSwingEventSuccess.Raise(shot);
  } else {
    device->OnSwingEventFailed.Raise("Invalid Shot");
  }
  LogShot("SimulatedSwing", NameOf(*mode), shot);
}
