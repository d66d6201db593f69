#include "net/api/session/GetLocationConsentInfoRequest.h"

void GetLocationConsentInfoResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("LocationRequiresConsent", locationRequiresConsent);
}
