/*
 * Keeps a battery gauge in step with the selected sensor. A change of device moves the event
 * handlers to the new sensor and picks the gauge of its model; battery and state events then
 * redraw that gauge. Level requests and their answers are separate: the answer arrives as a
 * battery event.
 */
#include "devices/PhigolfBatteryRoot.h"

#include "engine/object/Waits.h"
#include "state/devices/PhigolfSwingDevice.h"
#include "state/devices/SwingDeviceManager.h"

void PhigolfBatteryEntry::UpdateBatteryIndicator(const PhigolfSwingDevice& sensor, bool isSleeping) {
  const bool isReady = sensor.isDeviceReady();
  const float level = sensor.batteryLevel();
  Disconnected->SetActive(!isReady && !isSleeping);
  Sleeping->SetActive(!isReady && isSleeping);
  // The bars add up: a level of 65 lights bars 3, 2 and 1. At 10 or less no bar is lit and the
  // critical sign takes over.
  BatteryBar4->SetActive(isReady && level > 80);
  BatteryBar3->SetActive(isReady && level > 60);
  BatteryBar2->SetActive(isReady && level > 40);
  BatteryBar1->SetActive(isReady && level > 10);
  BatteryCritical->SetActive(isReady && level <= 10);
}

Ref<PhigolfBatteryRoot> PhigolfBatteryRoot::Create(GameObject* parent) {
  return Instantiate<PhigolfBatteryRoot>("DynamicEntries/Phigolf/PhigolfBatteryRoot", parent);
}

void PhigolfBatteryRoot::Created() {
  // Called once by hand, because a sensor may have been selected before this handler is added.
  FollowDevice();
  if (auto* manager = SwingDeviceManager::Instance()) {
    manager->OnDeviceSelected.Add(this, &PhigolfBatteryRoot::FollowDevice);
  }
}
void PhigolfBatteryRoot::Enabled() {
  StartRoutine(AskForLevel());
  SetModel();
  UpdateBatteryIndicator();
}
Routine PhigolfBatteryRoot::AskForLevel() {
  for (;;) {
    if (device && device->isDeviceReady()) device->GetBatteryLevel();
    co_await RealSeconds(120);
  }
}

void PhigolfBatteryRoot::FollowDevice() {
  auto* sensor = dynamic_cast<PhigolfSwingDevice*>(SwingDeviceManager::Device());
  // Adding the handlers again for the same sensor would make each event run twice.
  if (device && device == sensor) return;
  if (device) device->OnBatteryUpdate.RemoveAll(this);
  if (device) device->OnStateChanged.RemoveAll(this);
  device = sensor;
  if (device) device->OnBatteryUpdate.Add(this, [this](float) { UpdateBatteryIndicator(); });
  if (device) device->OnStateChanged.Add(this, &PhigolfBatteryRoot::OnStateChanged);
  SetModel();
}

void PhigolfBatteryRoot::OnStateChanged() {
  using enum PhigolfSwingDevice::State;
  const auto state = device->currentState();
  if (state == CONNECTED) return SetModel();
  // Other states leave the gauge and the sleeping flag as they were.
  if (state != SLEEPING && state != LOST_CONNECTION && state != READY_FOR_COMMANDS) return;
  isSleeping = state == SLEEPING;
  // Asks at once, since the next regular request may be up to two minutes away.
  if (state == READY_FOR_COMMANDS) device->GetBatteryLevel();
  UpdateBatteryIndicator();
}

void PhigolfBatteryRoot::SetModel() {
  const std::string model = device ? device->deviceModel() : "UNKNOWN";
  const bool isOriginal = model == "PHIGOLF", isPlus = model == "PHIGOLF2";
  PhigolfOriginalBattery->gameObject->SetActive(isOriginal);
  PhigolfPlusBattery->gameObject->SetActive(isPlus);
  // Null for an unknown model, which hides both gauges and turns updates into no-ops.
  entry = isOriginal ? &*PhigolfOriginalBattery : isPlus ? &*PhigolfPlusBattery : nullptr;
}
void PhigolfBatteryRoot::UpdateBatteryIndicator() {
  if (device && entry) entry->UpdateBatteryIndicator(*device, isSleeping);
}
