#pragma once

// Swing devices that are programs on this machine (standins/), in place of none at all. Each listens at a port, and
// begins with what it is.
namespace DevicePrograms {
void UseSwingSensor(int port);
void UseLaunchMonitor(int port);
}  // namespace DevicePrograms
