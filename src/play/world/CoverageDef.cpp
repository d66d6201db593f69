#include "play/world/CoverageDef.h"

#include <algorithm>

#include "engine/data/Text.h"
#include "engine/data/XmlFields.h"

void CoverageDefConfig::Fields(XmlFields& f) { f.List(nullptr, "coverage", coverageDefs); }

void CoverageDef::Fields(XmlFields& f) {
  const auto readList = [&f](const char* name, std::vector<std::string>& list) {
    f.Attribute(name, [&list](const std::string& text) { list = Split(text, ","); });
  };
  f.Attribute("id", id);
  f.Attribute("url", url);
  f.Attribute("maskUrl", maskUrl);
  f.Attribute("imageWidth", imageWidth);
  f.Attribute("imageHeight", imageHeight);
  f.Element("cameraPos", cameraPos);
  f.Element("teeMarker", teeMarker);
  f.Attribute("enabled", isEnabled);
  readList("tags", tags);
  readList("pinIds", pinIds);
}

void CoverageDef::CameraPos::Fields(XmlFields& f) {
  f.RequiredAttribute("xPos", position.x);
  f.RequiredAttribute("yPos", position.y);
  f.RequiredAttribute("zPos", position.z);
  f.RequiredAttribute("xRot", rotation.x);
  f.RequiredAttribute("yRot", rotation.y);
  f.RequiredAttribute("zRot", rotation.z);
  f.RequiredAttribute("distance", distance);
  f.RequiredAttribute("centerProjX", centerOfProjection.x);
  f.RequiredAttribute("centerProjY", centerOfProjection.y);
  f.Attribute("label", FromName{label});
  std::string anchor;
  f.Attribute("forceMapAnchorXPos", anchor);
  if (anchor.empty()) return;
  Vector2& point = forceMapOverride.emplace(0);
  f.RequiredAttribute("forceMapAnchorXPos", point.x);
  f.RequiredAttribute("forceMapAnchorYPos", point.y);
}

void CoverageDef::TeeMarker::Fields(XmlFields& f) {
  f.Attribute("color", color);
  f.Attribute("leftX", leftX);
  f.Attribute("leftY", leftY);
  f.Attribute("rightX", rightX);
  f.Attribute("rightY", rightY);
  f.Attribute("leftShadow", leftShadow);
  f.Attribute("rightShadow", rightShadow);
}

bool CoverageDef::HasTag(std::string_view tag) const { return std::ranges::find(tags, tag) != tags.end(); }
bool CoverageDef::IsEnabledForPin(std::string_view pinId) const {
  return pinIds.empty() || std::ranges::find(pinIds, pinId) != pinIds.end();
}
