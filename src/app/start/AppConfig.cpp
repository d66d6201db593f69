/*
 * Ties the XML names of four lists and one single element to the members that hold them.
 */
#include "app/start/AppConfig.h"

void AppConfig::Fields(XmlFields& f) {
  f.List("ballColors", "ballColorTransform", ballColorTransforms);
  f.List("surfaceTypes", "surfaceDef", surfaceDefs);
  f.List("swingTypes", "swingType", swingTypeDefs);
  f.List("defaultClubConditionSets", "defaultClubConditionSet", clubConditionDefs);
  f.Element("gameplayVars", gamePlayVars);
}
