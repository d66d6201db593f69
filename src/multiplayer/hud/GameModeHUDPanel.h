#pragma once
#include "engine/ui/layout/Table.h"
#include "multiplayer/hud/MPHUDPanel.h"
#include "multiplayer/hud/PlayerHUDEntry.h"

// A row for each player who is still in the game: the signed-in one first, or partners together.
class GameModeHUDPanel final : public MPHUDPanel {
 public:
  Ref<ClickListener> CreateClickListener() const override;
  void Init() override;
  void Refresh() override;
  void MultiplayerClockActive(bool isActive) override;

 private:
  void UpdateEntries(bool isClockActive, bool isRefresh);

  Part<GameModeHudEntry> mpEntryTemplate{this, "mpEntryTemplate"};
  Part<Table> playersTable{this, "playersTable"};
  std::vector<Ref<GameModeHudEntry>> hudEntries;
};
Ref<GameModeHUDPanel> CreateGameModeHUDPanel();
