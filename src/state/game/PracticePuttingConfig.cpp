#include "state/game/PracticePuttingConfig.h"

#include "data/Downloaded.h"
#include "engine/data/FindFirst.h"

PracticePuttingConfig& PracticePuttingConfig::Instance() { return Downloaded<PracticePuttingConfig>(); }

void PracticePuttingConfig::Fields(XmlFields& f) { f.List(nullptr, "green", greens); }
void PracticeGreen::Fields(XmlFields& f) {
  f.Attribute("name", name);
  f.Attribute("courseCode", courseCode);
  f.Attribute("holeNumber", holeNumber);
  f.Attribute("requiredLevel", requiredLevel);
  f.Attribute("coverageId", coverageId);
  f.Attribute("gameSetupImageUrl", gameSetupImageUrl);
}
const PracticeGreen* PracticePuttingConfig::FindGreen(std::string_view name) const {
  return FindFirst(greens, &PracticeGreen::name, name);
}
