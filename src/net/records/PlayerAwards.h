/*
 * Holds the awards of a player's profile, as a small class hierarchy plus a wrapper that adds
 * progress.
 */
#pragma once
#include <memory>

#include "engine/data/Guid.h"
#include "net/records/StatsValueType.h"
#include "progression/awards/Award.h"

// An award in a player's profile.
struct PlayerAwardData {
  // Lets a TournamentAwardData be deleted through a pointer to the base, which would otherwise be
  // undefined behaviour.
  virtual ~PlayerAwardData() = default;

  std::string awardKey;
  AwardLevel level = AwardLevel::Tin;
  float value = 0;
  StatsValueType valueType = StatsValueType::Float;
  // Virtual so that a call through the base also reads the fields of the derived award.
  virtual void Fields(XmlFields& f);
};

struct TournamentAwardData : PlayerAwardData {
  std::string tournamentId, tournamentName, tournamentFileLocation;
  void Fields(XmlFields& f) override;
};

// An award with the player's progress.
struct AwardWrapper {
  NESTED_ENUM(AwardType, None, Tiered, Single, Trophy)

  PlayerAwardData award;
  AwardType awardType = AwardType::None;
  std::int32_t progress = 0;
  std::vector<AwardLevelValue> levelValues;
  void Fields(XmlFields& f);
};
