/*
 * Uploads a picture in a form that the constructor fills completely, and derives the picture's URL
 * from the configured prefix and the path in the reply.
 */
#include "net/api/account/UploadProfileImageRequest.h"

#include "core/config/EnvironmentConfig.h"

UploadProfileImageRequest::UploadProfileImageRequest(std::string image, bool isGenerated, EncodedImageFormat format)
    : StoreRequest("/images/user/avatar", Access::Bearer) {
  AddImage(form, "image", "avatar", std::move(image), format);
  form.Add("JexGenerated", isGenerated ? "1" : "0");
}

void UploadProfileImageRequest::OnResponse(const WWWWrapper&) {
  uploadImageUrl = EnvironmentConfig::Instance().media.customImageUrlPrefix() + response->imagePath;
}

// Creates a response for the failure too, so that callers can read the result without a null
// check; uploadImageUrl isn't set here.
void UploadProfileImageRequest::ParseErrorResponse(const WWWWrapper&) {
  response = std::make_shared<ImageUploadResponse>();
  response->result = ImageReviewResult::Error;
  response->didError = true;
}
