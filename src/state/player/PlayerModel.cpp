/*
 * Binds the five look codes to the attribute names that they have in XML.
 */
#include "state/player/PlayerModel.h"

void PlayerModel::Fields(XmlFields& f) {
  f.Attribute("FaceCode", faceCode);
  f.Attribute("SkinToneCode", skinToneCode);
  f.Attribute("HairStyleCode", hairStyleCode);
  f.Attribute("HairColorCode", hairColorCode);
  f.Attribute("HeadCode", headCode);
}
