/*
 * Runs the display of a two-player coin game with one entry for each side, both made from the same
 * template. Init creates the entries, and Refresh and MultiplayerClockActive then pass through
 * UpdateEntries, which updates both and moves the opponent's side. Those two use the entries
 * without a check, so Init has to come first.
 */
#include "events/coins/MPCoinGameHUDPanel.h"

#include "engine/ui/Widget.h"
#include "engine/ui/templates/Template.h"
#include "play/hud/BuffRotationEntry.h"
#include "state/game/GameLogic.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateMPCoinGameHUDPanel, MPCoinGameHUDPanel, "MPHUDPanel", BaseWidth)

void MPCoinGameHUDPanel::Init() {
  MPHUDPanel::Init();
  player1 = AddEntry(playerPosition1, GameLogic::LocalMultiplayerSession());
  player2 = AddEntry(playerPosition2, GameLogic::FindRemoteSession());
  ShowBuffs();
}

void MPCoinGameHUDPanel::ShowBuffs() {
  const auto buffs = Instantiate<BuffRotationEntry>("BuffRotation", buffLocator);
  // The entries are set up before HasEntries is asked. Without any, the whole place is hidden.
  buffs->InitForHUD();
  buffLocator->SetActive(buffs->HasEntries());
}

void MPCoinGameHUDPanel::Refresh() {
  UpdateEntries(false, true);
  // On the green, the buffs move down to make room for the display of the green's speed.
  constexpr float heightOfGreenSpeed = 46;
  // Set on each refresh, with 0 as well, so that the buffs go back up when the distance is no
  // longer in feet.
  buffLocator->Find<Widget>()->MoveFromPlace({0, GameLogic::DistanceIsInFeet() ? -heightOfGreenSpeed : 0});
}

Ref<MultiplayerHUDEntry> MPCoinGameHUDPanel::AddEntry(GameObject* position, const PlayerHUDEntry::Session& session) {
  auto entry = Instantiate(mpEntryTemplate, position);
  entry->Init(session);
  return entry;
}

Ref<ClickListener> MPCoinGameHUDPanel::CreateClickListener() const {
  const auto clicks = MPHUDPanel::CreateClickListener();
  for (const auto& entry : {player1, player2}) {
    // The entries are null until Init has run; the listener then covers only the buttons of the
    // base panel.
    if (entry) clicks->Append(entry->CreateClickListener());
  }
  return clicks;
}

void MPCoinGameHUDPanel::MultiplayerClockActive(bool isActive) {
  // The entries are updated first, and the turn is signalled only when the clock starts.
  UpdateEntries(isActive, false);
  if (isActive) SignalTurn();
}

void MPCoinGameHUDPanel::UpdateEntries(bool isClockActive, bool isRefresh) {
  for (const auto& entry : {player1, player2}) entry->UpdatePlayer(entry->playerSession, isClockActive, isRefresh);
  static constexpr int turn = 31;  // moves the opponent forward
  // Forward on the opponent's turn and back otherwise. The turn is read after both entries have
  // been updated.
  PlayTweenHelper::PlayTweenGroup(
      player2TurnTween, turn, player2->isPlayersTurn ? PlayTween::Direction::Forward : PlayTween::Direction::Reverse,
      false);
}
