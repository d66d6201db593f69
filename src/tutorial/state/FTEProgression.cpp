#include "tutorial/state/FTEProgression.h"

#include <set>

#include "core/logging/DebugUtils.h"
#include "data/Downloaded.h"
#include "player/PlayerLogic.h"

namespace FTEProgression {
void FTEProgressionKey::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("newIndex", index);
  f.Attribute("name", name);
}
void FTEProgressionDef::Fields(XmlFields& f) {
  f.List("mandatorySteps", "step", mandatoryKeys);
  f.List("modules", "module", optionalKeys);
}

static const FTEProgressionDef& Def() { return Downloaded<FTEProgressionDef>(); }

static const char* FindFault(const FTEProgressionDef& def) {
  std::set<int> indices;
  for (const auto& key : def.mandatoryKeys) indices.insert(key.index);
  if (indices.size() < def.mandatoryKeys.size()) return "Duplicate index in definitions.";
  return indices.empty() || *indices.begin() < 0 || *indices.rbegin() > 63 ? "Index out of range." : nullptr;
}
void Initialize(FTEProgressionDef def) {
  if (const char* fault = FindFault(def)) {
    DebugUtils::LogError(std::string("PlayerProgression - Validation: ") + fault);
  } else {
    Downloaded<FTEProgressionDef>() = std::move(def);
  }
}

template <class Condition>
static const FTEProgressionKey* FirstOf(const std::vector<FTEProgressionKey>& keys, const Condition& condition) {
  const auto found = std::find_if(keys.begin(), keys.end(), condition);
  return found == keys.end() ? nullptr : &*found;
}
bool GetMandatoryCompleted(int step) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return false;
  const auto* current =
      FirstOf(Def().mandatoryKeys, [&](const auto& key) { return key.name == player->fteCurrentStep; });
  return (current ? current->index : -1) >= step;
}
bool GetModularCompleted(int module) {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player && (player->fteModuleProgress >> (module & 31) & 1);
}
std::string GetNameForMandatoryIndex(int step) {
  const auto* key = FirstOf(Def().mandatoryKeys, [&](const auto& one) { return one.index == step; });
  return key ? key->name : "";
}
std::string GetNameForModularIndex(int module) {
  const auto* key = FirstOf(Def().optionalKeys, [&](const auto& one) { return one.id == module; });
  return key ? key->name : "";
}
}  // namespace FTEProgression
