#pragma once
#include "core/NotBuilt.h"
#include "multiplayer/hud/MPHUDPanel.h"
#include "multiplayer/hud/PlayerHUDEntry.h"

// The two players of a game for coins.
class MPCoinGameHUDPanel final : public MPHUDPanel {
 public:
  void Init() override {
    MPHUDPanel::Init();
    NotBuilt("coin rooms: the players in the HUD");
  }

 private:
  Part<MultiplayerHUDEntry> mpEntryTemplate{this, "mpEntryTemplate"};
};
Ref<MPCoinGameHUDPanel> CreateMPCoinGameHUDPanel();
