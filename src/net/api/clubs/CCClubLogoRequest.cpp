/*
 * Fills the form for a club's logo, either with an uploaded picture or with selected names. Both
 * constructors use the same path, so the fields alone tell the two cases apart.
 */
#include "net/api/clubs/CCClubLogoRequest.h"

#include "net/transport/FormFields.h"

CCClubLogoRequest::CCClubLogoRequest(std::int32_t csClubId, std::string image, EncodedImageFormat format,
                                     bool defaultImage)
    : StoreRequest(UrlPath("/images/countryclub/{}/logo", csClubId), Access::Bearer) {
  AddImage(form, "logo", "clublogo", std::move(image), format);
  // Sent as the digit 1 or 0 rather than as a bool.
  form.Add("JexGenerated", defaultImage ? "1" : "0");
}

CCClubLogoRequest::CCClubLogoRequest(std::int32_t csClubId, const std::string& selectedLogo,
                                     const std::string& selectedHeader, bool defaultImage)
    : StoreRequest(UrlPath("/images/countryclub/{}/logo", csClubId), Access::Bearer) {
  // Empty names are left out, so the logo or the header can be chosen alone.
  if (!selectedLogo.empty()) form.Add("selectedLogo", selectedLogo);
  if (!selectedHeader.empty()) form.Add("selectedHeader", selectedHeader);
  form.Add("JexGenerated", defaultImage ? "1" : "0");
}
