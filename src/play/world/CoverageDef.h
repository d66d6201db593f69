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
    std::optional<Vector2> forceMapOverride;  // where the small map shows it, when not where it stands
    void Fields(XmlFields& f);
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
  std::vector<std::string> tags, pinIds;  // no pins: meant for all of them
  void Fields(XmlFields& f);

  bool HasTag(std::string_view tag) const;
  bool IsAerial() const { return HasTag("aerial"); }
  bool IsEnabledForPin(std::string_view pinId) const;
};

// The views of a hole in a file of their own, in place of those in the hole's file.
struct CoverageDefConfig {
  std::vector<CoverageDef> coverageDefs;
  void Fields(XmlFields& f);
};
