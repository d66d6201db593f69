#pragma once
#include <memory>

#include "engine/data/DateTime.h"
#include "net/records/Reward.h"

class BundleLoader;
struct CourseDef;
struct GameSetupData;
struct HoleDef;

// A ring around the hole, and the prizes for a ball that stops in it.
struct WinnersCircleEventTarget {
  std::int32_t radius = 0;
  std::vector<Reward> prizes;
  void Fields(XmlFields& f);
};

// A challenge on a single hole with targets around the pin.
struct WinnersCircleEvent {
  std::string id, name, title, text, courseId, holeXmlPath;
  std::int32_t holeNumber = 0;
  std::int32_t mappedHoleNumber = 0;  // the hole's number on its course
  std::int32_t windSpeed = 0;
  float greenSpeed = 0;
  DateTime startDate, endDate;
  std::int32_t previewHours = 0;  // shown this many hours before the start
  bool hasFreeShot = false;
  std::int32_t progress = 0;
  std::int64_t totalRewards = 0;
  std::vector<WinnersCircleEventTarget> targets;

  // Loaded by the client. When the list of events is replaced, only the textures are kept.
  std::shared_ptr<BundleLoader> menuTexturesBundle;
  std::shared_ptr<const CourseDef> courseDef;
  std::shared_ptr<const HoleDef> holeDef;
  std::shared_ptr<const GameSetupData> equipment;  // everybody's clubs and balls, from the last game
  void Fields(XmlFields& f);
};

struct WinnersCircleShotResult {
  std::int32_t targetId = 0, totalShots = 0;
  std::vector<Reward> rewards;
};
