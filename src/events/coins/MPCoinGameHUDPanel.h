#pragma once
#include "multiplayer/hud/MPHUDPanel.h"
#include "multiplayer/hud/PlayerHUDEntry.h"

// The two players of a game for coins, on a side each.
class MPCoinGameHUDPanel final : public MPHUDPanel {
 public:
  Ref<ClickListener> CreateClickListener() const override;
  void Init() override;
  void Refresh() override;
  void MultiplayerClockActive(bool isActive) override;

 private:
  Ref<MultiplayerHUDEntry> AddEntry(GameObject* position, const PlayerHUDEntry::Session& session);
  void ShowBuffs();
  void UpdateEntries(bool isClockActive, bool isRefresh);

  Part<MultiplayerHUDEntry> mpEntryTemplate{this, "mpEntryTemplate"};
  Part<GameObject> playerPosition1{this, "playerPosition1"};
  Part<GameObject> playerPosition2{this, "playerPosition2"};
  Part<GameObject> buffLocator{this, "buffLocator"};  // temporary bonuses of the signed-in player
  Part<PlayTween> player2TurnTween{this, "player2TurnTween"};
  Ref<MultiplayerHUDEntry> player1, player2;  // the signed-in player first
};
Ref<MPCoinGameHUDPanel> CreateMPCoinGameHUDPanel();
