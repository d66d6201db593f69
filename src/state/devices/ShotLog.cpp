/*
 * Turns the measured figures of a swing into text entries and sends them with the caller's details
 * as one event.
 */
#include "state/devices/ShotLog.h"

#include "engine/data/Conversion.h"

void LogShot(const std::string& event, const std::string& device, const ShotData& shot, EventLogic::Data details) {
  // The details arrive by value, so the figures go into a copy and the caller's own data stays as
  // it was.
  details.insert({{"speedTime", ToText(shot.speedTime)},
                  {"spinTime", ToText(shot.spinTime)},
                  {"totalTime", ToText(shot.totalTime)},
                  {"totalSpeed", ToText(shot.totalSpeedMPH)},
                  {"launchAngle", ToText(shot.vertAngle)},
                  {"horzAngle", ToText(shot.horzAngle)},
                  {"totalSpeedConf", ToText(shot.speedConfidence)},
                  {"backSpin", ToText(shot.backSpin)},
                  {"sideSpin", ToText(shot.sideSpin)},
                  {"spinConf", ToText(shot.spinConfidence)},
                  {"frameRate", ToText(shot.frameRate)}});
  EventLogic::LogEvent(event, "SwingMeter", device, {}, {}, details);
}
