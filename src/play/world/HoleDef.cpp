/*
 * Fills a hole's definition from its XML and answers lookups on it. `HoleDef::Fields` passes
 * nested elements on to the `Fields` of their own types, so the calls nest as the file does. After
 * that the finders search the filled lists by id. A tee is split over two lists: its description
 * is in `holeData.teeDefs`, its place in `renderObjectPositions`. Positions stay in server
 * coordinates as read, and the engine position getters convert them on each call.
 */
#include "play/world/HoleDef.h"

#include "core/util/MathHelper.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/data/XmlFields.h"

void HoleDef::Fields(XmlFields& f) {
  f.Element("holeData", holeData);
  f.List("targets", "target", targets);
  f.Element("physics", physics);
  f.Element("club", club);
  f.Element("suspense", suspense);
  f.Element("appendHoleXml", appendHoleXml);
  f.Element("coverageDefXml", coverageDefXml);
  f.List(nullptr, "layer", layerDefs);
  // Read by hand because two element names feed one list. Soft and hard responses are kept in file
  // order without a mark of their kind, so they share one range of ids; children of other names
  // are skipped.
  if (const XmlFields collision = f.FirstChild("collision")) {
    for (XmlFields response : collision.Children()) {
      if (response.Is("softResponse") || response.Is("hardResponse")) response.Value(collisionResponses.emplace_back());
    }
  }
  f.List("renderObjectPositions", "renderObjectPos", renderObjectPositions);
  f.List(nullptr, "coverage", coverageDefs);
}

void HoleDef::HoleData::Fields(XmlFields& f) {
  f.Attribute("par", par);
  f.Attribute("holeNum", holeNum);
  f.Attribute("handicap", handicap);
  f.Attribute("flagId", flagId);
  f.Element("description", description);
  f.List(nullptr, "tee", teeDefs);
  f.Element("holeInfo", holeInfo);
  f.Element("midline", midline);
  f.Element("sun", sun);
}

void TeeDef::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("name", name);
  f.Attribute("distance", distance);
  f.Attribute("startSurfaceDepth", startSurfaceDepth);
  f.Attribute("surfaceId", surfaceId);
  f.Attribute("coverageId", coverageId);
  f.Attribute("zoomCoverageId", zoomCoverageId);
  f.Attribute("color", color);
  f.Attribute("zoomArcFix", zoomArcFix);
  f.Attribute("avatarScale", avatarScale);
}

void HoleDef::HoleInfo::Fields(XmlFields& f) {
  f.Attribute("assetUrl", assetUrl);
  f.Attribute("holeInfoImageId", holeInfoImageId);
  f.Attribute("holeInfoMapId", holeInfoMapId);
  f.Attribute("holeInfoGreenMapId", holeInfoGreenMapId);
}

void HoleDef::Midline::Fields(XmlFields& f) {
  // The result tells the reader whether the text was valid. `coords` is assigned only after the
  // whole text has been decoded, so invalid text leaves the former points in place.
  f.Attribute("coords", [this](const std::string& text) {
    auto points = DecodeCoords(text);
    if (points) coords = std::move(*points);
    return points.has_value();
  });
}

std::string HoleDef::Midline::EncodeCoords(const std::vector<Vector2>& points) {
  std::string text;
  // The bar goes before each pair but the first, which is known by the text still being empty.
  // Points (1,2) and (3,4) give "1,2" and then "1,2|3,4". No points give an empty text, which
  // `DecodeCoords` turns back into an empty list.
  for (const Vector2& point : points) text += Format(text.empty() ? "{0},{1}" : "|{0},{1}", {point.x, point.y});
  return text;
}

std::optional<std::vector<Vector2>> HoleDef::Midline::DecodeCoords(const std::string& text) {
  std::vector<Vector2> points;
  // An empty list is a valid result and differs from the null returned for invalid text.
  if (text.empty()) return points;  // a hole that is played straight from the tee to the green
  for (const std::string& pair : Split(text, "|")) {
    const auto numbers = Split(pair, ",");
    Vector2& point = points.emplace_back();
    // One bad pair rejects the whole text: "1,2|3" fails because its second pair has one number.
    // The braces here make a null optional, not an empty list.
    if (numbers.size() < 2 || !ReadText(numbers[0], point.x) || !ReadText(numbers[1], point.y)) return {};
  }
  return points;
}

