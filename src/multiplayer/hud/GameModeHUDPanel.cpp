/*
 * Builds the rows from the game's sessions and keeps them current. Init creates one from the
 * template for each player still in, and both Refresh and the clock go through UpdateEntries,
 * which drops players who have left before it updates the rest.
 */
#include "multiplayer/hud/GameModeHUDPanel.h"

#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"
#include "multiplayer/game/GameModeTeamLogic.h"
#include "state/game/GameLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateGameModeHUDPanel, GameModeHUDPanel, "GameModes/GameModeHudPanel", BaseWidth)

void GameModeHUDPanel::Init() {
  MPHUDPanel::Init();
  auto players = GameModeTeamLogic::StandardPlayers();
  if (GameLogic::IsAlternateShot()) {
    // Replaces the standard order, so that partners get adjacent rows.
    const auto byTeam = GameModeTeamLogic::AltShotPlayersByTeam();
    players.assign(byTeam.begin(), byTeam.end());
  }
  for (const auto& session : players) {
    if (!session || IsOut(*session)) continue;
    const auto entry = Instantiate(mpEntryTemplate, playersTable->gameObject);
    hudEntries.push_back(entry);
    // The row is already in the list, so the names start at "Player 1".
    entry->gameObject->name = Format("Player {0}", {hudEntries.size()});
    entry->Init(session);
  }
}

Ref<ClickListener> GameModeHUDPanel::CreateClickListener() const {
  const auto clicks = MPHUDPanel::CreateClickListener();
  for (const auto& entry : hudEntries) clicks->Append(entry->CreateClickListener());
  return clicks;
}

// Updates the figures but leaves a running clock alone.
void GameModeHUDPanel::Refresh() { UpdateEntries(false, true); }

void GameModeHUDPanel::MultiplayerClockActive(bool isActive) {
  UpdateEntries(isActive, false);
  if (isActive) SignalTurn();
}

void GameModeHUDPanel::UpdateEntries(bool isClockActive, bool isRefresh) {
  std::erase_if(hudEntries, [](const auto& entry) {
    const bool isOut = IsOut(*entry->playerSession);
    // Destroys the row's object too, since erasing the entry only drops this list's reference.
    if (isOut) entry->gameObject->Destroy();
    return isOut;
  });
  for (const auto& entry : hudEntries) entry->UpdatePlayer(entry->playerSession, isClockActive, isRefresh);
}
