#pragma once
#include "core/terms/GameType.h"
#include "core/terms/GreenSpeed.h"
#include "core/terms/TournamentEnums.h"
#include "engine/data/DateTime.h"
#include "engine/data/Decimal.h"
#include "engine/data/XmlFields.h"
#include "net/records/CallRouterEnums.h"
#include "net/records/CourseOffer.h"

// Decides which players advance after a round.
struct Cutline {
  CutlineType type = CutlineType::None;
  std::int32_t val = 0;
  void Fields(XmlFields& f);
};

// A round of a tournament.
struct Round {
  std::int32_t number = 0;
  std::optional<CourseOffer> course;
  CourseMode courseMode = CourseMode::Full;
  DateTime startDate, endDate;
  TournamentRoundType playType = TournamentRoundType::None;
  bool isPlayoff = false;
  Decimal greenSpeed;
  WindSpeed windSpeed = WindSpeed::Slow;
  HoleLocation holeLocation = HoleLocation::Easy;
  bool useRealisticTerrain = false;
  std::string customClubSetPublishedId;  // club set that all players use; empty: their own clubs
  std::optional<Cutline> cutline;        // after this round
  std::optional<std::int32_t> shotClockSeconds;
  void Fields(XmlFields& f);
};

// Returns the first club set that a round prescribes, or an empty string.
std::string GetSetOfTheWeekId(const std::vector<Round>& rounds);
