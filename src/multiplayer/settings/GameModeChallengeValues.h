#pragma once
#include "net/api/multiplayer/GetChallengeValuesRequest.h"

// The limits and fees of wagers in custom games, in credits.
class GameModeChallengeValues {
 public:
  void SetChallengeValues(const GetChallengeValuesResponse& reply) { amounts = reply; }

  // Match play
  int MinChallengeValue() const { return amounts.challengeMinAmountSet; }
  int MaxChallengeValue() const { return amounts.challengeMaxAmountSet; }
  int ChallengeRateTaken() const { return amounts.challengeRateTaken; }
  int MinChallengeAmountTaken() const { return amounts.challengeMinAmountTaken; }
  int MaxChallengeAmountTaken() const { return amounts.challengeMaxAmountTaken; }

  // Skins, for each hole
  int MinSkinsChallengeValue() const { return amounts.skinsChallengeMinAmountPerHole; }
  int MaxSkinsChallengeValue() const { return amounts.skinsChallengeMaxAmountPerHole; }
  int GetSkinsChallengeWagerFee(int wager) const;  // -1: not a valid wager

 private:
  GetChallengeValuesResponse amounts;
};
