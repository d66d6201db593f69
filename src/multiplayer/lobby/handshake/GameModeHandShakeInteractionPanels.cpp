#include "multiplayer/lobby/handshake/GameModeHandShakeInteractionPanels.h"

#include "multiplayer/settings/GameModeLogic.h"
#include "net/events/GameEvents.h"
#include "net/events/StakeEvents.h"

PANEL(CreateGameModeHandShakeInteractionPanel, GameModeHandShakeInteractionPanel,
      "GameModes/GameModeHandShakeInteractionPanel", BaseWidth)
PANEL(CreateGameModeSkinsHandshakeInteractionPanel, GameModeSkinsHandshakeInteractionPanel,
      "GameModes/GameModeSkinsHandshakeInteractionPanel", BaseWidth)

void GameModeHandShakeInteractionPanel::Init(GameType gameType, int wagerAmount) {
  const int fee = GameModeLogic::WagerFee(gameType, wagerAmount);
  challengeAmount->SetText(std::to_string(wagerAmount - fee));
  feeAmount->SetText(std::to_string(fee));
  totalAmount->SetText(std::to_string(wagerAmount));
}

void GameModeSkinsHandshakeInteractionPanel::Init(const WelcomeEvent& welcomeEvent) {
  skinValuePerHole->SetText(std::to_string(welcomeEvent.skinValuePerHole));
  totalAmount->SetText(std::to_string(welcomeEvent.totalSkinsChallengeAmount));
  feeAmount->SetText(std::to_string(welcomeEvent.jexFee));
  creditsNeeded->SetText(std::to_string(welcomeEvent.creditsNeededToPlay));
}
