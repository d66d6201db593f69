#pragma once
#include "engine/data/XmlFields.h"

// The steps of the tutorial, as the definitions number and name them, and how far the player is.
namespace FTEProgression {
struct FTEProgressionKey {
  std::int32_t id = 0, index = 0;
  std::string name;  // as the server knows it
  void Fields(XmlFields& f);
};
struct FTEProgressionDef {
  static constexpr const char* XmlName = "fteDefinition";
  std::vector<FTEProgressionKey> mandatoryKeys;  // one after the other, by their index
  std::vector<FTEProgressionKey> optionalKeys;   // each on its own, by their id
  void Fields(XmlFields& f);
};

void Initialize(FTEProgressionDef def);  // one that makes no sense is refused: the earlier one stays

bool GetMandatoryCompleted(int step);
bool GetModularCompleted(int module);
std::string GetNameForMandatoryIndex(int step);
std::string GetNameForModularIndex(int module);
}  // namespace FTEProgression
