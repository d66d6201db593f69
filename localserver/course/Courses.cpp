#include "course/Courses.h"

#include <algorithm>
#include <regex>

#include "common/Xml.h"
#include "course/Encode.h"
#include "course/HoleFiles.h"

namespace {

constexpr std::size_t kKeptPictures = 30;
constexpr int kWidthOfHighQuality = 2560;

Format FormatOf(int width) { return {.width = width, .height = width * 678 / 1012}; }

bool EndsWith(const std::string& text, const std::string& end, std::string& rest) {
  if (!text.ends_with(end)) return false;
  rest = text.substr(0, text.size() - end.size());
  return true;
}

}  // namespace

Courses::Courses(std::filesystem::path plans, int pictureWidth)
    : plans(std::move(plans)), standard(FormatOf(pictureWidth)) {}

std::vector<std::string> Courses::Names() const {
  std::vector<std::string> names;
  if (!std::filesystem::is_directory(plans)) return names;
  for (const auto& file : std::filesystem::directory_iterator(plans)) names.push_back(file.path().stem().string());
  std::sort(names.begin(), names.end());
  return names;
}

pugi::xml_node Courses::FindPlan(const std::string& course) {
  const std::lock_guard lock(plansMutex);
  static const std::regex name("[A-Za-z0-9_]+");
  if (!std::regex_match(course, name)) return {};
  const auto [plan, isNew] = read.try_emplace(course);
  if (isNew) plan->second.load_file((plans / (course + ".xml")).c_str());
  return plan->second.child("course");
}

std::shared_ptr<const Hole> Courses::FindHole(const std::string& course, int number) {
  const std::lock_guard lock(holesMutex);
  auto& hole = holes[course + "/" + std::to_string(number)];
  if (hole) return hole;
  const auto node = FindPlan(course).find_child_by_attribute("hole", "number", std::to_string(number).c_str());
  if (node) hole = std::make_shared<const Hole>(node);
  return hole;
}

std::optional<std::string> Courses::MakeFile(const std::string& path) {
  static const std::regex pattern(R"((?:.*?/)?(2560_60/)?(courses/([^/]+)/)(hole(\d{1,2})/)?([^/]+))");
  std::smatch part;
  if (!std::regex_match(path, part, pattern)) return std::nullopt;
  if (!part[4].matched) {
    const auto plan = FindPlan(part[3]);
    if (!plan || part[6] != "course.xml") return std::nullopt;
    pugi::xml_document definition;
    auto root = definition.append_child("course");
    for (const auto attribute : plan.attributes()) Set(root, attribute.name(), attribute.value());
    return ToText(definition);
  }
  const auto hole = FindHole(part[3], std::stoi(part[5]));
  if (!hole) return std::nullopt;
  return MakeHoleFile(*hole, part[2].str() + part[4].str(), part[6],
                      part[1].matched ? FormatOf(kWidthOfHighQuality) : standard);
}

std::optional<std::string> Courses::MakeHoleFile(const Hole& hole, const std::string& folder, const std::string& name,
                                                 const Format& format) {
  if (name == "hole.xml") return HoleDefinition(hole, folder, format);
  if (name == "include.xml") return HoleInclude(hole, folder);
  if (name == "ground.terrain") return TerrainFile(hole);
  if (name == "green.png") return GreenFile(hole);
  if (name == "map_Fairway.png" || name == "map_Green.png") {
    const MapArea area = name == "map_Green.png" ? GreenMap(hole) : FairwayMap(hole);
    const std::lock_guard lock(paintingMutex);
    const Picture picture = PaintMap(hole, area.from, area.to, area.feetPerPixel);
    return ToPng(picture.width, picture.height, picture.colors);
  }
  std::string id;
  const bool isPicture = EndsWith(name, ".png", id);
  if (!isPicture && !EndsWith(name, ".depth", id)) return std::nullopt;
  const auto views = ViewsOf(hole);
  const auto view = std::find_if(views.begin(), views.end(), [&](const View& entry) { return entry.id == id; });
  if (view == views.end()) return std::nullopt;

  // The picture and its depths are one piece of work, asked for at the same time.
  const std::string path = std::to_string(format.width) + folder + id;
  const std::lock_guard lock(paintingMutex);
  auto found = std::find_if(painted.begin(), painted.end(), [&](const Painted& entry) { return entry.path == path; });
  if (found == painted.end()) {
    const Picture picture = Paint(hole, *view, format);
    if (painted.size() == kKeptPictures) painted.pop_back();
    painted.push_front({path, ToPng(picture.width, picture.height, picture.colors), ToDepthFile(picture)});
    found = painted.begin();
  }
  return isPicture ? found->picture : found->depths;
}
