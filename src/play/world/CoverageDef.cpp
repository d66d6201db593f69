/*
 * Reads the descriptions of course pictures and their cameras from XML, and computes where a point
 * of the world appears in such a picture. A point goes through WorldToLocalMatrix() into camera
 * space, is projected to pixels, then scaled to the picture's size and tested against its edges.
 * The matrix is rebuilt from cameraPos on each call, so changes to the camera need no update.
 */
#include "play/world/CoverageDef.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "core/util/MathHelper.h"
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
  // Read as text first, only to learn whether the attribute exists. Without it forceMapOverride is
  // left alone; with it both coordinates become required.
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
// An empty list means that there is no restriction, so the picture serves all pins.
bool CoverageDef::IsEnabledForPin(std::string_view pinId) const {
  return pinIds.empty() || std::ranges::find(pinIds, pinId) != pinIds.end();
}

static float WrappedAngle(float degrees) { return MathHelper::AddAngles(degrees, 0); }

Vector3 CoverageDef::CameraPos::EnginePosition() const { return MathHelper::JexToEnginePosition(position); }

// The stored angles are in radians and in another axis order: y, z and x become x, y and z, with z
// turned by 90 degrees. A rotation of zero therefore gives a yaw of 90.
Vector3 CoverageDef::CameraPos::EulerAngles() const {
  const Vector3 degrees = glm::degrees(rotation);
  return {WrappedAngle(degrees.y), WrappedAngle(degrees.z + 90), WrappedAngle(degrees.x)};
}

Quaternion CoverageDef::CameraPos::EngineRotation() const { return Transform::FromEulerAngles(EulerAngles()); }

// The map's rotation counts only with an override: a yaw of 90 and a map rotation of 30 give 270 -
// 120 = 150. Without one, a yaw of 90 gives |90 + 90 - 360| = 180.
Quaternion CoverageDef::CameraPos::SpriteRotation(float mapRotation) const {
  const float yaw = glm::degrees(rotation.z);
  const float angle = forceMapOverride ? WrappedAngle(270 - (yaw + mapRotation)) : std::abs(yaw + 90 - 360);
  return Transform::FromEulerAngles({0, 0, angle});
}

// Inverts the camera's placement: the conjugate of a unit quaternion is its inverse.
// glm::translate() multiplies on the right, so a point is first moved by the negative position and
// then rotated; the reverse order would turn it around the world's origin.
Matrix4 CoverageDef::WorldToLocalMatrix() const {
  return glm::translate(glm::mat4_cast(glm::conjugate(cameraPos.EngineRotation())), -cameraPos.EnginePosition());
}

// A perspective projection: with distance 1000, a point seen at (10, 5, 200) is scaled by 5 and
// lands 50 pixels right of the centre and 25 above it. The sign of y flips because image rows
// count downwards. The depth is returned too, as x and y mean nothing for a point behind the
// camera.
Vector3 CoverageDef::GetImagePosition(const Vector3& point) const {
  const Vector3 seen = WorldToLocalMatrix() * Vector4(point, 1);
  const float pixelsPerFoot = cameraPos.distance / seen.z;
  return {cameraPos.centerOfProjection + Vector2(seen.x, -seen.y) * pixelsPerFoot, seen.z};
}

Vector3 CoverageDef::GetNormalizedImagePosition(const Vector3& point) const {
  return GetImagePosition(point) / Vector3(ImageSize(), 1);
}

// The depth test is needed because a point behind the camera is projected with both signs flipped
// and could still fall inside the picture. The upper edges are excluded, since 1 is just past the
// last pixel.
bool CoverageDef::IsWorldPositionInImage(const Vector3& point) const {
  const Vector3 at = GetNormalizedImagePosition(point);
  return at.z > 0 && at.x >= 0 && at.x < 1 && at.y >= 0 && at.y < 1;
}
