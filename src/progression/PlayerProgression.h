#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

class XmlFields;

// One-time facts about a player, such as a screen that was seen. The client names them, and the server stores a bit for
// each; the downloaded definitions map names to bits.
namespace PlayerProgression {
struct PlayerProgressionKey {
  std::string name;
  std::int32_t index = 0;            // bit number
  bool clientLogicReversed = false;  // the device's setting is 0, not 1, once completed
  void Fields(XmlFields& f);
};
struct PlayerProgressionDef {
  static constexpr const char* XmlName = "playerMobileProgressionDef";
  std::vector<PlayerProgressionKey> keys;
  void Fields(XmlFields& f);
};

void Initialize(PlayerProgressionDef def);  // ignores invalid definitions

// Until a player's facts have been migrated to the server, these functions use the device's settings.
bool GetCompleted(std::string_view name);
void SetCompleted(std::string_view name);  // stored locally until it is sent to the server

std::vector<std::string> GetProgressionKeys(std::int64_t bits);  // names of the set bits

// The bits that `SetPlayerMobileProgressionCommand` still has to send; empty if there are none.
std::optional<std::int64_t> TryGetLocal();
// Called with the server's reply. Facts that were completed since the request still have to be sent.
void ClearLocalPlayerProgression(std::int64_t remoteBits, const std::vector<std::string>& sentNames);
// Returns `marker`, and those of `names` that are completed in the device's settings.
std::vector<std::string> MigrateProgressionKeys(const std::string& marker, const std::vector<std::string>& names);
}  // namespace PlayerProgression
