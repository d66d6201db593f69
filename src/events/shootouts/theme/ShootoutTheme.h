#pragma once
#include <map>

#include "engine/data/XmlFields.h"
#include "engine/draw/Color.h"

// The colours of a shootout's screens, by their use.
struct ShootoutTheme {
  static constexpr const char* XmlName = "ShootoutTheme";
  using Colors = std::map<std::string, Color, std::less<>>;

  struct DynamicColor {
    std::string key;
    std::int32_t r = 0, g = 0, b = 0, a = 0;  // 0 to 255
    void Fields(XmlFields& f);
  };
  std::vector<DynamicColor> dynamicColors;

  Colors ProcessColors() const;
  void Fields(XmlFields& f);
};
