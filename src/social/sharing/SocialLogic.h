#pragma once
#include <string>

// What the player shows to others outside the game.
namespace SocialLogic {
// Hands a screenshot in the player's data folder to the share sheet, with a message about the score.
void ShareScreenShot(const std::string& fileName, const std::string& score);
}  // namespace SocialLogic
