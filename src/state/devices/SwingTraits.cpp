/*
 * Maps the device mode to one of three constant sets of traits, each listing only what differs
 * from the meter's defaults.
 */
#include "state/devices/SwingTraits.h"

#include "state/devices/SwingDeviceManager.h"

static constexpr SwingTraits byMeter;
static constexpr SwingTraits bySensor{.hasMeter = false, .usesGear = false};
static constexpr SwingTraits byMonitor{
    .hasMeter = false, .choosesClub = false, .usesGear = false, .hasGolfer = false, .hasOwnFigures = true};

const SwingTraits& CurrentSwing() {
  switch (SwingDeviceManager::swingDeviceMode()) {
    case SwingDeviceType::Phigolf: return bySensor;
    case SwingDeviceType::SkyTrak: return byMonitor;
    // Swinging without a device ends up here.
    default: return byMeter;
  }
}
