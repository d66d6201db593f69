#pragma once
#include <string>

// Sharing outside the game.
namespace SocialLogic {
// Shares through another app, or copies to the clipboard if there is none.
void Share(const std::string& text, const std::string& subject = {}, const std::string& picture = {},
           const std::string& targetApp = {});
// Hands a screenshot in the player's data folder to the share sheet, with a message about the score.
void ShareScreenShot(const std::string& fileName, const std::string& score);
void ShareScreenshotPrompt(const std::string& pathToImage, const std::string& message, const std::string& appStoreURL,
                           const std::string& golferName);
}  // namespace SocialLogic

// Hand an invitation to another app.
namespace FriendsLogic {
void ShareWithFriends();
void ShareWithFriendsCountryClub();
}  // namespace FriendsLogic
