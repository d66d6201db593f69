#pragma once
#include <array>
#include <list>

#include "core/terms/GameType.h"
#include "engine/data/XmlFields.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

// The courses that players choose from.
struct CourseConfig {
  static constexpr const char* XmlName = "courses";

  NESTED_ENUM(Visibility, None, Normal, SkyTrak, All = 4)  // to players with or without a launch monitor

  struct HoleGroup {
    std::string image;
    Visibility visibility = Visibility::All;
    void Fields(XmlFields& f);
  };
  using HoleGroups = std::vector<std::pair<std::string, MpGameIdentifier::HoleGroup>>;  // with their keys, "front9"

  // A way to play a course.
  struct IGameType {
    virtual ~IGameType() = default;
    std::string id;  // the server's id for this course and game type
    virtual HoleGroups GetHoleGroups() const = 0;
  };
  struct StrokePlay final : IGameType {  // also for matches
    std::optional<HoleGroup> front9, back9, full18, random3, random1;
    void Fields(XmlFields& f);
    HoleGroups GetHoleGroups() const override;
    HoleGroups GetMatchPlayGroups() const;
    HoleGroups GetStrokePlayGroups(GameMode mode) const;
  };
  struct Challenge final : IGameType {
    std::string name, image;
    Visibility visibility = Visibility::All;
    void Fields(XmlFields& f);
    HoleGroups GetHoleGroups() const override { return {{"front9", MpGameIdentifier::HoleGroup::Front9}}; }
  };
  struct Course;
  struct CourseSelection {
    const Course* baseCourseInfo = nullptr;
    std::string courseId, shortName;
  };
  struct Course {
    // Options for the settings of multiplayer games, the same for every course.
    static constexpr std::array greenspeeds{"Extremely Slow", "Super Slow", "Slow",          "Standard",
                                            "Fast",           "Very Fast",  "Faster",        "Tournament",
                                            "Championship",   "Super Fast", "Extremely Fast"};
    static constexpr std::array wind{"Low", "Moderate", "High"};
    static constexpr std::array lies{"Even Lies", "Uneven Lies"};
    static constexpr std::array shotTimer{90, 60, 45, 30};  // seconds
    static constexpr std::array timeoutsAllowed{2, 3, 5, 7};

    std::string courseId, name, shortName, location, flag, courseImage, courseLogo, trophy;
    std::int32_t unlocksAtLevel = 1, bestRound = -1;
    bool comingSoon = false, newCourse = false, useInMatchPlay = false;
    std::string LocationText() const;  // in the player's language
    std::string overrideTournamentId;  // if set, this tournament opens instead of a game on the course
    Visibility visibility = Visibility::All;
    StrokePlay strokePlay;
    std::vector<Challenge> challenges;
    void Fields(XmlFields& f);

    std::vector<std::pair<GameType, const IGameType*>> GetAvailableGameType() const;
    std::vector<CourseSelection> GetCourseSelection(GameType gameType) const;
    HoleGroups GetHoleGroups(GameType gameType, std::string_view id) const;  // throws unless exactly one fits
  };

  std::vector<Course> course;
  std::list<Course> clubCourses;  // created by clubs; found by code, but never listed
  void Fields(XmlFields& f) { f.List(nullptr, "course", course); }
  static CourseConfig& Instance();

  const Course& KeepClubCourse(Course row);  // replaces the course with the same code in place: pointers stay valid
  const Course* FindById(std::string_view id) const;
  const Course* FindByCourseId(std::string_view id) const;  // `id`: of the course, its matches or a challenge
  const Course* FindMatchPlayByCourseId(std::string_view id) const;
  bool IsTabletCourse(std::string_view code) const;  // can be played on this client
};
