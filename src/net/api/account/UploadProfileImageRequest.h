#pragma once
#include "net/records/ImageUpload.h"
#include "net/transport/store/StoreRequest.h"

// The player's own picture.
class UploadProfileImageRequest final : public StoreRequest<ImageUploadResponse> {
 public:
  std::string uploadImageUrl;  // where it can be seen from then on

  // `isGenerated`: drawn by the game, so nobody has to look through it.
  UploadProfileImageRequest(std::string image, bool isGenerated, EncodedImageFormat format = EncodedImageFormat::JPEG);

  WebHeaders GetHeaders() const override { return {{"Content-Type", form.ContentType()}}; }
  std::optional<std::string> GetBody() const override { return form.Body(); }

 private:
  void OnResponse(const WWWWrapper& transfer) override;
  void ParseErrorResponse(const WWWWrapper& transfer) override;

  WebForm form;
};
