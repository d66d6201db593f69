/*
 * Reads the colour entries of a theme from XML and turns them into a map from key to colour.
 */
#include "events/shootouts/theme/ShootoutTheme.h"

void ShootoutTheme::Fields(XmlFields& f) { f.List("dynamicColors", "DynamicColor", dynamicColors); }
void ShootoutTheme::DynamicColor::Fields(XmlFields& f) {
  f.Attribute("key", key);
  f.Attribute("r", r);
  f.Attribute("g", g);
  f.Attribute("b", b);
  f.Attribute("a", a);
}

ShootoutTheme::Colors ShootoutTheme::ProcessColors() const {
  Colors colors;
  for (const DynamicColor& color : dynamicColors) {
    // If a key occurs twice, the first entry counts, because emplace doesn't replace an existing
    // one.
    colors.emplace(color.key, Color::FromBytes(color.r, color.g, color.b, color.a));
  }
  return colors;
}
