/*
 * Chooses the kind of swing source from the current device mode; a mode without its own case gets
 * the meter. The mode is read only at creation, so a later change of device needs a new source.
 */
#include "play/aim/SwingSource.h"

#include "devices/PhigolfSwingCommand.h"
#include "devices/SkyTrakSwingCommand.h"
#include "play/aim/meter/SwingMeterCommand.h"
#include "state/devices/SwingDeviceManager.h"

Ref<SwingSource> SwingSource::CreateForDevice(BaseCommand* parent) {
  switch (SwingDeviceManager::swingDeviceMode()) {
    case SwingDeviceType::Phigolf: return PhigolfSwingCommand::Create(parent);
    case SwingDeviceType::SkyTrak: return SkyTrakSwingCommand::Create(parent);
    default: return SwingMeterCommand::Create(parent);
  }
}
