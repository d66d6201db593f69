/*
 * Keeps one row per player of the room and moves the rows as scores, players or the view change.
 * Room notifications drive it: a game's start rebuilds the board, while joining and leaving update
 * the existing rows. Rows hold a copy of the score, which UpdatePositions refreshes, and Arrange
 * then sorts by these copies and places the rows. Hiding works by transparency, for single rows as
 * well as for the whole grid during a swing.
 */
#include "venue/board/VelmoraLeaderboardDisplay.h"

#include "core/text/Extensions.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/Template.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/hud/HUDPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/room/VenueRoom.h"

// ---- A player

void VelmoraHUDEntry::SetPlayerSession(const std::shared_ptr<const VelmoraShotSession>& session) {
  shotSession = session;
  // Needs the session assigned above. A waiting player goes straight to SetPlayer and keeps the
  // score of -1.
  ReadScore();
  SetPlayer(session->player);
}
void VelmoraHUDEntry::SetPlayer(const std::shared_ptr<const Player>& shown) {
  player = shown;
  ownRow->SetActive(PlayerLogic::PlayerIsYou(player->userId));
  playerName->SetText(player->username);
  LoadImages();
}
void VelmoraHUDEntry::LoadImages() {
  ImageLoader::Load(this, player->DisplayImageUrl(), profileImage, ImageLoader::SetActive);
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player->region + ".png"), flagTexture);
}
void VelmoraHUDEntry::ReadScore() {
  if (!shotSession) return;
  // Copied, not read when drawn: the session may already count a ball that is still in the air. A
  // change of view or a new player then rearranges the board without giving away its points.
  score = shotSession->totalScore;
  shots = shotSession->CurrentShot();
}

void VelmoraHUDEntry::UpdateData(int place) {
  if (const auto* color = VelMoraLogic::FindColorDef(player->userId)) {
    for (Widget* sprite : colorSprite) sprite->SetColor(HexColorHelper::HexToRGB(color->chatMessageColor));
  }
  // A row without a session shows the waiting part and needs neither shots nor a place.
  waitingParent->SetActive(!shotSession);
  scoreParent->SetActive(bool(shotSession));
  playerScore->SetText(shotSession ? ToText(score, "N0") : "");
  if (!shotSession) return;
  shotCount->SetText(std::to_string(shots));
  rank->SetText(IntExtension::ToOrdinal(place));
}

// A moving row passes in front of the others.
void VelmoraHUDEntry::MoveTo(int slot, bool immediately) {
  constexpr float height = 58, seconds = 0.3F;
  Widget* const widget = gameObject->Find<Widget>();
  // Slot 2 moves to a height of -116 and has depth 12 on the way. The depth goes back to 0 at the
  // end, so that the next moving row can pass in front.
  widget->SetDepth(slot + 10);
  auto* move = TweenPosition::BeginAside(gameObject, immediately ? 0 : seconds, {0, -height * float(slot)});
  move->OnceFinished(this, [widget] { widget->SetDepth(0); });
}
void VelmoraHUDEntry::Hide(bool isHidden) { TweenAlpha::Begin(gameObject, 0.25F, isHidden ? 0 : 1); }

// ---- The board

void VelmoraLeaderboardDisplay::Created() {
  VenueRoom::onRoomNotify->Add(this, &VelmoraLeaderboardDisplay::OnRoomNotify);
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.Add(this, [this](SwingMeterParameters&, int flags) {
    using Flags = SwingMeterParameters::EventFlags;
    // If one update carries flags for both cases, the second check has the last word and the board
    // is shown.
    if (flags & Flags::Active) HideDisplay(true);
    if (flags & (Flags::Inactive | Flags::StartDownSwing)) HideDisplay(false);
  });
  PlayerLogic::CurrentPlayer()->onPlayerUpdate.Add(this, [this](const Player& changed) {
    for (const auto& entry : hudEntries) {
      // Compared by user id, so other rows don't reload their pictures.
      if (entry->ShownPlayer().userId == changed.userId) entry->LoadImages();
    }
  });
}
void VelmoraLeaderboardDisplay::Destroyed() {
  VenueRoom::onRoomNotify->RemoveAll(this);
  // The game session may be gone before the board, and then there is nothing to unsubscribe from.
  if (GameLogic::HasGameSession()) GameLogic::ActiveSession().swingMeterParameters->onUpdate.RemoveAll(this);
}

void VelmoraLeaderboardDisplay::OnRoomNotify(VenueRoomNotification notification) {
  using enum VenueRoomNotification;
  // In an open room, players who have left stay on the board until somebody joins.
  const bool isRemoval = notification == PlayerRemoved && VelMoraLogic::IsGameActive();
  // Joining also goes through the removal, which is when rows of players who left earlier
  // disappear.
  if (isRemoval || notification == PlayerJoined) RemoveUpdatePlayerEntries();
  if (notification != Active) return;
  currentViewMode = ViewMode::Normal;
  // UpdatePlayers skips players who already have a row. Without clearing first, their rows would
  // keep the last game's session, or go on waiting.
  ClearDisplay();
  UpdatePlayers(true);
  HideDisplay(false);
}

