#include "tutorial/state/FTEProgression.h"

#include <set>

#include "core/logging/DebugUtils.h"
#include "data/Downloaded.h"
#include "engine/data/FindFirst.h"
#include "state/player/PlayerLogic.h"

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

template <class T>
static std::set<T> Different(const std::vector<FTEProgressionKey>& keys, T FTEProgressionKey::* member) {
  std::set<T> values;
  for (const auto& key : keys) values.insert(key.*member);
  return values;
}
static const char* FindFault(const FTEProgressionDef& def) {
  using Key = FTEProgressionKey;
  const auto& [steps, modules] = def;
  const std::set<int> indices = Different(steps, &Key::index);
  if (indices.size() < steps.size()) return "Duplicate index in definitions.";
  if (indices.empty() || *indices.begin() < 0 || *indices.rbegin() > 63) return "Index out of range.";
  const bool hasTwins = Different(steps, &Key::name).size() < steps.size() ||
                        Different(modules, &Key::name).size() < modules.size() ||
                        Different(modules, &Key::id).size() < modules.size();
  return hasTwins ? "Duplicate name or module in definitions." : nullptr;
}
void Initialize(FTEProgressionDef def) {
  if (const char* fault = FindFault(def)) {
    DebugUtils::LogError(std::string("PlayerProgression - Validation: ") + fault);
  } else {
    Downloaded<FTEProgressionDef>() = std::move(def);
  }
}

bool GetMandatoryCompleted(int step) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player) return false;
  const auto* current =
      FindFirst(Def().mandatoryKeys, [&](const auto& key) { return key.name == player->fteCurrentStep; });
  return (current ? current->index : -1) >= step;
}
bool GetModularCompleted(int module) {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player && (player->fteModuleProgress >> (module & 31) & 1);
}
std::string GetNameForMandatoryIndex(int step) {
  const auto* key = FindFirst(Def().mandatoryKeys, [&](const auto& one) { return one.index == step; });
  return key ? key->name : "";
}
std::string GetNameForModularIndex(int module) {
  const auto* key = FindFirst(Def().optionalKeys, [&](const auto& one) { return one.id == module; });
  return key ? key->name : "";
}
}  // namespace FTEProgression
