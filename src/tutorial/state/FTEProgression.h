#pragma once
#include "engine/data/XmlFields.h"

// The steps of the tutorial, as the definitions number and name them, and how far the player is.
namespace FTEProgression {
struct FTEProgressionKey {
  std::int32_t id = 0, index = 0;
  std::string name;  // the server's name for the step or module
  void Fields(XmlFields& f);
};
struct FTEProgressionDef {
  static constexpr const char* XmlName = "fteDefinition";
  std::vector<FTEProgressionKey> mandatoryKeys;  // completed in the order of `index`
  std::vector<FTEProgressionKey> optionalKeys;   // completed in any order, identified by `id`
  void Fields(XmlFields& f);
};

void Initialize(FTEProgressionDef def);  // ignores invalid definitions and keeps the current ones

bool GetMandatoryCompleted(int step);
bool GetModularCompleted(int module);
std::string GetNameForMandatoryIndex(int step);
std::string GetNameForModularIndex(int module);
}  // namespace FTEProgression
