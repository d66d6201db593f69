/*
 * Checks the typed stake against the limits for the game type and shows what it costs. Each edit,
 * each Init and the arrival of the server's values lead to Evaluate, which first tells the
 * listeners of IsValidWager and then refreshes the message and the three amounts.
 */
#include "multiplayer/settings/GameModeWagerEntry.h"

#include "engine/data/Conversion.h"
#include "multiplayer/settings/GameModeLogic.h"
#include "state/session/SessionLogic.h"

void GameModeWagerEntry::Created() {
  ShowAmounts(0, 0, 0);
  wagerInput->onChange.Add(this, [this](TextInput*) { Evaluate(); });
}
// Shows the limits once the server's values have arrived.
void GameModeWagerEntry::Update() {
  if (!knowsLimits && !SessionLogic::NeedsChallengeValues()) ShowLimits();
}

void GameModeWagerEntry::Init(GameType type, MpGameIdentifier::HoleGroup holes) {
  gameType = type;
  holeGroup = holes;
  ShowLimits();
}
void GameModeWagerEntry::ShowLimits() {
  // Stays false while the values are still needed, so Update calls this again once they are there.
  knowsLimits = !SessionLogic::NeedsChallengeValues();
  minWagerValue = GameModeLogic::MinWagerAmount(gameType);
  maxWagerValue = GameModeLogic::MaxWagerAmount(gameType);
  minWagerAmount->SetText(ToText(minWagerValue, "N0"));
  maxWagerAmount->SetText(ToText(maxWagerValue, "N0"));
  Evaluate();
}

void GameModeWagerEntry::Evaluate() {
  // Text that is no number counts as 0.
  const int wager = FromText<std::int32_t>(wagerInput->Value()).value_or(0);
  const bool isValid = knowsLimits && wager >= minWagerValue && wager <= maxWagerValue;
  IsValidWager.Raise(isValid, wager);
  // Without known limits no wager is valid, yet the message stays hidden because nothing can be
  // judged.
  outOfRangeMessage->SetActive(knowsLimits && !isValid);
  if (!isValid) return ShowAmounts(0, 0, 0);
  const int credits = GameModeLogic::CreditsNeededToPlay(gameType, holeGroup, wager);
  // With 100 credits and a fee of 10, a match shows 100, 10 and 90. For other types, 110 credits
  // and a fee of 10 show 100, 10 and 110.
  const int taken = GameModeLogic::WagerFee(gameType, wager);
  // The fee of a match comes out of the wager, that of skins is paid in addition.
  gameType == GameType::MatchPlay ? ShowAmounts(credits, taken, credits - taken)
                                  : ShowAmounts(credits - taken, taken, credits);
}
void GameModeWagerEntry::ShowAmounts(int challenge, int feeTaken, int total) {
  challengeAmount->SetText(ToText(challenge, "N0"));
  fee->SetText(ToText(feeTaken, "N0"));
  totalAmount->SetText(ToText(total, "N0"));
}
