#include "net/api/session/GetLocationConsentInfoRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetLocationConsentInfoResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("LocationRequiresConsent", locationRequiresConsent);
}
