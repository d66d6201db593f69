#include "core/settings/PlayerPrefsKey.h"

namespace PlayerPrefsKey {
std::string GetCoinRoomEndGamePromptHidden(const std::string& room) {
  return "coinRoomEndGamePrompt." + room + ".hidden";
}
std::string GetCoinRoomEndGamePromptViews(const std::string& room) {
  return "coinRoomEndGamePrompt." + room + ".views";
}
std::string GetAdViewLimitDataViews(const std::string& placement) { return "adViewLimitData." + placement + ".views"; }
std::string GetAdViewLimitDataSkips(const std::string& placement) { return "adViewLimitData." + placement + ".skips"; }
}  // namespace PlayerPrefsKey
