#pragma once
#include "engine/data/XmlFields.h"

// Rings on the ground that players aim for: "targets.xml".
struct TargetDef {
  struct Shape {
    std::string id;
    float radius = 0, rotation = 0;  // feet, degrees
    std::int32_t segments = 0;
    void Fields(XmlFields& f);
  };

  std::string id;
  std::vector<Shape> shapes;
  void Fields(XmlFields& f);
};

struct TargetDefConfig {
  static constexpr const char* XmlName = "targetConfig";

  std::vector<TargetDef> targetDefs;
  void Fields(XmlFields& f);
  static TargetDefConfig& Instance();
};
