#pragma once
#include "core/terms/GameType.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct WelcomeEvent;

// Stake and fee of a match, which the guest accepts or declines.
class GameModeHandShakeInteractionPanel final : public BasePanel {
 public:
  void Init(GameType gameType, int wagerAmount);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(acceptButton, declineButton); }

  Part<Button> acceptButton{this, "acceptButton"};
  Part<Button> declineButton{this, "declineButton"};

 private:
  Part<Label> challengeAmount{this, "challengeAmount"};
  Part<Label> feeAmount{this, "feeAmount"};
  Part<Label> totalAmount{this, "totalAmount"};
};

// Stake of a skins game: the value of each hole, and the credits needed for all holes.
class GameModeSkinsHandshakeInteractionPanel final : public BasePanel {
 public:
  void Init(const WelcomeEvent& welcomeEvent);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(acceptButton, declineButton); }

  Part<Button> acceptButton{this, "acceptButton"};
  Part<Button> declineButton{this, "declineButton"};

 private:
  Part<Label> skinValuePerHole{this, "skinValuePerHole"};
  Part<Label> totalAmount{this, "totalAmount"};
  Part<Label> feeAmount{this, "feeAmount"};
  Part<Label> creditsNeeded{this, "creditsNeeded"};
};

Ref<GameModeHandShakeInteractionPanel> CreateGameModeHandShakeInteractionPanel();
Ref<GameModeSkinsHandshakeInteractionPanel> CreateGameModeSkinsHandshakeInteractionPanel();
