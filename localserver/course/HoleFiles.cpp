/*
 * Writes the XML documents from which the client builds a hole: its definition, the full list of
 * its views and the placement of its small maps. Each public function starts a document, has the
 * helpers append elements to it and returns it as text. The documents refer to each other and to
 * pictures by addresses built from the same HoleFolder, and by ids that have to match between
 * them. Object heights come straight from the land, so placing tees, pins and targets doesn't lay
 * the ground's grids.
 */
#include "course/HoleFiles.h"

#include <charconv>

#include "common/Xml.h"
#include "course/GroundFiles.h"
#include "course/SmallMap.h"

namespace localserver {

namespace {

// Writes as few digits as possible, since a hole with a thousand cameras makes a long file.
void SetFigure(pugi::xml_node node, const char* name, double figure, int decimals = 3) {
  // to_chars writes no terminator. The array starts out zeroed and its last byte is withheld, so
  // the text ends properly as long as the figure fits into 31 characters.
  char text[32] = {};
  std::to_chars(text, text + sizeof text - 1, figure, std::chars_format::fixed, decimals);
  node.append_attribute(name) = text;
}

void SetPlace(pugi::xml_node node, Vec3 position) {
  SetFigure(node, "xPos", position.x);
  SetFigure(node, "yPos", position.y);
  SetFigure(node, "zPos", position.z);
}

// The definition and the include file must name the same asset file, so both take its address from
// here.
std::string MapAssets(const HoleFolder& folder) { return folder.path + "map.swf"; }

void AddTeeDefs(pugi::xml_node data, const Hole& hole, const std::vector<View>& views) {
  for (const Tee& tee : hole.tees) {
    auto node = data.append_child("tee");
    Set(node, "id", tee.id);
    Set(node, "name", tee.name);
    Set(node, "color", TeeColorCode(tee.color));
    // The rest of the way along the line, in whole yards. On a line of 1200 feet, a tee that is 60
    // feet along it gets 1140 / 3 = 380.
    Set(node, "distance", static_cast<int>((hole.length - Project(hole.line, tee.position).along) / 3));
    Set(node, "surfaceId", SurfaceId(tee.isOnGreen ? Surface::Green : Surface::Tee));
    if (tee.isOnGreen) continue;  // a putt's view depends on where the pin is
    Set(node, "coverageId", "tee-" + tee.id);
    // Without a suitable view the pointer is null, and the tee simply has no zoom attributes.
    if (const View* zoom = FindTeeZoom(hole, views, tee)) {
      Set(node, "zoomCoverageId", zoom->id);
      Set(node, "zoomArcFix", 0.5);
    }
  }
}

void AddHoleData(pugi::xml_node root, const Hole& hole, const std::vector<View>& views, const HoleFolder& folder) {
  auto data = root.append_child("holeData");
  Set(data, "par", hole.par);
  Set(data, "holeNum", hole.number);
  Set(data, "handicap", hole.handicap);
  AddTeeDefs(data, hole, views);
  auto info = data.append_child("holeInfo");
  Set(info, "assetUrl", MapAssets(folder));
  Set(info, "holeInfoImageId", "Portrait");
  // These two ids must equal those that HoleInclude gives its map assets.
  Set(info, "holeInfoMapId", "Fairway");
  Set(info, "holeInfoGreenMapId", "Green");
  std::string points;
  // Only the bends are listed, without the first and last point. A line of four points gives
  // "x1,y1|x2,y2", and a straight line of two points gives no midline element at all. Comparing i
  // + 1 instead of subtracting from the unsigned size also keeps an empty line out of the loop.
  for (std::size_t i = 1; i + 1 < hole.line.size(); ++i) {
    points += (i > 1 ? "|" : "") + std::to_string(hole.line[i].x) + "," + std::to_string(hole.line[i].y);
  }
  if (!points.empty()) Set(data.append_child("midline"), "coords", points);
  Set(data.append_child("sun"), "direction", static_cast<int>(hole.sunHeading));
}

void AddTargets(pugi::xml_node root, const Hole& hole) {
  auto targets = root.append_child("targets");
  for (const RangeTarget& target : hole.targets) {
    auto node = targets.append_child("target");
    Set(node, "id", target.id);
    Set(node, "def", target.shape);
    SetPlace(node, AtHeight(target.position, hole.land.Height(target.position)));
  }
}

void AddLayers(pugi::xml_node root, const Hole& hole, const HoleFolder& folder) {
  const auto add = [&](const char* id, const char* file) {
    auto layer = root.append_child("layer");
    Set(layer, "id", id);
    Set(layer, "clientUrl", folder.path + file);
    // Code 0 in both height files means no data, so the client must not take it for a height.
    Set(layer, "excludeZero", true);
    Set(layer, "feetPerPixel", 1);
    // HeightCode scales by the same constant. If the two differed, the client's ground would be
    // stretched.
    Set(layer, "heightInFeet", kHighest);
    return layer;
  };
  add("terrain", "ground.terrain");
  auto green = add("greenTerrain", "green.png");
  // GreenFile builds its picture from the same box, so position and size here agree with the
  // pixels in it.
  const GreenBox box(hole);
  Set(green, "greenXPos", box.x);
  Set(green, "greenYPos", box.y);
  Set(green, "greenWidth", box.size);
  Set(green, "greenHeight", box.size);
}

void AddPositions(pugi::xml_node root, const Hole& hole) {
  auto positions = root.append_child("renderObjectPositions");
  const auto add = [&](const std::string& id, Vec3 point) {
    auto node = positions.append_child("renderObjectPos");
    Set(node, "posId", id);
    SetPlace(node, point);
  };
  // PlaceOf adds the deck of a floating tee, whereas a pin stands directly on the ground.
  for (const Tee& tee : hole.tees) add(tee.id, hole.PlaceOf(tee));
  for (const Pin& pin : hole.pins) add(pin.id, AtHeight(pin.position, hole.land.Height(pin.position)));
}

// Expects a view with a tee, which AddCoverage checks before the call. The markers stand 7.5 feet
// to either side of the tee and 2 feet ahead of it. Their image positions refer to a picture of
// the reference width, whatever the size of the pictures in the folder.
void AddTeeMarkers(pugi::xml_node coverage, const Hole& hole, const View& view) {
  constexpr double kAside = 7.5, kAhead = 2;
  constexpr int kReferenceWidth = 1012;  // of the picture in which markers are placed
  const Projection projection(view, Format::OfWidth(kReferenceWidth));
  auto markers = coverage.append_child("teeMarker");
  Set(markers, "color", view.tee->color);
  for (const int side : {-1, 1}) {
    const Vec2 point = view.tee->position + OnMap(view.Right()) * (side * kAside) + DirectionOf(view.heading) * kAhead;
    const ImagePoint at = projection.ToImage(AtHeight(point, hole.land.Height(point)));
    SetFigure(markers, side < 0 ? "leftX" : "rightX", at.x, 1);
    SetFigure(markers, side < 0 ? "leftY" : "rightY", at.y, 1);
  }
}

void AddCamera(pugi::xml_node coverage, const Hole& hole, const View& view, const Format& format) {
  constexpr double kFeetPerAnchorUnit = 5;
  auto camera = coverage.append_child("cameraPos");
  SetPlace(camera, view.position);
  Set(camera, "xRot", 0);
  // Angles get more decimals than places because their error grows with distance: 0.001 radians
  // would be 0.6 feet at a range of 600 feet, but 0.00001 is only 0.006 feet.
  SetFigure(camera, "yRot", view.pitch, 5);
  SetFigure(camera, "zRot", view.heading - M_PI / 2, 5);
  // The focal length and the centre belong to this picture size, so they must come from the same
  // format as the imageWidth and imageHeight of the coverage.
  SetFigure(camera, "distance", format.Focal(), 1);
  Set(camera, "centerProjX", format.width / 2.0);
  Set(camera, "centerProjY", format.height / 2.0);
  if (!view.label.empty()) Set(camera, "label", view.label);
  if (!view.isAnchored) return;
  // The division by 5 turns an offset of 300 into 60 anchor units.
  const Vec2 anchor = SmallMap::OfFairway(hole).FromTopLeft(OnMap(view.position)) * (1 / kFeetPerAnchorUnit);
  SetFigure(camera, "forceMapAnchorXPos", anchor.x);
  SetFigure(camera, "forceMapAnchorYPos", anchor.y);
}

void AddCoverage(pugi::xml_node root, const Hole& hole, const View& view, const HoleFolder& folder) {
  auto coverage = root.append_child("coverage");
  Set(coverage, "id", view.id);
  Set(coverage, "url", folder.path + view.id + ".jpg");
  Set(coverage, "maskUrl", folder.path + view.id + ".depth");
  Set(coverage, "imageWidth", folder.format.width);
  Set(coverage, "imageHeight", folder.format.height);
  if (!view.tags.empty()) Set(coverage, "tags", view.tags);
  if (!view.pinId.empty()) Set(coverage, "pinIds", view.pinId);
  AddCamera(coverage, hole, view, folder.format);
  if (view.tee) AddTeeMarkers(coverage, hole, view);
}

}  // namespace

std::string HoleDefinition(const Hole& hole, const std::vector<View>& views, const HoleFolder& folder) {
  constexpr int kSuspenseFeet = 12;
  pugi::xml_document document;
  auto root = document.append_child("hole");
  AddHoleData(root, hole, views, folder);
  if (!hole.targets.empty()) AddTargets(root, hole);
  if (std::ranges::any_of(hole.tees, &Tee::isFloating)) Set(root.append_child("physics"), "enableFloatingSwing", true);
  if (folder.isChallenge) Set(root.append_child("suspense"), "distance", kSuspenseFeet);
  Set(root.append_child("appendHoleXml"), "url", folder.path + "include.xml");
  // Only this address takes the quality prefix. The pictures listed in either document are
  // addressed by the plain path.
  Set(root.append_child("coverageDefXml"), "url", folder.quality + folder.path + "views.xml");
  AddLayers(root, hole, folder);
  auto collision = root.append_child("collision").append_child("softResponse");
  Set(collision, "id", 1);
  Set(collision, "audio", "Ball_Tree");
  AddPositions(root, hole);
  for (const View& view : views) {
    // Stroll views appear only in ViewList, which keeps the definition short.
    if (!view.isStroll) AddCoverage(root, hole, view, folder);
  }
  return ToText(document);
}

std::string ViewList(const Hole& hole, const std::vector<View>& views, const HoleFolder& folder) {
  pugi::xml_document document;
  auto root = document.append_child("CoverageDefConfig");
  for (const View& view : views) AddCoverage(root, hole, view, folder);
  return ToText(document);
}

std::string HoleInclude(const Hole& hole, const HoleFolder& folder) {
  constexpr int kMargin = 16;  // to the corner of the screen
  pugi::xml_document document;
  auto map = document.append_child("hole").append_child("map");
  Set(map, "id", hole.number);
  Set(map, "url", MapAssets(folder));
  const auto add = [&](const char* id, const SmallMap& area) {
    auto asset = map.append_child("mapAsset");
    Set(asset, "id", id);
    Set(asset, "linkage", id);
    Set(asset, "feetPerPixel", area.feetPerPixel);
    // The heading is in radians and the attribute in degrees with the opposite sense, so a quarter
    // turn becomes -90.
    Set(asset, "objRot", -area.heading * 180 / M_PI);
    // Moves the map's top left corner to the origin, in pixels: a corner at 120 feet with 2 feet
    // per pixel gives -60.
    Set(asset, "objXPos", -area.TopLeft().x / area.feetPerPixel);
    Set(asset, "objYPos", -area.TopLeft().y / area.feetPerPixel);
    Set(asset, "tabletPosXLeft", kMargin);
    Set(asset, "tabletPosX", -kMargin - SmallMap::kWidth);
    Set(asset, "tabletPosY", kMargin + SmallMap::kHeight);
  };
  add("Fairway", SmallMap::OfFairway(hole));
  add("Green", SmallMap::OfGreen(hole));
  return ToText(document);
}

}  // namespace localserver
