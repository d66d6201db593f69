#pragma once
#include <string>

// What the player shows to others outside the game.
namespace SocialLogic {
// Hands a screenshot in the player's data folder to the share sheet, with a message about the score.
void ShareScreenShot(const std::string& fileName, const std::string& score);
void ShareScreenshotPrompt(const std::string& pathToImage, const std::string& message, const std::string& appStoreURL,
                           const std::string& golferName);
}  // namespace SocialLogic
