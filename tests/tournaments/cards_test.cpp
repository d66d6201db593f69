/*
 * Checks the functions that turn tournament data into what lists and cards show: the payout for a
 * tier, the current round, whether a ranking stays hidden and how an end date reads. Each test
 * builds its data in memory and calls the functions directly, so no server or screen takes part.
 */
#include <gtest/gtest.h>

#include "core/strings/StringTable.h"
#include "support/DeviceTimeZone.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/lists/TournamentFacts.h"

namespace {
// Pairs each position with the prize at the same index. Both kinds of prize get the worth, but the
// type decides which one is kept. It has to be Credits or PhysicalGoods, since the end of the loop
// needs a prize to mark.
PrizeWrapper Prizes(Tier tier, std::vector<std::pair<std::string, int>> places, TournamentPrizeType type) {
  PrizeWrapper wrapper{.tier = tier};
  for (const auto& [position, worth] : places) {
    const auto payout = std::make_shared<TournamentPayoutPrizeData>();
    const auto goods = std::make_shared<TournamentPhysicalGoodsPrizeData>();
    payout->purse = goods->dollarValue = worth;
    wrapper.position.push_back(position);
    if (type == TournamentPrizeType::Credits) wrapper.prices.push_back(payout);
    if (type == TournamentPrizeType::PhysicalGoods) wrapper.prices.push_back(goods);
    wrapper.prices.back()->prizeType = type;
  }
  return wrapper;
}
}  // namespace

TEST(TournamentFacts, APayoutIsThatOfThePlayersTier) {
  TournamentData tournament;
  EXPECT_EQ(TournamentFacts::PayoutFor(tournament, Tier::Pro), 0);
  const auto add = [&](Tier tier, int purse) {
    tournament.prizes.push_back(Prizes(tier, {{"1", purse}}, TournamentPrizeType::Credits));
  };
  add(Tier::Amateur, 100);
  add(Tier::Pro, 200);
  add(Tier::Master, 300);
  EXPECT_EQ(TournamentFacts::PayoutFor(tournament, Tier::Pro), 200);
  EXPECT_EQ(TournamentFacts::PayoutFor(tournament, Tier::TourPro), 0) << "a tier without prizes should have no payout";
  EXPECT_EQ(TournamentFacts::PayoutFor(tournament, Tier::Hack), 300)
      << "a player below all tiers should get the last payout";
  EXPECT_EQ(TournamentFacts::PayoutFor(tournament, Tier::Legend), 100)
      << "a player above all tiers should get the first payout";
}

TEST(TournamentFacts, PhysicalPrizesCountForEveryWinningPlace) {
  TournamentData tournament;
  tournament.isGiftPrize = true;
  // The first place counts 100 and the four places from 2 to 5 count 25 each: 100 + 4 * 25 = 200.
  // The reversed range and the one without a readable start add nothing.
  tournament.prizes = {
      Prizes(Tier::Default, {{"1", 100}, {"2-5", 25}, {"9-6", 7}, {"?-8", 7}}, TournamentPrizeType::PhysicalGoods)};
  EXPECT_EQ(TournamentFacts::PayoutFor(tournament, Tier::Default), 200);
  tournament.isGiftPrize = false;
  EXPECT_EQ(TournamentFacts::PayoutFor(tournament, Tier::Default), 0);
}

TEST(TournamentFacts, TheCurrentRoundMayBeMissing) {
  TournamentDataExpanded tournament;
  EXPECT_FALSE(TournamentFacts::CurrentRound(tournament));
  tournament.rounds.resize(2);
  // Rounds are numbered from 1, and 0 also means the first: 0 and 1 give rounds[0], 2 gives
  // rounds[1].
  for (const auto& [current, place] : {std::pair{0, 0}, {1, 0}, {2, 1}}) {
    tournament.currentRound = current;
    EXPECT_EQ(TournamentFacts::CurrentRound(tournament), &tournament.rounds[std::size_t(place)]) << current;
  }
  tournament.currentRound = 3;
  EXPECT_FALSE(TournamentFacts::CurrentRound(tournament));
}

TEST(TournamentFacts, ARankingIsSecretUntilEverybodyIsInAndThePlayerHasPlayed) {
  using Status = PlayerTournamentStatus;
  const DateTime unknown, past = DateTime::UtcNow() - TimeSpan::FromHours(1), coming = past + TimeSpan::FromHours(2);
  const struct {
    int players;
    DateTime signupEnd;
    Status status;
    // A field is complete with 16 of 16 players or once signup has ended; an unknown end doesn't
    // count as ended. The ranking opens up when the field is complete and the player has played,
    // or when the status is Over.
    bool isComplete, isSecret;
  } rows[] = {{16, coming, Status::Played, true, false},       {16, coming, Status::NeedsToPlay, true, true},
              {15, coming, Status::Played, false, true},       {15, past, Status::Played, true, false},
              {15, unknown, Status::NeedsToPlay, false, true}, {15, unknown, Status::Over, false, false}};
  for (const auto& row : rows) {
    SCOPED_TRACE(&row - rows);
    ReadyGoTournamentData tournament;
    tournament.maxPlayers = 16;
    tournament.currentPlayers = row.players;
    tournament.utcSignupEnd = row.signupEnd;
    EXPECT_EQ(TournamentFacts::IsFieldComplete(tournament), row.isComplete);
    EXPECT_EQ(TournamentFacts::IsRankingSecret(tournament, row.status), row.isSecret);
  }
}

TEST(TournamentFacts, DatesUseTheDevicesTimeZone) {
  StringTable::SetLanguageByCode("en");
  const DeviceTimeZone losAngeles("PST8");
  TournamentData tournament;
  // The zone is eight hours behind UTC, so this is still 19:00 on February 29, as 2028 is a leap
  // year.
  tournament.endDate = DateTime(2028, 3, 1, 3, 0, 0, DateTime::Kind::Utc);
  EXPECT_EQ(TournamentFacts::EndDate(tournament), "February 29");
  EXPECT_EQ(TournamentLogic::SetDate(tournament.endDate), "Feb 29");
}
