#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/data/Enumeration.h"
#include "play/world/CoverageDef.h"

struct TeeDef {
  std::string id, name, color, surfaceId;  // its position is in `renderObjectPositions`, under the same id
  std::int32_t distance = 0;               // yards to the green
  float startSurfaceDepth = 0;
  std::string coverageId, zoomCoverageId;  // the view of the tee shot, and that of where it lands
  float zoomArcFix = 0;                    // 0 to 1: corrects the start of the aim arc in the zoom view
  float avatarScale = 1;                   // in the view of the tee shot
  void Fields(XmlFields& f);
};

// The definition of a hole, read from its file. Positions are in server coordinates: feet, z up.
struct HoleDef {
  static constexpr const char* XmlName = "hole";

  struct HoleInfo {
    std::string assetUrl, holeInfoImageId, holeInfoMapId, holeInfoGreenMapId;
    void Fields(XmlFields& f);
  };
  struct Midline {
    std::vector<Vector2> coords;  // between tee and green, without the two
    void Fields(XmlFields& f);
    static std::string EncodeCoords(const std::vector<Vector2>& points);               // "10.5,20|30,40.25"
    static std::optional<std::vector<Vector2>> DecodeCoords(const std::string& text);  // null if the text is invalid
  };
  struct Sun {
    std::int32_t direction = 0;  // the heading of its light, in degrees
    void Fields(XmlFields& f);
  };
  struct HoleData {
    std::int32_t par = 0, holeNum = 0, handicap = 0;
    std::string flagId, description;
    std::vector<TeeDef> teeDefs;
    std::optional<HoleInfo> holeInfo;
    Midline midline;
    Sun sun;
    void Fields(XmlFields& f);
  };
  struct Target {
    std::string id, def;  // `def` names a TargetDef
    Vector3 position{0}, rotation{0};
    void Fields(XmlFields& f);
    Vector3 GetEnginePosition() const;
    Vector3 GetEngineRotation() const { return rotation; }  // degrees
  };
  struct PhysicsParameters {
    bool enableFloatingSwing = false;  // the tee keeps its own height, above the ground
    bool enableFloatingPins = false, enableMultiplePins = false;
    void Fields(XmlFields& f);
  };
  struct Club {
    std::string defaultClubCondition;  // replaces the surface's condition
    std::int32_t distanceOffset = 0;   // yards added when a challenge chooses the club
    void Fields(XmlFields& f);
  };
  struct Suspense {
    std::int32_t distance = 0;  // feet from the pin
    void Fields(XmlFields& f);
  };
  struct FileLink {
    std::string url;
    void Fields(XmlFields& f);
  };
  struct LayerDef {
    NESTED_ENUM(Id, Terrain, GreenTerrain, Surface, Satellite, Collision)
    NESTED_ENUM_TEXTS(Id, {Id::Terrain, "terrain"}, {Id::GreenTerrain, "greenTerrain"}, {Id::Surface, "surface"},
                      {Id::Satellite, "satellite"}, {Id::Collision, "collision"})

    Id id = Id::Terrain;
    std::string clientUrl;
    bool excludeZero = false;  // code 1, not 0, stands for the height 0
    float feetPerPixel = 0, heightInFeet = 0;
    std::int32_t greenXPos = 0, greenYPos = 0, greenWidth = 0, greenHeight = 0;  // pixels of the terrain
    void Fields(XmlFields& f);
  };
  struct CollisionResponse {
    std::int32_t id = 0;  // as used in the events of a trajectory
    std::string audio;    // empty: silent
    void Fields(XmlFields& f);
  };
  struct RenderObjectPosition {
    std::string id;  // of a tee, a pin or another thing
    Vector3 position{0};
    void Fields(XmlFields& f);
    Vector3 EnginePosition() const;
  };

  HoleData holeData;
  std::vector<Target> targets;
  PhysicsParameters physics;
  std::optional<Club> club;
  std::optional<Suspense> suspense;
  FileLink appendHoleXml;                  // its sounds and maps
  std::optional<FileLink> coverageDefXml;  // if set, replaces `coverageDefs`
  std::vector<LayerDef> layerDefs;
  std::vector<CollisionResponse> collisionResponses;
  std::vector<RenderObjectPosition> renderObjectPositions;
  std::vector<CoverageDef> coverageDefs;
  void Fields(XmlFields& f);

  // Each returns the first match in the file, or null.
  const LayerDef* FindLayer(LayerDef::Id id) const;
  const TeeDef* FindTeeDef(std::string_view id) const;
  const Target* FindTarget(std::string_view id) const;
  const RenderObjectPosition* FindRenderObjectPosition(std::string_view id) const;
  const CollisionResponse* FindCollisionResponse(std::int32_t id) const;
  Vector3 FindVelmoraTargetPosition(std::string_view id) const;  // zero when there is none

  const RenderObjectPosition& GetRenderObjectPosition(std::string_view id) const;  // throws when there is none
  std::vector<Vector2> GetMidlinePoints(std::string_view teeId, std::string_view pinId) const;  // from tee to pin
};
