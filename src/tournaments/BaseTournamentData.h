/*
 * Holds the common part of tournament records and a filter over lists of them. Records are handled
 * through shared pointers to this base, and the virtual Fields lets each kind map its own members.
 */
#pragma once
#include <algorithm>
#include <memory>

#include "core/terms/TournamentEnums.h"
#include "engine/data/DateTime.h"
#include "engine/data/XmlFields.h"

// Fields that all tournaments have.
struct BaseTournamentData {
  std::string id, name, description;
  std::optional<DateTime> endDate;
  std::int32_t entryFee = 0;
  std::string tourneyGroup;
  TournamentType type = TournamentType::StrokePlay;
  PlayerTournamentStatus status = PlayerTournamentStatus::Guest;
  PlayerTournamentStatusReason reason = PlayerTournamentStatusReason::None;
  std::string fileLocation, smallPromoUrl, mediumPromoUrl, largePromoUrl;
  bool isPrivateTournament = false;
  std::vector<std::string> platformIds;

  // A polymorphic base is also what lets DetailsOf find out by a dynamic cast whether a listed
  // record is already the full one.
  virtual ~BaseTournamentData() = default;
  virtual void Fields(XmlFields& f);
};

// Removes tournaments that can't be played on the platform.
template <class Tournament>
void FilterByPlatformId(std::vector<std::shared_ptr<Tournament>>& tournaments, const std::string& platformId) {
  // A tournament with no platform ids is removed as well. The pointers in the list must not be
  // null.
  std::erase_if(tournaments, [&](const auto& tournament) {
    return std::ranges::find(tournament->platformIds, platformId) == tournament->platformIds.end();
  });
}
