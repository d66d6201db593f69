/*
 * Reads the new session's id after the base fields.
 */
#include "net/api/devices/StartSwingDeviceSessionRequest.h"

void StartSwingDeviceSessionResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("SwingDeviceSessionId", swingDeviceSessionId);
}
