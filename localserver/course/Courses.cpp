/*
 * Turns requested paths into the files of courses and holes, all generated from the plans.
 * MakeFile takes the path apart, FindSite supplies the hole, and the result is either written at
 * once as XML or ordered from the gallery, which runs the maker if it has no copy. The prefetch
 * methods hand over the same orders under the same keys, so a later request finds the work done or
 * under way. Plans, sites and sceneries each have a mutex of their own. Sites are passed on by
 * shared pointer, because they can leave the list while work on them is still running.
 */
#include "course/Courses.h"

#include <algorithm>
#include <regex>
#include <sstream>

#include "common/Text.h"
#include "common/Xml.h"
#include "common/XmlFile.h"
#include "course/GroundFiles.h"
#include "course/HoleFiles.h"
#include "course/SmallMap.h"
#include "course/paint/Encode.h"
#include "course/paint/Scenery.h"
#include "course/paint/Scratch.h"

namespace localserver {

namespace {

constexpr int kWidthOfHighQuality = 2560;
constexpr int kWidthOfPortrait = 600;
constexpr std::size_t kKeptSceneries = 2;  // of the hole that is played and the next one

// The key hashes the course's landscape and the printed XML of the hole, behind the painter's
// version. An edit to either gives another key, so pictures cached under the old one are no longer
// found. Edits to other holes leave it as it is.
std::string KeyOf(const pugi::xml_node& plan) {
  std::ostringstream text, key;
  text << plan.parent().attribute("landscape").value();
  plan.print(text);
  key << kPainterVersion << '-' << std::hex << std::hash<std::string>{}(text.str());
  return key.str();
}

}  // namespace

// A scenery and how far it has come. It is listed before it is built, so a second thread finds it
// and waits for the first instead of building the same again. It holds the site, which keeps the
// hole alive as long as the scenery made from it.
struct Courses::Stage {
  std::shared_ptr<const Site> site;
  int width;
  // Set by the thread that creates the stage, not by the one that later uses it.
  bool isAhead = Gallery::IsWorkingAhead();
  std::atomic<bool> isBuilt = false;
  std::once_flag building = {};
  std::optional<Scenery> scenery = {};
};

Courses::Site::Site(const pugi::xml_node& plan) : hole(plan), key(KeyOf(plan)) {}

// The cameras are placed on first use, by one thread while others wait. The list doesn't change
// afterwards, so pointers to its views hold as long as the site does.
const std::vector<View>& Courses::Site::Views() const {
  std::call_once(placing, [this] { views = ViewsOf(hole); });
  return views;
}

const View* Courses::Site::FindView(const std::string& id) const {
  const auto found = std::ranges::find(Views(), id, &View::id);
  return found == Views().end() ? nullptr : &*found;
}

Courses::Courses(std::filesystem::path plans, const PaintingOptions& options)
    : plans(std::move(plans)),
      standard(Format::OfWidth(options.width)),
      widthInUse(options.width),
      gallery(options.cache, options.paintsAhead) {}

std::vector<std::string> Courses::Names() const {
  std::vector<std::string> names;
  for (const auto& file : XmlFilesIn(plans)) names.push_back(file.stem().string());
  return names;
}

// Plans stay in the map for the life of this object, so the returned node remains valid after the
// lock is released. A course without a file is remembered as an empty document, and a plan added
// later isn't noticed.
pugi::xml_node Courses::FindPlan(const std::string& course) {
  const std::lock_guard lock(plansMutex);
  static const std::regex name("[A-Za-z0-9_]+");
  // The name becomes part of a file path. One such as "../x" ends here, before the disk is
  // touched.
  if (!std::regex_match(course, name)) return {};
  const auto known = read.find(course);
  if (known != read.end()) return known->second.child("course");
  const auto file = plans / (course + ".xml");
  auto plan = std::filesystem::exists(file) ? ReadXmlFile(file) : pugi::xml_document();
  return read.emplace(course, std::move(plan)).first->second.child("course");
}

std::shared_ptr<const Courses::Site> Courses::FindSite(const std::string& course, int number) {
  // An empty plan has no holes, so an unknown course and an unknown number both end in null.
  const auto plan = FindPlan(course).find_child_by_attribute("hole", "number", std::to_string(number).c_str());
  if (!plan) return nullptr;
  const std::lock_guard lock(sitesMutex);
  const auto known =
      std::ranges::find_if(sites, [&](const KnownSite& one) { return one.number == number && one.course == course; });
  // The pointer is copied before the erase, which invalidates `known`. The lock is held while a
  // site is made, so that two threads can't make two for one hole.
  const auto site = known == sites.end() ? std::make_shared<const Site>(plan) : known->site;
  if (known != sites.end()) sites.erase(known);
  sites.push_front({course, number, site});
  return site;
}

void Courses::ForgetOld() {
  SpareMemory::ForgetUnused();
  constexpr std::size_t kKeptHoles = 18, kKeptGrounds = 3;
  const std::lock_guard lock(sitesMutex);
  if (sites.size() > kKeptHoles) sites.resize(kKeptHoles);
  std::size_t laid = 0;
  // Only holes with a ground count. If those at places 1, 2, 5 and 7 have one, the hole at place 7
  // goes and the others stay.
  std::erase_if(sites, [&](const KnownSite& one) { return one.site->hole.HasGround() && ++laid > kKeptGrounds; });
}

std::shared_ptr<const Hole> Courses::FindHole(const std::string& course, int number) {
  const auto site = FindSite(course, number);
  // The pointer shows the hole but owns the whole site, so the caller keeps both alive.
  return site ? std::shared_ptr<const Hole>(site, &site->hole) : nullptr;
}

std::shared_ptr<const Scenery> Courses::SceneryOf(const Site& site, int width) {
  // Widths above the limit share one scenery.
  width = std::min(width, Scenery::kWidthOfFullDetail);
  std::shared_ptr<Stage> stage;
  {
    const std::lock_guard lock(stagesMutex);
    // Comparing addresses is enough, since a listed stage holds its site and no other site can get
    // that address meanwhile.
    const auto found =
        std::ranges::find_if(stages, [&](const auto& one) { return one->site.get() == &site && one->width == width; });
    if (found != stages.end()) {
      stage = *found;
      stages.erase(found);
    }
    // A view that is needed now doesn't wait for a low-priority thread, which may hardly run on a busy machine.
    const bool wouldHoldUp = stage && stage->isAhead && !stage->isBuilt && !Gallery::IsWorkingAhead();
    // A stage that would hold up the caller has already left the list. The thread ahead still owns
    // it and finishes it for itself.
    if (!stage || wouldHoldUp) stage = std::make_shared<Stage>(site.shared_from_this(), width);
    stages.push_front(stage);
    if (stages.size() > kKeptSceneries) stages.pop_back();
  }
  // Building happens outside the lock, so requests for other sceneries go on. If it throws, the
  // flag stays open and the next caller tries again.
  std::call_once(stage->building, [&] { stage->scenery.emplace(site.hole, width); });
  stage->isBuilt = true;
  return {stage, &*stage->scenery};
}

// For "/media/courses/LARK/hole1/tee-Tee_1.jpg" the parts are: 1 empty, 2 "courses/LARK/", 3
// "LARK", 4 "hole1/", 5 "1" and 6 "tee-Tee_1.jpg". Part 5 is read as a number, so "H07" means hole
// 7.
std::optional<std::string> Courses::MakeFile(const std::string& path) {
  // The folder of a hole is "hole7", or "QAS_16_DR_H07" for the venue's range, whose path is fixed in the client.
  static const std::regex pattern(R"((?:.*?/)?(2560_60/)?(courses/([^/]+)/)((?:hole|\w+_H)(\d{1,2})/)?([^/]+))");
  std::smatch part;
  if (!std::regex_match(path, part, pattern)) return std::nullopt;
  const std::string quality = part[1], course = part[3];
  const std::string name = part[6] == "Hole.xml" ? "hole.xml" : part[6].str();
  if (!part[4].matched) return MakeCourseFile(course, name);
  const auto site = FindSite(course, std::stoi(part[5]));
  if (!site) return std::nullopt;

  const HoleFolder folder{.path = part[2].str() + part[4].str(),
                          .quality = quality,
                          .format = quality.empty() ? standard : Format::OfWidth(kWidthOfHighQuality),
                          .isChallenge = course.find("_SC_") != std::string::npos};
  if (name == "include.xml") return HoleInclude(site->hole, folder);
  if (name == "views.xml") return ViewList(site->hole, site->Views(), folder);
  if (name != "hole.xml") return MakeHoleFile(*site, name, folder.format);
  // Only a request for the definition sets this width. Views painted ahead then have the quality
  // that was last asked for.
  widthInUse = folder.format.width;
  return HoleDefinition(site->hole, site->Views(), folder);
}

// The definition of a course is its plan without the holes. The tournament file names no sponsor, so clients show the
// course's own logos.
std::optional<std::string> Courses::MakeCourseFile(const std::string& course, const std::string& name) {
  const auto plan = FindPlan(course);
  pugi::xml_document definition;
  if (plan && (name == "course.xml" || LowerCase(name) == "coursedef.xml")) {
    // The holes are taken out of a copy, because the plan itself serves all later requests.
    auto root = definition.append_copy(plan);
    while (root.remove_child("hole")) continue;
  } else if (plan && name == "Tournament.xml") {
    Set(definition.append_child("tournament"), "assetUrl", plan.attribute("assetUrl").value());
  } else {
    return std::nullopt;
  }
  return ToText(definition);
}

// Names with a maker of their own come first. Otherwise the stem must be the id of a view, and the
// extension tells which half of its work is returned.
std::optional<std::string> Courses::MakeHoleFile(const Site& site, const std::string& name, const Format& format) {
  if (const auto order = FindOrder(site, name)) return gallery.Get(*order)->file;
  const std::filesystem::path file(name);
  const bool isPicture = file.extension() == ".jpg";
  const View* view = isPicture || file.extension() == ".depth" ? site.FindView(file.stem()) : nullptr;
  if (!view) return std::nullopt;
  const auto work = gallery.Get(OrderView(site, *view, format));
  return isPicture ? work->file : work->depths;
}

// Finds files that take time to make, other than views. The order keeps the site alive.
std::optional<Gallery::Order> Courses::FindOrder(const Site& site, const std::string& name) {
  const Hole& hole = site.hole;
  // A function rather than a scenery, so that nothing is built unless the gallery really runs the
  // maker.
  const auto scenery = [this, &site] { return SceneryOf(site, standard.width); };
  const auto portrait = [&site, scenery] {
    const Painting painting = Paint(*scenery(), *site.FindView(kPortrait), Format::OfWidth(kWidthOfPortrait));
    return ToPng(painting.width, painting.height, painting.colors);
  };
  const auto overlay = [this, &site] {
    const View& view = *site.FindView(kPuttingView + std::to_string(site.hole.number));
    return ToBundle("Overlay.png", GreenOverlay(site.hole, view, standard));
  };
  const std::map<std::string, std::function<std::string()>> makers = {
      {"ground.terrain", [&hole] { return TerrainFile(hole); }},
      {"green.png", [&hole] { return GreenFile(hole); }},
      {"map_Fairway.png", [&hole, scenery] { return SmallMap::OfFairway(hole).Paint(*scenery()); }},
      {"map_Green.png", [&hole, scenery] { return SmallMap::OfGreen(hole).Paint(*scenery()); }},
      {"map_Portrait.png", portrait},
      {"putting.bundle", overlay}};
  const auto maker = makers.find(name);
  if (maker == makers.end()) return std::nullopt;
  // The makers refer to the site by plain reference and run later, perhaps on another thread;
  // `held` keeps those references valid.
  return Gallery::Order{site.key + "-" + std::to_string(standard.width) + "-" + name,
                        [make = maker->second, held = site.shared_from_this()] { return Work{make()}; }};
}

// One picture uses all cores, so painting several at once would only take more memory. Pictures painted ahead don't
// take the lock: their low priority must not delay a picture that a player waits for.
Painting Courses::PaintInTurn(const Site& site, const View& view, const Format& format) {
  // The scenery is fetched before the lock is taken, so others can paint while it is being built.
  const auto scenery = SceneryOf(site, format.width);
  std::unique_lock turn(easelMutex, std::defer_lock);
  if (!Gallery::IsWorkingAhead()) turn.lock();
  return Paint(*scenery, view, format);
}

// The picture and its depth map are made and cached together.
Gallery::Order Courses::OrderView(const Site& site, const View& view, const Format& format) {
  // The width in the key keeps the standard and the high-quality picture apart. The view is
  // captured by reference, so it must belong to this site, which the order holds.
  return {site.key + "-" + std::to_string(format.width) + "-" + view.id,
          [this, site = site.shared_from_this(), &view, format] {
            const Painting painting = PaintInTurn(*site, view, format);
            return Work{ToJpeg(painting), ToDepthFile(painting)};
          }};
}

// The order may wait long on a busy machine. It has only a weak reference to the site: once that is released, nobody
// plays there.
void Courses::PrefetchHole(const std::string& course, int number, const std::string& teeId, Gallery::Urgency urgency) {
  // The site is looked up here, on the caller's thread, which also moves it to the front of the
  // list. The function runs later on the gallery's thread and gives no orders if the site or the
  // tee is missing.
  gallery.MakeAhead(
      [this, known = std::weak_ptr(FindSite(course, number)), teeId] {
        std::vector<Gallery::Order> orders;
        const auto site = known.lock();
        const View* tee = site ? site->FindView("tee-" + teeId) : nullptr;
        if (!tee) return orders;
        site->hole.LayGround();  // at normal priority, since a game request may wait for the ground
        // Read when the work begins, so a change of quality during the wait still counts.
        const Format format = Format::OfWidth(widthInUse);
        for (const char* name : {"map_Fairway.png", "map_Green.png", "map_Portrait.png"}) {
          // These names must stay in the table of FindOrder, since its result is used unchecked.
          orders.push_back(*FindOrder(*site, name));
        }
        orders.push_back(OrderView(*site, *tee, format));
        for (const View* view : ViewsForFlight(site->hole, site->Views(), tee->tee->position)) {
          orders.push_back(OrderView(*site, *view, format));
        }
        return orders;
      },
      urgency);
}

void Courses::PrefetchShot(const std::string& course, int number, const std::string& pinId, Vec3 lie) {
  gallery.MakeAhead(
      [this, known = std::weak_ptr(FindSite(course, number)), pinId, lie] {
        std::vector<Gallery::Order> orders;
        const auto site = known.lock();
        if (!site) return orders;
        const Hole& hole = site->hole;
        const auto pin = std::ranges::find(hole.pins, pinId, &Pin::id);
        // An unknown pin id falls back to the hole's first pin, so a hole needs at least one.
        auto views = ViewsForLie(site->Views(), pin == hole.pins.end() ? hole.pins.front() : *pin, lie, 2);
        // From the green only the views for the lie are ordered. Elsewhere a view may be on both
        // lists; its second order has the same key, which the gallery looks up before it makes
        // anything.
        if (hole.SurfaceAt(OnMap(lie)) != Surface::Green) {
          std::ranges::copy(ViewsForFlight(hole, site->Views(), OnMap(lie)), std::back_inserter(views));
        }
        for (const View* view : views) orders.push_back(OrderView(*site, *view, Format::OfWidth(widthInUse)));
        return orders;
      },
      Gallery::Urgency::Next);
}

}  // namespace localserver
