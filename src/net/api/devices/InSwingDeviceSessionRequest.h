#pragma once
#include "core/terms/SwingDeviceType.h"
#include "engine/data/Guid.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

// What runs inside a session of a swing device. When the server has forgotten it, the request gets a new one.
struct IInSwingDeviceSessionRequest {
  virtual ~IInSwingDeviceSessionRequest() = default;
  virtual void ResetSwingDeviceSessionId(const Guid& id) = 0;
};

template <class Reply>
class InSwingDeviceSessionRequest : public GameServerRequest<Reply>, public IInSwingDeviceSessionRequest {
 public:
  void ResetSwingDeviceSessionId(const Guid& id) override { swingDeviceSessionId = id; }

 protected:
  InSwingDeviceSessionRequest(std::string operationName, const Guid& sessionId, SwingDeviceType type)
      : GameServerRequest<Reply>(std::move(operationName)), swingDeviceSessionId(sessionId), swingDeviceType(type) {}

  virtual void AddOtherRequestParameters(RequestParameters& /*parameters*/) const {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const final {
    parameters.Add("SwingDeviceType", swingDeviceType);
    parameters.Add("SwingDeviceSessionId", swingDeviceSessionId);
    AddOtherRequestParameters(parameters);
  }

  Guid swingDeviceSessionId;
  const SwingDeviceType swingDeviceType;
};
