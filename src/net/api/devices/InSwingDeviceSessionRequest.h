/*
 * Gives derived requests the device type and session id, then lets them add their own parameters
 * through a hook.
 */
#pragma once
#include "core/terms/SwingDeviceType.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// The base of requests within a swing device session.
template <class Reply>
class InSwingDeviceSessionRequest : public GameServerRequest<Reply> {
 protected:
  InSwingDeviceSessionRequest(std::string operationName, SwingDeviceType type)
      : GameServerRequest<Reply>(std::move(operationName)), swingDeviceType(type) {}

  virtual void AddOtherRequestParameters(RequestParameters& /*parameters*/) const {}

 private:
  // Final, so a derived class can't leave out the session's parameters.
  void AddRequestParameters(RequestParameters& parameters) const final {
    parameters.Add("SwingDeviceType", swingDeviceType);
    // The base depends on Reply, so the member is found only through this->.
    parameters.Add("SwingDeviceSessionId", this->swingDeviceSessionId);
    AddOtherRequestParameters(parameters);
  }

  const SwingDeviceType swingDeviceType;
};
