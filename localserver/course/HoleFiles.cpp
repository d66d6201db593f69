#include "course/HoleFiles.h"

#include "common/Xml.h"
#include "course/Encode.h"
#include "engine/data/Zlib.h"

namespace {

constexpr int kHighest = 254, kHighestOnGreen = 65534;  // steps of the two height codes; 0 stands for no data
constexpr double kMapHeight = 252;                      // pixels
constexpr double kReferenceWidth = 1012;                // of the picture in which tee markers are placed

double HeightRange(const Hole& hole) { return std::ceil(hole.highest) + 1; }

// The green's box in whole feet.
struct GreenBox {
  int x, y, width, height;
};

GreenBox BoxOf(const Hole& hole) {
  const int reach = static_cast<int>(std::max(hole.green.radius.x, hole.green.radius.y) * 1.2) + 2;
  return {static_cast<int>(hole.green.centre.x) - reach, static_cast<int>(hole.green.centre.y) - reach, 2 * reach,
          2 * reach};
}

void SetPosition(pugi::xml_node node, Vec3 position) {
  Set(node, "xPos", position.x);
  Set(node, "yPos", position.y);
  Set(node, "zPos", position.z);
}

void AddHoleData(pugi::xml_node root, const Hole& hole) {
  auto data = root.append_child("holeData");
  Set(data, "par", hole.par);
  Set(data, "holeNum", hole.number);
  Set(data, "handicap", hole.handicap);
  Set(data.append_child("sun"), "direction", static_cast<int>(hole.sunHeading));
  std::string points;
  for (std::size_t i = 1; i + 1 < hole.line.size(); ++i) {
    points += (i > 1 ? "|" : "") + std::to_string(hole.line[i].x) + "," + std::to_string(hole.line[i].y);
  }
  Set(data.append_child("midline"), "coords", points);
  for (const auto& tee : hole.tees) {
    auto node = data.append_child("tee");
    Set(node, "id", tee.id);
    Set(node, "name", tee.name);
    Set(node, "color", tee.color);
    Set(node, "distance", static_cast<int>((LengthOf(hole.line) - Project(hole.line, tee.position).along) / 3));
    Set(node, "surfaceId", SurfaceId(Surface::Tee));
    Set(node, "coverageId", "tee-" + tee.id);
  }
}

void AddLayers(pugi::xml_node root, const Hole& hole, const std::string& folder) {
  for (const bool isGreen : {false, true}) {
    auto layer = root.append_child("layer");
    Set(layer, "id", isGreen ? "greenTerrain" : "terrain");
    Set(layer, "clientUrl", folder + (isGreen ? "green.png" : "ground.terrain"));
    Set(layer, "excludeZero", true);
    Set(layer, "feetPerPixel", 1);
    Set(layer, "heightInFeet", HeightRange(hole));
    if (!isGreen) continue;
    const GreenBox box = BoxOf(hole);
    Set(layer, "greenXPos", box.x);
    Set(layer, "greenYPos", box.y);
    Set(layer, "greenWidth", box.width);
    Set(layer, "greenHeight", box.height);
  }
}

void AddPositions(pugi::xml_node root, const Hole& hole) {
  auto positions = root.append_child("renderObjectPositions");
  const auto add = [&](const std::string& id, Vec2 point) {
    auto node = positions.append_child("renderObjectPos");
    Set(node, "posId", id);
    SetPosition(node, {point.x, point.y, hole.Height(point)});
  };
  for (const auto& tee : hole.tees) add(tee.id, tee.position);
  for (const auto& pin : hole.pins) add(pin.id, pin.position);
}

void AddTeeMarkers(pugi::xml_node coverage, const Hole& hole, const View& view, const Format& format) {
  constexpr double kApart = 9;
  auto markers = coverage.append_child("teeMarker");
  Set(markers, "color", view.tee->color);
  for (const int side : {-1, 1}) {
    const Vec3 right = view.Right();
    const Vec2 point = view.tee->position + Vec2{right.x, right.y} * (side * kApart);
    const ImagePoint at = Project(view, format, {point.x, point.y, hole.Height(point)});
    Set(markers, side < 0 ? "leftX" : "rightX", at.x * kReferenceWidth / format.width);
    Set(markers, side < 0 ? "leftY" : "rightY", at.y * kReferenceWidth / format.width);
  }
}

void AddCoverages(pugi::xml_node root, const Hole& hole, const std::string& folder, const Format& format) {
  for (const View& view : ViewsOf(hole)) {
    auto coverage = root.append_child("coverage");
    Set(coverage, "id", view.id);
    Set(coverage, "url", folder + view.id + ".png");
    Set(coverage, "maskUrl", folder + view.id + ".depth");
    Set(coverage, "imageWidth", format.width);
    Set(coverage, "imageHeight", format.height);
    if (!view.tags.empty()) Set(coverage, "tags", view.tags);
    if (!view.pinId.empty()) Set(coverage, "pinIds", view.pinId);
    auto camera = coverage.append_child("cameraPos");
    SetPosition(camera, view.position);
    Set(camera, "xRot", 0);
    Set(camera, "yRot", view.pitch);
    Set(camera, "zRot", view.heading - M_PI / 2);
    Set(camera, "distance", format.Focal());
    Set(camera, "centerProjX", format.width / 2.0);
    Set(camera, "centerProjY", format.height / 2.0);
    if (view.tee) AddTeeMarkers(coverage, hole, view, format);
  }
}

}  // namespace

