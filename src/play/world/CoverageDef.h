#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/object/Transform.h"

class XmlFields;

// A view of a hole: its picture, and the camera that took it.
struct CoverageDef {
  // Positions in feet with z up, angles in radians, all else in pixels of the picture.
  struct CameraPos {
    Vector3 position{0}, rotation{0};
    float distance = 0;             // to the plane of the picture
    Vector2 centerOfProjection{0};  // from the top left corner, y down
    std::string label;
    std::optional<Vector2> forceMapOverride;  // replaces the camera's position on the minimap
    void Fields(XmlFields& f);

    Vector3 EnginePosition() const;
    Vector3 EulerAngles() const;  // degrees, 0 to 360
    Quaternion EngineRotation() const;
    Quaternion SpriteRotation(float mapRotation) const;  // of the camera's icon on the minimap
  };
  // Where the two markers of a tee stand, in a picture scaled to a width of 1012.
  struct TeeMarker {
    std::string color;
    float leftX = 0, leftY = 0, rightX = 0, rightY = 0;
    bool leftShadow = false, rightShadow = false;
    void Fields(XmlFields& f);
  };

  std::string id, url, maskUrl;  // the mask holds how far away each pixel is
  std::int32_t imageWidth = 0, imageHeight = 0;
  CameraPos cameraPos;
  std::optional<TeeMarker> teeMarker;
  bool isEnabled = true;
  std::vector<std::string> tags, pinIds;  // `pinIds`: empty for all pins
  void Fields(XmlFields& f);

  bool HasTag(std::string_view tag) const;
  bool IsAerial() const { return HasTag("aerial"); }
  bool IsEnabledForPin(std::string_view pinId) const;
  bool operator==(const CoverageDef& other) const { return id == other.id; }

  // From scene coordinates to the picture: x from the left, y from the top, z in feet in front of the camera.
  Matrix4 WorldToLocalMatrix() const;
  Vector3 GetImagePosition(const Vector3& point) const;            // in pixels
  Vector3 GetNormalizedImagePosition(const Vector3& point) const;  // 0 to 1 inside the picture
  bool IsWorldPositionInImage(const Vector3& point) const;

  Vector2 ImageSize() const { return {imageWidth, imageHeight}; }
  // Factors for sizes that are tuned for a picture of 1012 x 678 pixels.
  float ImageWidthScaleFactor() const { return float(imageWidth) / 1012; }
  float ImageHeightScaleFactor() const { return float(imageHeight) / 678; }
};

// A separate file with the views of a hole, which replace those in the hole's file.
struct CoverageDefConfig {
  static constexpr const char* XmlName = "CoverageDefConfig|coverageDefs";

  std::vector<CoverageDef> coverageDefs;
  void Fields(XmlFields& f);
};
