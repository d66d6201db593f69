/*
 * Asks for one shootout, and ties it and the player's results to their fields.
 */
#include "net/api/events/GetShootoutRequest.h"

#include "net/transport/RequestHelper.h"
#include "net/transport/game/RequestParameters.h"

void GetShootoutRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("ShootoutId", id);
  // The client type is Google's whatever the device.
  parameters.Add("ClientType", RequestHelper::EncodeClientType(PlatformId::Google));
}

void GetShootoutResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Element("Shootout", shootout);
  f.Element("ShootoutPlayerResults", shootoutPlayerResults);
}
