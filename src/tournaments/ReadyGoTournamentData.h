#pragma once
#include "core/terms/Tier.h"
#include "engine/data/DateTime.h"
#include "engine/data/Decimal.h"
#include "tournaments/BaseTournamentData.h"
#include "tournaments/Round.h"

// A tournament that begins when enough players came.
struct ReadyGoTournamentData : BaseTournamentData {
  std::optional<CourseOffer> course;
  CourseMode courseMode = CourseMode::Full;
  std::string courseName;
  std::vector<Round> rounds;
  Decimal greenSpeed;
  WindSpeed windSpeed = WindSpeed::Slow;
  HoleLocation holeLocation = HoleLocation::Easy;
  std::int32_t currentPlayers = 0, maxPlayers = 0, scoresPosted = 0, purse = 0;
  Tier tier = Tier::Hack;
  DateTime utcSignupEnd;
  bool isPlayerEntered = false;
  std::optional<Tier> playerEntryTier;
  std::int64_t shortId = 0;
  std::string readyGoRootTourneyId;
  void Fields(XmlFields& f) override;
};

// A knock-out tournament: players meet in pairs, and the winners advance.
struct BracketTournamentData : ReadyGoTournamentData {};