void VelmoraLeaderboardDisplay::SetHudPanel(HUDPanel* panel) {
  hudPanel = panel;
  // Catches up on the count, since ShowPlayerCount does nothing until a panel is set.
  ShowPlayerCount();
  HideDisplay(false);
}
void VelmoraLeaderboardDisplay::HideDisplay(bool hide) { TweenAlpha::Begin(grid, 0.18F, hide ? 0 : 1); }

void VelmoraLeaderboardDisplay::ToggleViewMode() {
  currentViewMode = currentViewMode == ViewMode::Normal ? ViewMode::ViewAll : ViewMode::Normal;
  Arrange();
}

void VelmoraLeaderboardDisplay::UpdatePositions() {
  // Refreshes the copied scores before sorting; the other callers of Arrange leave the existing
  // rows' copies as they are.
  for (const auto& entry : hudEntries) entry->ReadScore();
  Arrange();
}

// Sorts the players like the final scores. The normal view only shows the player and the best opponent.
void VelmoraLeaderboardDisplay::Arrange(bool immediately) {
  std::ranges::sort(hudEntries, [](const auto& one, const auto& other) {
    // Waiting players have -1 and so come after a player with 0 points.
    if (one->GetPlayerScore() != other->GetPlayerScore()) return one->GetPlayerScore() > other->GetPlayerScore();
    return IsBefore(other->ShownPlayer().username, one->ShownPlayer().username);
  });
  int place = 0, slot = 0;
  bool showsOther = false;
  for (const auto& entry : hudEntries) {
    entry->UpdateData(++place);
    const bool isOwn = PlayerLogic::PlayerIsYou(entry->ShownPlayer().userId);
    // The order of the tests matters: the player's own row doesn't use up showsOther, so the first
    // opponent in the list does. With Ann 500, you 300 and Bob 100, the normal view puts Ann in
    // slot 0 and you in slot 1, and hides Bob, who still has place 3.
    const bool isShown = currentViewMode == ViewMode::ViewAll || isOwn || !std::exchange(showsOther, true);
    entry->Hide(!isShown);
    // Hidden rows take no slot, which leaves no gap between the visible ones.
    if (isShown) entry->MoveTo(slot++, immediately);
  }
}

// ---- The players on the board

void VelmoraLeaderboardDisplay::UpdatePlayers(bool immediately) {
  const VelmoraGameSession& room = *VelMoraLogic::Session();
  // A copy, so that adding the player doesn't change the room's list of opponents.
  auto players = room.opponents;
  players.push_back(PlayerLogic::CurrentPlayer());
  for (const auto& player : players) {
    if (PanelContainsPlayer(player->userId)) continue;
    // Null is a normal case here: somebody who came during a game has no session yet and gets a
    // waiting row.
    const auto session = room.GetShotSession(player->userId);
    if (session) {
      AddPlayerShotSession(session);
    } else {
      AddWaitingPlayer(player);
    }
  }
  ShowPlayerCount();
  Arrange(immediately);
}
void VelmoraLeaderboardDisplay::AddPlayerShotSession(const std::shared_ptr<const VelmoraShotSession>& session) {
  hudEntries.push_back(Instantiate(entryPrefab, grid));
  hudEntries.back()->SetPlayerSession(session);
}
void VelmoraLeaderboardDisplay::AddWaitingPlayer(const std::shared_ptr<const Player>& player) {
  hudEntries.push_back(Instantiate(entryPrefab, grid));
  hudEntries.back()->SetPlayer(player);
}
bool VelmoraLeaderboardDisplay::PanelContainsPlayer(const std::string& userId) const {
  return std::ranges::any_of(hudEntries, [&](const auto& entry) { return entry->ShownPlayer().userId == userId; });
}

void VelmoraLeaderboardDisplay::RemoveUpdatePlayerEntries() {
  const auto& others = VelMoraLogic::Session()->opponents;
  std::erase_if(hudEntries, [&](const auto& entry) {
    const std::string& userId = entry->ShownPlayer().userId;
    // The opponents don't include the player, whose own row has to be kept separately.
    const bool isThere = PlayerLogic::PlayerIsYou(userId) ||
                         std::ranges::any_of(others, [&](const auto& player) { return player->userId == userId; });
    // Erasing drops just the reference from the list; the row's object must be destroyed as well.
    if (!isThere) entry->gameObject->Destroy();
    return !isThere;
  });
  // Adds rows for newcomers after the removal, then closes the gaps with an animation.
  UpdatePlayers(false);
}
void VelmoraLeaderboardDisplay::ClearDisplay() {
  // The list is emptied before the rows are destroyed, so the count reported below is 0.
  for (const auto& entry : std::exchange(hudEntries, {})) entry->gameObject->Destroy();
  ShowPlayerCount();
}

// Two players always fit; the other view needs at least three.
void VelmoraLeaderboardDisplay::ShowPlayerCount() {
  if (hudPanel) hudPanel->venue->ShowViewButton(hudEntries.size() > 2, int(hudEntries.size()));
}
