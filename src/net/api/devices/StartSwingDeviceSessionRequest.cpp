#include "net/api/devices/StartSwingDeviceSessionRequest.h"

#include "net/transport/game/RequestParameters.h"

void StartSwingDeviceSessionResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("SwingDeviceSessionId", swingDeviceSessionId);
}
