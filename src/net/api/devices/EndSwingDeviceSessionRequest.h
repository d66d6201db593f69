#pragma once
#include "net/api/devices/InSwingDeviceSessionRequest.h"

class EndSwingDeviceSessionRequest final : public InSwingDeviceSessionRequest<BaseResponse> {
 public:
  EndSwingDeviceSessionRequest(const Guid& sessionId, SwingDeviceType type)
      : InSwingDeviceSessionRequest("EndSwingDeviceSession", sessionId, type) {}
};
