/*
 * Defines statistics as a small class hierarchy, and score history as plain records, each with a
 * call result that carries a list of them. Statistics are held through base pointers, so one list
 * can mix plain figures with records by tier or by player.
 */
#pragma once
#include "core/terms/GameType.h"
#include "engine/data/DateTime.h"
#include "engine/data/Decimal.h"
#include "engine/data/Guid.h"
#include "net/records/PlayerInfoData.h"
#include "net/records/StatsValueType.h"

// One figure of a player's statistics. Records against others come with wins, losses and ties.
struct StatsData {
  // Needed because derived kinds may be destroyed through a StatsData pointer.
  virtual ~StatsData() = default;
  static XmlKinds<StatsData> Kinds();

  std::string name;
  StatsValueType valueType = StatsValueType::Float;
  float value = 0;
  // Virtual so that mapping through a base pointer also reaches the fields of the derived kind.
  virtual void Fields(XmlFields& f);
};

struct TierRecordStatsData : StatsData {
  Tier tier = Tier::Hack;
  std::int32_t winValue = 0, lossValue = 0, tieValue = 0;
  void Fields(XmlFields& f) override;
};

struct PlayerRecordStatsData : StatsData {
  PlayerInfoData playerInfo;
  std::int32_t winValue = 0, lossValue = 0, tieValue = 0;
  void Fields(XmlFields& f) override;
};

struct StatsResult : CallRouterResult {
  // Pointers, not values: storing by value would cut derived records down to the base.
  std::vector<std::shared_ptr<StatsData>> stats;
  void Fields(XmlFields& f);
};

// A round that was played.
struct ScoreHistoryData {
  std::string courseCode, courseName;
  CourseMode courseMode = CourseMode::Full;
  GameType roundType = GameType::None;
  Tier tier = Tier::Hack;
  Decimal score;
  DateTime scoreDateTime;
  std::optional<Guid> tournamentId;
  std::string tournamentName, tournamentFileLocation;

  void Fields(XmlFields& f);
};

struct ScoreHistoryResult : CallRouterResult {
  std::vector<ScoreHistoryData> scores;
  void Fields(XmlFields& f);
};
