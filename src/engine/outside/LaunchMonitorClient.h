#pragma once
#include <string>
#include <vector>

#include "engine/data/Enumeration.h"
#include "engine/outside/OutsideClient.h"

// A device beside the ball that measures its launch. The stand-in is never ready.
class LaunchMonitorClient : public OutsideClient<LaunchMonitorClient> {
 public:
  NESTED_ENUM(Error, STSW_ERR_SUCCESS, STSW_ERR_RESOURCE_ERROR, STSW_ERR_BUSY, STSW_ERR_PARAMETER_INVALID,
              STSW_ERR_UNAVAILABLE, STSW_ERR_BOX_NOT_CONNECTED, STSW_ERR_FAIL_UNKNOWN, STSW_ERR_LAST)
  NESTED_ENUM(Command, Arm, Disarm, LeftHand, RightHand, Putting, NormalSwing)
  struct Shot {
    float totalSpeed = 0;            // metres per second
    float totalSpeedConfidence = 0;  // 0: no speed was measured
    float launchAngle = 0, horizontalAngle = 0;
    float backSpin = 0;  // opposite sign to the game's
    float sideSpin = 0, measurementConfidence = 0;
  };

  Event<void(const std::vector<std::string>& names)> onUnitsFound;
  Event<void(Error)> onDiscoverFailed, onConnectFailed;
  Event<void()> onConnected, onDisconnectionStarted, onDisconnected, onTrigger;
  Event<void(const Shot&)> onShot;

  virtual bool IsOffered() const { return false; }  // to players
  virtual bool IsReady() const { return false; }
  virtual bool IsConnected() const { return false; }
  virtual bool IsDiscovering() const { return false; }
  // Returns false if the request wasn't accepted.
  virtual bool Discover() { return false; }
  virtual bool BoxConnect(const std::string& /*name*/) { return false; }
  virtual void Send(Command) {}
  virtual void Perform() {}  // raises the events for received messages
};
