#pragma once
#include "core/terms/GameType.h"
#include "engine/data/XmlFields.h"
#include "net/records/CourseOffer.h"

// A course that a club can hold a tournament on.
struct CCCourse {
  using PinConfigOption = CourseOffer::PinConfigOption;

  bool isVirtual = false;
  std::string code, name;
  GameType gameType = GameType::None;
  bool hasFront9 = false, hasBack9 = false;
  std::vector<PinConfigOption> pinConfigOptions;
  void Fields(XmlFields& f);
};

// A hole of a club's custom course, and the real hole it was taken from.
struct VirtualHole {
  std::string courseCode, courseName, holeGuid;
  std::int32_t holeNum = 0, par = 0, virtualHoleNum = 0;
  void Fields(XmlFields& f);
};

// A club's custom course.
struct CCVirtualCourse : CCCourse {
  static constexpr const char* XmlName = "VirtualCourse";

  std::string title, status, hexColor = "#000000";
  std::int32_t par = 0;
  std::vector<VirtualHole> holes;
  void Fields(XmlFields& f);
};

struct RealHole {
  std::string holeGuid;
  std::int32_t holeNum = 0, par = 0;
  void Fields(XmlFields& f);
};

// A real course, to take holes from.
struct RealCourse {
  std::string courseCode, courseName, courseGuid;
  bool hasBack9 = false;
  std::vector<RealHole> holes;
  void Fields(XmlFields& f);
};

// A flag or a tee marker.
struct CCAsset {
  NESTED_ENUM(AssetType, Flag, Marker)

  std::string code, name, description, fileLocation;
  AssetType type = AssetType::Flag;
  void Fields(XmlFields& f);
};
