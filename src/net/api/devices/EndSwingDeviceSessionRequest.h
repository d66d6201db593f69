/*
 * Ends a swing device session, with the base class supplying the device type and session id.
 */
#pragma once
#include "net/api/devices/InSwingDeviceSessionRequest.h"

class EndSwingDeviceSessionRequest final : public InSwingDeviceSessionRequest<BaseResponse> {
 public:
  explicit EndSwingDeviceSessionRequest(SwingDeviceType type)
      : InSwingDeviceSessionRequest("EndSwingDeviceSession", type) {}
};
