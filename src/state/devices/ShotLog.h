#pragma once
#include "services/EventLogic.h"
#include "state/devices/ShotData.h"

// Reports a swing that a device has measured, or that was made up. `device` is its folder.
void LogShot(const std::string& event, const std::string& device, const ShotData& shot, EventLogic::Data details = {});
