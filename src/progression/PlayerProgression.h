#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

class XmlFields;

// One-time facts about a player, such as a screen that was seen. Each has a name here and a bit at the server; which is
// which comes with the definitions.
namespace PlayerProgression {
struct PlayerProgressionKey {
  std::string name;
  std::int32_t index = 0;            // of its bit
  bool clientLogicReversed = false;  // the device's setting of the name is 0 once it is done
  void Fields(XmlFields& f);
};
struct PlayerProgressionDef {
  static constexpr const char* XmlName = "playerMobileProgressionDef";
  std::vector<PlayerProgressionKey> keys;
  void Fields(XmlFields& f);
};

void Initialize(PlayerProgressionDef def);  // one that makes no sense is refused: the earlier one stays

// Players whose facts the server doesn't hold yet have them in the device's settings.
bool GetCompleted(std::string_view name);
void SetCompleted(std::string_view name);  // the server has to be told later

std::vector<std::string> GetProgressionKeys(std::int64_t bits);  // the names of those that are set

// What the server has yet to hear of; `SetPlayerMobileProgressionCommand` tells it.
std::optional<std::int64_t> TryGetLocal();
// It has answered with all that it knows now. What came true while the request was under way still has to be sent.
void ClearLocalPlayerProgression(std::int64_t remoteBits, const std::vector<std::string>& sentNames);
// The marker of a migration, then those of the names that the device's settings know as done.
std::vector<std::string> MigrateProgressionKeys(const std::string& marker, const std::vector<std::string>& names);
}  // namespace PlayerProgression
