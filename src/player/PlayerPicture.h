#pragma once
#include <string>

struct ImageUploadResponse;

// Pictures of their own that players upload. Others see them once they have passed the server's review.
namespace PlayerLogic {
bool CanUploadCustomPhoto();
// Notes the verdict on an uploaded picture, or that there was none. Answers what the player is told; nothing when the
// picture was taken.
std::string UpdatePlayerFlagsAfterUpload(const ImageUploadResponse* verdict);
}  // namespace PlayerLogic
