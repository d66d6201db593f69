#pragma once
#include "engine/data/XmlFields.h"
#include "engine/web/WebForm.h"

ENUM(ImageReviewResult, None, Accepted, Rejected, Quarantined, Error)
enum class EncodedImageFormat { PNG, JPEG };

// The result of an upload. Other players see the picture only if it has passed the review.
struct ImageUploadResponse {
  static constexpr const char* XmlName = "GoogleSafeSearchResponse";

  std::string imagePath;
  ImageReviewResult result = ImageReviewResult::None;
  bool isOverLimit = false, isBanned = false, didError = false;
  void Fields(XmlFields& f);
};

// Adds the picture to the form as a file. `name` gets the format's file extension.
void AddImage(WebForm& form, const char* field, const std::string& name, std::string image, EncodedImageFormat format);
