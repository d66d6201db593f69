/*
 * Starts a swing device session for one device type and receives its id.
 */
#pragma once
#include "core/terms/SwingDeviceType.h"
#include "engine/data/Guid.h"
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct StartSwingDeviceSessionResponse : BaseResponse {
  Guid swingDeviceSessionId;
  void Fields(XmlFields& f);
};

/* Derives straight from GameServerRequest, because InSwingDeviceSessionRequest would send a
   session id and there is none before this reply. */
class StartSwingDeviceSessionRequest final : public GameServerRequest<StartSwingDeviceSessionResponse> {
 public:
  explicit StartSwingDeviceSessionRequest(SwingDeviceType swingDeviceType)
      : GameServerRequest("StartSwingDeviceSession"), swingDeviceType(swingDeviceType) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("SwingDeviceType", swingDeviceType);
  }

  const SwingDeviceType swingDeviceType;
};
