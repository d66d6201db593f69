#pragma once
#include "engine/data/XmlFields.h"

// A green for practising putts.
struct PracticeGreen {
  std::string name, courseCode;  // the name is its difficulty
  std::int32_t holeNumber = 0;
  std::int32_t requiredLevel = 0;  // of the player
  std::string coverageId, gameSetupImageUrl;
  void Fields(XmlFields& f);
};

// The practice greens in "practiceputtinggreen.xml".
struct PracticePuttingConfig {
  static constexpr const char* XmlName = "greens";

  std::vector<PracticeGreen> greens;
  void Fields(XmlFields& f);
  static PracticePuttingConfig& Instance();

  const PracticeGreen* FindGreen(std::string_view name) const;
};
