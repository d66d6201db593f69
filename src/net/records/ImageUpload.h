#pragma once
#include "engine/data/XmlFields.h"
#include "engine/web/WebForm.h"

ENUM(ImageReviewResult, None, Accepted, Rejected, Quarantined, Error)
enum class EncodedImageFormat { PNG, JPEG };

// What became of an uploaded picture: others only see it when it passed the review.
struct ImageUploadResponse {
  static constexpr const char* XmlName = "GoogleSafeSearchResponse";

  std::string imagePath;
  ImageReviewResult result = ImageReviewResult::None;
  bool isOverLimit = false, isBanned = false, didError = false;
  void Fields(XmlFields& f);
};

// The picture as a file of the form; its name gets the ending of its format.
void AddImage(WebForm& form, const char* field, const std::string& name, std::string image, EncodedImageFormat format);
