/*
 * Maps the XML of a hole's sounds and minimap to the structs. Reading starts at the outer Fields,
 * which hands each child element to the Fields of its struct, down to the single sound or map
 * asset. The quoted names belong to the file format: members can be renamed freely, but a changed
 * string no longer matches the files.
 */
#include "data/CoverageIncludeDef.h"

#include "engine/data/FindFirst.h"
#include "engine/data/XmlFields.h"

void CoverageIncludeDef::Fields(XmlFields& f) {
  f.Element("ambientSounds", sounds);
  f.Element("map", miniMap);
}
void CoverageIncludeDef::AmbientSounds::Fields(XmlFields& f) {
  // This list element differs only by its capital A from the ambientSounds element around it.
  f.List("AmbientSounds", "AmbientSound", ambients);
  f.Element("ambientBackgroundSound", background);
}
void CoverageIncludeDef::AmbientSound::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("assetId", assetId);
  f.Attribute("surfaceId", surfaceId);
  f.Attribute("minDistance", minDistance);
  f.Attribute("maxDistance", maxDistance);
}
void CoverageIncludeDef::AmbientBackgroundSound::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("assetId", assetId);
}
void CoverageIncludeDef::MiniMap::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("mapLeftXPos", mapLeftXPos);
  f.Attribute("mapRightXPos", mapRightXPos);
  f.Attribute("url", url);
  // Passes null where AmbientSounds passes the name of a list element.
  f.List(nullptr, "mapAsset", mapAsset);
}
void CoverageIncludeDef::MiniMapAsset::Fields(XmlFields& f) {
  f.Attribute("feetPerPixel", feetPerPixel);
  f.Attribute("id", id);
  f.Attribute("linkage", linkage);
  f.Attribute("mapRot", mapRot);
  f.Attribute("objXPos", objXPos);
  f.Attribute("objYPos", objYPos);
  f.Attribute("offsetX", offsetX);
  f.Attribute("offsetY", offsetY);
  f.Attribute("objRot", objRot);
  f.Attribute("tabletFeetPerPixel", tabletFeetPerPixel);
  f.Attribute("tabletPosX", tabletPosX);
  f.Attribute("tabletPosXLeft", tabletPosXLeft);
  f.Attribute("tabletPosY", tabletPosY);
  f.Attribute("pivotX", pivotX);
  f.Attribute("pivotY", pivotY);
}

// The result points into mapAsset, so it must not be kept beyond this minimap or a change to the
// list.
const CoverageIncludeDef::MiniMapAsset* CoverageIncludeDef::MiniMap::GetMiniMapAsset(std::string_view assetId) const {
  return FindFirst(mapAsset, &MiniMapAsset::id, assetId);
}
