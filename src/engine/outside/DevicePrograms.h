#pragma once

// Connects to simulated swing devices, which are programs on this machine (standins/). Each one listens at its own
// port.
namespace DevicePrograms {
void UseSwingSensor(int port);
void UseLaunchMonitor(int port);
}  // namespace DevicePrograms
