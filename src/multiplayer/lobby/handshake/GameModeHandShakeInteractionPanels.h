#pragma once
#include "core/terms/GameType.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct WelcomeEvent;

// What a match is played for, and what the house keeps of it.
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

// What each hole of a game of skins is played for, and what the player needs for all of them.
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
