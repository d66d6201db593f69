/*
 * Remembers which one-time facts about a player are done, each as a named key with a bit index.
 * Initialize checks and stores the definitions, which all other functions look up by name. Until
 * the player's facts are migrated, they live in the local settings; afterwards they are bits on
 * the Player. The migration marker is itself such a bit, and FindMigrated uses it to choose
 * between the two stores.
 */
#include "progression/PlayerProgression.h"

#include <set>

#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsKey.h"
#include "data/Downloaded.h"
#include "engine/data/FindFirst.h"
#include "engine/data/XmlFields.h"
#include "engine/files/Settings.h"
#include "state/player/PlayerLogic.h"

namespace PlayerProgression {
void PlayerProgressionKey::Fields(XmlFields& f) {
  f.Attribute("name", name);
  f.Attribute("index", index);
  f.Attribute("clientLogicReversed", clientLogicReversed);
}
void PlayerProgressionDef::Fields(XmlFields& f) { f.List("keys", "key", keys); }

static const char* FindFault(const PlayerProgressionDef& def) {
  std::set<int> indices;
  std::set<std::string> names;
  for (const auto& key : def.keys) {
    indices.insert(key.index);
    names.insert(key.name);
  }
  const auto isDefined = [&](const std::string& name) { return names.contains(name); };
  // The code asks for these keys by name, and an undefined one would always read as not completed.
  if (!std::ranges::all_of(PlayerPrefsKey::PlayerProgressionMigrate_V1, isDefined)) {
    return "Missing one or many definition for runtime keys.";
  }
  // A set drops duplicates, so indices 0, 1, 1 leave two entries for three keys. Two facts on one
  // bit would complete each other.
  if (indices.size() < def.keys.size()) return "Duplicate index in definitions.";
  // An index is a bit position in a 64-bit number. The set is sorted, so its first and last
  // elements are the lowest and highest index.
  if (indices.empty() || *indices.begin() < 0 || *indices.rbegin() > 63) return "Index out of range.";
  return names.size() < def.keys.size() ? "Duplicate name in definitions." : nullptr;
}
void Initialize(PlayerProgressionDef def) {
  if (const char* fault = FindFault(def)) {
    // Faulty definitions are dropped as a whole, and those stored before stay in use.
    DebugUtils::LogError(std::string("PlayerProgression - Validation: ") + fault);
  } else {
    Downloaded<PlayerProgressionDef>() = std::move(def);
  }
}

static const PlayerProgressionKey* Find(std::string_view name) {
  return FindFirst(Downloaded<PlayerProgressionDef>().keys, &PlayerProgressionKey::name, name);
}
// Returns the player if their facts have been migrated to the server, or else null.
static Player* FindMigrated() {
  Player* player = PlayerLogic::CurrentPlayer().get();
  // Needs a player, a definition of the marker and the marker's bit; if one is lacking, the
  // settings count.
  const auto* migration = Find(PlayerPrefsKey::MigratedPlayerProgression_V1);
  return player && migration && player->GetPlayerProgressionCompleted(migration->index) ? player : nullptr;
}

static bool IsDoneInSettings(const PlayerProgressionKey& key) {
  // A reversed key is done at 0, an ordinary one above 0. The defaults differ so that a setting
  // never written reads as not done in both cases.
  return key.clientLogicReversed ? Settings::Int(key.name, 1) == 0 : Settings::Int(key.name, 0) > 0;
}
bool GetCompleted(std::string_view name) {
  const auto* key = Find(name);
  if (!key) return false;
  if (const Player* player = FindMigrated()) return player->GetPlayerProgressionCompleted(key->index);
  return IsDoneInSettings(*key);
}
void SetCompleted(std::string_view name) {
  const auto* key = Find(name);
  if (!key) return;
  if (Player* player = FindMigrated()) {
    player->SetPlayerProgressionCompleted(key->index);
  } else {
    Settings::SetInt(key->name, key->clientLogicReversed ? 0 : 1);
  }
}

std::vector<std::string> GetProgressionKeys(std::int64_t bits) {
  std::map<int, std::string> set;  // ordered by bit
  for (const auto& key : Downloaded<PlayerProgressionDef>().keys) {
    // Shifts as unsigned so that bit 63 isn't treated as a sign. Bits of 5 give the keys with
    // index 0 and 2.
    if (std::uint64_t(bits) >> key.index & 1) set[key.index] = key.name;
  }
  std::vector<std::string> names;
  for (auto& [index, name] : set) names.push_back(std::move(name));
  return names;
}

std::optional<std::int64_t> TryGetLocal() {
  const auto& player = PlayerLogic::CurrentPlayer();
  // No local bits set counts as nothing to send, the same as no player.
  return player && player->localPlayerProgression ? std::optional(player->localPlayerProgression) : std::nullopt;
}
void ClearLocalPlayerProgression(std::int64_t remoteBits, const std::vector<std::string>& sentNames) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return;
  player->SetRemotePlayerProgression(remoteBits);
  for (const std::string& name : sentNames) {
    // Clears just the facts that were sent, so any completed in the meantime stay for the next
    // time. Local bits 111 with indices 0 and 2 sent become 010.
    if (const auto* key = Find(name)) player->localPlayerProgression &= ~std::int64_t(std::uint64_t(1) << key->index);
  }
}
std::vector<std::string> MigrateProgressionKeys(const std::string& marker, const std::vector<std::string>& names) {
  // The marker goes in even if no fact is done, so that the migration itself is recorded.
  std::vector<std::string> done{marker};
  for (const std::string& name : names) {
    // Reads the settings directly, since they hold the facts before the migration. Names without a
    // definition are skipped.
    if (const auto* key = Find(name); key && IsDoneInSettings(*key)) done.push_back(name);
  }
  return done;
}
}  // namespace PlayerProgression
