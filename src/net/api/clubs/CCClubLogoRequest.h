#pragma once
#include "net/records/ImageUpload.h"
#include "net/transport/store/StoreRequest.h"

// Sets a club's logo: an uploaded picture, or a logo and header from those available to every club.
class CCClubLogoRequest final : public StoreRequest<ImageUploadResponse> {
 public:
  CCClubLogoRequest(std::int32_t csClubId, std::string image, EncodedImageFormat format, bool defaultImage = true);
  CCClubLogoRequest(std::int32_t csClubId, const std::string& selectedLogo, const std::string& selectedHeader,
                    bool defaultImage = true);

  WebHeaders GetHeaders() const override { return {{"Content-Type", form.ContentType()}}; }
  std::optional<std::string> GetBody() const override { return form.Body(); }

 private:
  WebForm form;
};
