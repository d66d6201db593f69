/*
 * Maps the verdict on an uploaded picture, and attaches a picture to a web form.
 */
#include "net/records/ImageUpload.h"

void ImageUploadResponse::Fields(XmlFields& f) {
  f.Element("ImagePath", imagePath);
  f.Element("Result", result);
  f.Element("IsOverLimit", isOverLimit);
  f.Element("IsBanned", isBanned);
  f.Element("DidError", didError);
}

void AddImage(WebForm& form, const char* field, const std::string& name, std::string image, EncodedImageFormat format) {
  // One test decides both the extension and the content type, so they agree. With PNG, "swing"
  // becomes "swing.png" and image/png; otherwise it becomes "swing.jpg" and image/jpeg.
  const bool isPng = format == EncodedImageFormat::PNG;
  form.AddFile(field, std::move(image), name + (isPng ? ".png" : ".jpg"), isPng ? "image/png" : "image/jpeg");
}
