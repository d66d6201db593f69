#pragma once
#include "services/EventLogic.h"
#include "state/devices/ShotData.h"

// Logs an analytics event for a measured or simulated swing, in the folder `device`.
void LogShot(const std::string& event, const std::string& device, const ShotData& shot, EventLogic::Data details = {});
