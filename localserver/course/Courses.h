#pragma once
#include <deque>
#include <filesystem>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

#include "course/Gallery.h"
#include "course/View.h"

namespace localserver {

class Scenery;
struct Painting;

struct PaintingOptions {
  int width = 1518;
  std::filesystem::path cache;  // empty: nothing is cached on disk or painted ahead
  bool paintsAhead = true;
};

// The courses of the sample data. Their plans are short texts, from which all files of a hole are generated on request
// or shortly before. Safe to call from several threads.
class Courses {
 public:
  Courses(std::filesystem::path plans, const PaintingOptions& options);

  std::vector<std::string> Names() const;

  pugi::xml_node FindPlan(const std::string& course);  // empty when there is no such course
  std::shared_ptr<const Hole> FindHole(const std::string& course, int number);

  // "/media/courses/LARK/hole1/tee-Tee_1.jpg"
  std::optional<std::string> MakeFile(const std::string& path);

  // Both return at once, and paint in the background what the player will need next.
  void PrefetchHole(const std::string& course, int number, const std::string& teeId, Gallery::Urgency urgency);
  void PrefetchShot(const std::string& course, int number, const std::string& pinId, Vec3 lie);

  // Releases holes that weren't requested lately, since their grounds are large, and unused painting memory. Callers
  // that hold a hole keep it.
  void ForgetOld();

 private:
  // A hole with its cameras.
  struct Site : std::enable_shared_from_this<Site> {
    explicit Site(const pugi::xml_node& plan);
    const std::vector<View>& Views() const;
    const View* FindView(const std::string& id) const;

    const Hole hole;
    const std::string key;  // changes with the plan and with the painter

   private:
    mutable std::once_flag placing;
    mutable std::vector<View> views;
  };
  struct Stage;

  std::shared_ptr<const Site> FindSite(const std::string& course, int number);
  std::optional<std::string> MakeCourseFile(const std::string& course, const std::string& name);
  std::optional<std::string> MakeHoleFile(const Site& site, const std::string& name, const Format& format);
  std::optional<Gallery::Order> FindOrder(const Site& site, const std::string& name);
  Gallery::Order OrderView(const Site& site, const View& view, const Format& format);
  Painting PaintInTurn(const Site& site, const View& view, const Format& format);
  std::shared_ptr<const Scenery> SceneryOf(const Site& site, int width);

  const std::filesystem::path plans;  // folder of the plans
  const Format standard;
  std::atomic<int> widthInUse;  // of the views requested last
  std::mutex plansMutex, sitesMutex, stagesMutex, easelMutex;
  std::map<std::string, pugi::xml_document> read;
  struct KnownSite {
    std::string course;
    int number;
    std::shared_ptr<const Site> site;
  };
  std::deque<KnownSite> sites;                // the most recently requested first
  std::deque<std::shared_ptr<Stage>> stages;  // the last few sceneries
  Gallery gallery;                            // last, since its thread uses the other members
};

}  // namespace localserver
