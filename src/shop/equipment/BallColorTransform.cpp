/*
 * Reads a ball colour from XML attributes and converts its background colour from hex text.
 */
#include "shop/equipment/BallColorTransform.h"

#include "core/text/Extensions.h"

void BallColorTransform::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("redMultiplier", redMultiplier);
  f.Attribute("greenMultiplier", greenMultiplier);
  f.Attribute("blueMultiplier", blueMultiplier);
  f.Attribute("redOffset", redOffset);
  f.Attribute("greenOffset", greenOffset);
  f.Attribute("blueOffset", blueOffset);
  f.Attribute("bgHex", bgHex);
}
// Uses `bgHex` alone; the multipliers and offsets have no effect on this colour.
Color BallColorTransform::BgColor() const { return HexColorHelper::HexToRGB(bgHex); }