void HoleDef::Target::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("def", def);
  f.Attribute("xPos", position.x);
  f.Attribute("xRot", rotation.x);
  f.Attribute("yPos", position.y);
  f.Attribute("yRot", rotation.y);
  f.Attribute("zPos", position.z);
  f.Attribute("zRot", rotation.z);
}

void HoleDef::PhysicsParameters::Fields(XmlFields& f) {
  f.Attribute("enableFloatingSwing", enableFloatingSwing);
  f.Attribute("enableFloatingPins", enableFloatingPins);
  f.Attribute("enableMultiplePins", enableMultiplePins);
}

void HoleDef::Club::Fields(XmlFields& f) {
  f.Attribute("defaultClubCondition", defaultClubCondition);
  f.Attribute("distanceOffset", distanceOffset);
}

void HoleDef::Sun::Fields(XmlFields& f) { f.Attribute("direction", direction); }
void HoleDef::Suspense::Fields(XmlFields& f) { f.Attribute("distance", distance); }
void HoleDef::FileLink::Fields(XmlFields& f) { f.Attribute("url", url); }

void HoleDef::LayerDef::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("clientUrl", clientUrl);
  f.Attribute("excludeZero", excludeZero);
  f.Attribute("feetPerPixel", feetPerPixel);
  f.Attribute("heightInFeet", heightInFeet);
  f.Attribute("greenXPos", greenXPos);
  f.Attribute("greenYPos", greenYPos);
  f.Attribute("greenWidth", greenWidth);
  f.Attribute("greenHeight", greenHeight);
}

void HoleDef::CollisionResponse::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("audio", audio);
}

void HoleDef::RenderObjectPosition::Fields(XmlFields& f) {
  // The id and all three coordinates are required, since tees and pins are placed by these entries
  // and a coordinate left at 0 would pass for a real place.
  f.RequiredAttribute("posId", id);
  f.RequiredAttribute("xPos", position.x);
  f.RequiredAttribute("yPos", position.y);
  f.RequiredAttribute("zPos", position.z);
}

Vector3 HoleDef::Target::GetEnginePosition() const { return MathHelper::JexToEnginePosition(position); }
Vector3 HoleDef::RenderObjectPosition::EnginePosition() const { return MathHelper::JexToEnginePosition(position); }

const HoleDef::LayerDef* HoleDef::FindLayer(LayerDef::Id id) const { return FindFirst(layerDefs, &LayerDef::id, id); }
const TeeDef* HoleDef::FindTeeDef(std::string_view id) const { return FindFirst(holeData.teeDefs, &TeeDef::id, id); }
const HoleDef::Target* HoleDef::FindTarget(std::string_view id) const { return FindFirst(targets, &Target::id, id); }
const HoleDef::RenderObjectPosition* HoleDef::FindRenderObjectPosition(std::string_view id) const {
  return FindFirst(renderObjectPositions, &RenderObjectPosition::id, id);
}
const HoleDef::CollisionResponse* HoleDef::FindCollisionResponse(std::int32_t id) const {
  return FindFirst(collisionResponses, &CollisionResponse::id, id);
}
// In server coordinates, unlike `GetEnginePosition`. A target at the origin can't be told from a
// missing one here; use `FindTarget` where that matters.
Vector3 HoleDef::FindVelmoraTargetPosition(std::string_view id) const {
  const Target* target = FindTarget(id);
  return target ? target->position : Vector3(0);
}

// For positions the caller can't do without. The reference points into `renderObjectPositions`, so
// it must not be kept across a change of that list.
const HoleDef::RenderObjectPosition& HoleDef::GetRenderObjectPosition(std::string_view id) const {
  const RenderObjectPosition* found = FindRenderObjectPosition(id);
  if (!found) throw std::out_of_range("the hole has no position " + std::string(id));
  return *found;
}

// Joins the tee, the midline's inner points and the pin, dropping heights. A tee at (0,0,5),
// coords "10,20|30,40" and a pin at (50,60,2) give (0,0), (10,20), (30,40), (50,60). With no
// coords the two ends remain, so there are at least two points. Throws if the tee or the pin has
// no position.
std::vector<Vector2> HoleDef::GetMidlinePoints(std::string_view teeId, std::string_view pinId) const {
  std::vector<Vector2> points{Vector2(GetRenderObjectPosition(teeId).position)};
  points.insert(points.end(), holeData.midline.coords.begin(), holeData.midline.coords.end());
  points.emplace_back(GetRenderObjectPosition(pinId).position);
  return points;
}
