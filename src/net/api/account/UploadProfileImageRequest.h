#pragma once
#include "net/records/ImageUpload.h"
#include "net/transport/store/StoreRequest.h"

class UploadProfileImageRequest final : public StoreRequest<ImageUploadResponse> {
 public:
  std::string uploadImageUrl;  // URL of the uploaded picture

  // `isGenerated`: drawn by the game, so it needs no moderation.
  UploadProfileImageRequest(std::string image, bool isGenerated, EncodedImageFormat format = EncodedImageFormat::JPEG);

  WebHeaders GetHeaders() const override { return {{"Content-Type", form.ContentType()}}; }
  std::optional<std::string> GetBody() const override { return form.Body(); }

 private:
  void OnResponse(const WWWWrapper& transfer) override;
  void ParseErrorResponse(const WWWWrapper& transfer) override;

  WebForm form;
};
