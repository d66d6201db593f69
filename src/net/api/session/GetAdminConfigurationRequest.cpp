#include "net/api/session/GetAdminConfigurationRequest.h"

#include "net/records/WireForms.h"

void GetAdminConfigurationResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.Attribute("VideoAdsLimit", adLimit);
  f.Attribute("VideoAdsLimitNextResetTime", UnixMilliseconds{nextResetTimeUTC});
}
