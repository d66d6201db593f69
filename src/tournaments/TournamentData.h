/*
 * Layers the records of scheduled tournaments: the calendar entry adds dates, rounds and entry
 * rules to the base, the full record adds prizes, standings and the sponsor, and the club record
 * adds its creator and settings per round. FetchTournament uses the step from base to
 * TournamentData to tell a listed entry from a full record.
 */
#pragma once
#include "core/terms/SwingDeviceType.h"
#include "core/terms/Tier.h"
#include "engine/data/DateTime.h"
#include "tournaments/BaseTournamentData.h"
#include "tournaments/OptInDecision.h"
#include "tournaments/Round.h"
#include "tournaments/TournamentLeaderboardData.h"
#include "tournaments/TournamentValidationData.h"

// A tournament of the calendar.
struct TournamentDataExpanded : BaseTournamentData {
  // The end is the base's endDate, which is optional, while these three always hold a value.
  DateTime startDate, enterOpenDate, enterCloseDate;
  std::int32_t numberOfRounds = 0, currentRound = 0;
  std::vector<Round> rounds;
  TournamentMode tournamentMode = TournamentMode::StandAlone;
  std::string predecessor, followerId;
  std::int32_t greenFee = 0;
  Tier tier = Tier::Hack;
  // Optional, so a missing limit can be told from an age of 0.
  std::optional<std::int32_t> minAge, maxAge;
  SwingDeviceType swingDeviceType = SwingDeviceType::None;
  bool applyApparelBonus = false, isPlayerEntered = false;
  // Empty is distinct from Tier::Hack, the default of the tier above.
  std::optional<Tier> playerEntryTier;
  std::vector<OptInDecision> optInDecisions;
  TournamentPrizeMethod payoutType = TournamentPrizeMethod::Leaderboard;
  std::optional<TournamentPayoutPrizeData> totalPurse;
  bool isCashPrize = false, isCreditPrize = false, isGiftPrize = false, hasRealWorldPrize = false;
  void Fields(XmlFields& f) override;
};

// The full record of a tournament.
struct TournamentData : TournamentDataExpanded {
  struct PostRoundSponsor {
    std::string imageUrl, textHeadline, textBody, textButton, linkUrl;
    void Fields(XmlFields& f);
  };

  std::vector<PrizeWrapper> prizes;
  bool isCreditDisplay = false;
  std::int64_t cutlinePosition = 0;
  std::int32_t cutlineScore = 0;
  std::vector<std::string> eligibleCountries, tierCodes;
  // These rows are held by value and belong to this record, apart from any leaderboard fetched
  // separately.
  std::optional<TournamentLeaderboardData> tournamentLeader, playerPosition;
  // Eight bits, so versions range from 0 to 255; compare them for equality rather than order if
  // they can wrap.
  std::uint8_t leaderBoardVersion = 0;
  std::optional<TournamentValidationData> tournamentValidationData;
  std::string trophyImageUrl;
  std::optional<PostRoundSponsor> postRoundSponsor;
  void Fields(XmlFields& f) override;
};

// A tournament that a club created for its members. Each list has one text per round.
struct CountryClubTournamentData : TournamentData {
  std::int32_t creatorCsUserId = 0;
  std::string creatorUsername, style;
  bool reminderMailSent = false;
  // All are texts, even the terrain flags, whereas Round holds the matching settings as numbers,
  // enumerations and a bool. Convert before comparing the two.
  std::vector<std::string> playerTierCodes, greenSpeeds, holeLocations, windSpeeds, useRealisticTerrains;
  void Fields(XmlFields& f) override;
};
