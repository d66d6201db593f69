#pragma once
#include "data/Downloaded.h"
#include "engine/data/XmlFields.h"

// The courses that players choose from.
struct CourseConfig {
  static constexpr const char* XmlName = "courses";

  NESTED_ENUM(Visibility, None, Normal, SkyTrak, All = 4)  // to players with or without a launch monitor

  struct HoleGroup {
    std::string image;
    Visibility visibility = Visibility::All;
    void Fields(XmlFields& f);
  };
  struct StrokePlay {
    std::string id;  // of the course in games of strokes and in matches
    std::optional<HoleGroup> front9, back9, full18, random3, random1;
    void Fields(XmlFields& f);
  };
  struct Challenge {
    std::string id, name, image;
    Visibility visibility = Visibility::All;
    void Fields(XmlFields& f);
  };
  struct Course {
    std::string courseId, name, shortName, location, flag, courseImage, courseLogo, trophy;
    std::int32_t unlocksAtLevel = 1, bestRound = -1;
    bool comingSoon = false, newCourse = false, useInMatchPlay = false;
    std::string overrideTournamentId;  // opened in place of a game on the course
    Visibility visibility = Visibility::All;
    StrokePlay strokePlay;
    std::vector<Challenge> challenges;
    void Fields(XmlFields& f);
  };

  std::vector<Course> course;
  void Fields(XmlFields& f) { f.List(nullptr, "course", course); }
  static CourseConfig& Instance() { return Downloaded<CourseConfig>(); }

  const Course* FindById(std::string_view id) const;
  const Course* FindByCourseId(std::string_view id) const;  // its own, that of its matches or of a challenge
  const Course* FindMatchPlayByCourseId(std::string_view id) const;
  bool IsTabletCourse(std::string_view code) const;  // can be played here
};