std::string HoleDefinition(const Hole& hole, const std::string& folder, const Format& format) {
  pugi::xml_document document;
  auto root = document.append_child("hole");
  AddHoleData(root, hole);
  Set(root.append_child("appendHoleXml"), "url", folder + "include.xml");
  AddLayers(root, hole, folder);
  auto collision = root.append_child("collision").append_child("softResponse");
  Set(collision, "id", 1);
  Set(collision, "audio", "tree");
  AddPositions(root, hole);
  AddCoverages(root, hole, folder, format);
  return ToText(document);
}

MapArea FairwayMap(const Hole& hole) { return {{0, 0}, hole.size, hole.size.y / kMapHeight}; }

MapArea GreenMap(const Hole& hole) {
  const double reach = std::max(hole.green.radius.x, hole.green.radius.y) * 1.5;
  return {hole.green.centre - Vec2{reach, reach}, hole.green.centre + Vec2{reach, reach}, 2 * reach / kMapHeight};
}

std::string HoleInclude(const Hole& hole, const std::string& folder) {
  constexpr double kMargin = 24;
  pugi::xml_document document;
  auto map = document.append_child("hole").append_child("map");
  Set(map, "id", hole.number);
  Set(map, "url", folder + "map.swf");
  const auto add = [&](const char* id, const MapArea& area) {
    auto asset = map.append_child("mapAsset");
    Set(asset, "id", id);
    Set(asset, "linkage", id);
    Set(asset, "feetPerPixel", area.feetPerPixel);
    Set(asset, "objXPos", -area.from.x / area.feetPerPixel);
    Set(asset, "objYPos", -area.from.y / area.feetPerPixel);
    Set(asset, "tabletPosXLeft", kMargin);
    Set(asset, "tabletPosX", -kMargin - (area.to.x - area.from.x) / area.feetPerPixel);
    Set(asset, "tabletPosY", kMargin + kMapHeight);
  };
  add("Fairway", FairwayMap(hole));
  add("Green", GreenMap(hole));
  return ToText(document);
}

std::string TerrainFile(const Hole& hole) {
  const int width = static_cast<int>(hole.size.x), height = static_cast<int>(hole.size.y);
  std::string differences;
  differences.reserve(static_cast<std::size_t>(width) * static_cast<std::size_t>(height));
  for (int y = 0; y < height; ++y) {
    int last = 0;
    for (int x = 0; x < width; ++x) {
      const int code =
          1 + static_cast<int>(std::lround(hole.Height({x + 0.5, y + 0.5}) / HeightRange(hole) * kHighest));
      differences += static_cast<char>(code - last);
      last = code;
    }
  }
  std::string file;
  for (const int number : {width, height}) {
    file += static_cast<char>(number);
    file += static_cast<char>(number >> 8);
  }
  return file + Deflate(differences);
}

std::string GreenFile(const Hole& hole) {
  const GreenBox box = BoxOf(hole);
  std::vector<std::uint8_t> colors;
  for (int y = box.y; y < box.y + box.height; ++y) {
    for (int x = box.x; x < box.x + box.width; ++x) {
      const Vec2 point{x + 0.5, y + 0.5};
      const bool isGreen = hole.SurfaceAt(point) == Surface::Green;
      const long code = isGreen ? 1 + std::lround(hole.Height(point) / HeightRange(hole) * kHighestOnGreen) : 0;
      colors.insert(colors.end(), {0, static_cast<std::uint8_t>(code >> 8), static_cast<std::uint8_t>(code)});
    }
  }
  return ToPng(box.width, box.height, colors);
}
