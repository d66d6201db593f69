#pragma once
#include "data/Downloaded.h"
#include "engine/data/XmlFields.h"

// The greens for practising putts: "practiceputtinggreen.xml".
struct PracticePuttingConfig {
  static constexpr const char* XmlName = "greens";

  struct Green {
    std::string name, courseCode;  // the name is its difficulty
    std::int32_t holeNumber = 0;
    std::int32_t requiredLevel = 0;  // of the player
    std::string coverageId, gameSetupImageUrl;
    void Fields(XmlFields& f);
  };
  std::vector<Green> greens;
  void Fields(XmlFields& f);
  static PracticePuttingConfig& Instance() { return Downloaded<PracticePuttingConfig>(); }

  const Green* FindGreen(std::string_view name) const;
};
