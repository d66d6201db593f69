/*
 * Fills the two stake panels with formatted amounts. The match panel works out its fee from the
 * game type and the wager, while the skins panel shows the figures of the welcome event unchanged.
 */
#include "multiplayer/lobby/handshake/GameModeHandShakeInteractionPanels.h"

#include "engine/data/Conversion.h"
#include "multiplayer/settings/GameModeLogic.h"
#include "net/events/StakeEvents.h"

PANEL(CreateGameModeHandShakeInteractionPanel, GameModeHandShakeInteractionPanel,
      "GameModes/GameModeHandShakeInteractionPanel", BaseWidth)
PANEL(CreateGameModeSkinsHandshakeInteractionPanel, GameModeSkinsHandshakeInteractionPanel,
      "GameModes/GameModeSkinsHandshakeInteractionPanel", BaseWidth)

void GameModeHandShakeInteractionPanel::Init(GameType gameType, int wagerAmount) {
  // The fee is part of the wager, not added to it: a wager of 100 with a fee of 10 shows 90, 10
  // and 100.
  const int fee = GameModeLogic::WagerFee(gameType, wagerAmount);
  challengeAmount->SetText(ToText(wagerAmount - fee, "N0"));
  feeAmount->SetText(ToText(fee, "N0"));
  totalAmount->SetText(ToText(wagerAmount, "N0"));
}

void GameModeSkinsHandshakeInteractionPanel::Init(const WelcomeEvent& welcomeEvent) {
  skinValuePerHole->SetText(ToText(welcomeEvent.skinValuePerHole, "N0"));
  totalAmount->SetText(ToText(welcomeEvent.totalSkinsChallengeAmount, "N0"));
  feeAmount->SetText(ToText(welcomeEvent.jexFee, "N0"));
  creditsNeeded->SetText(ToText(welcomeEvent.creditsNeededToPlay, "N0"));
}
