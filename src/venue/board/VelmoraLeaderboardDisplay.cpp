#include "venue/board/VelmoraLeaderboardDisplay.h"

#include "core/text/Extensions.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/draw/Marks.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/hud/HUDPanel.h"
#include "play/texts/PanelLogicPlay.h"
#include "state/game/GameLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/room/VelMoraRoomCommand.h"

// ---- A player

void VelmoraHUDEntry::Show(const VelmoraShotSession* shots, int place) {
  gameObject->SetActive(shots != nullptr);
  if (!shots) return;
  const Player& player = *shots->player;
  ownRow->SetActive(PlayerLogic::PlayerIsYou(player.userId));
  playerName->SetText(WithoutMarks(player.username));
  playerScore->SetText(std::to_string(shots->totalScore));
  shotCount->SetText(std::to_string(shots->CurrentShot()));
  rank->SetText(std::to_string(place) + PanelLogic::PlacementSuffix(place));
  if (const auto* color = VelMoraLogic::FindColorDef(player.userId)) {
    for (Widget* sprite : colorSprite) sprite->SetColor(HexColorHelper::HexToRGB(color->chatMessageColor));
  }
  if (std::exchange(userId, player.userId) == player.userId) return;
  ImageLoader::Load(this, player.DisplayImageUrl(), profileImage, ImageLoader::SetActive);
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player.region + ".png"), flagTexture);
}

// ---- The board

void VelmoraLeaderboardDisplay::Started() {
  VelMoraRoomCommand::onRoomNotify->Add(this, &VelmoraLeaderboardDisplay::OnRoomNotify);
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.Add(this, [this](SwingMeterParameters&, int flags) {
    using Flags = SwingMeterParameters::EventFlags;
    if (flags & Flags::Active) HideDisplay(true);
    if (flags & (Flags::Inactive | Flags::StartDownSwing)) HideDisplay(false);
  });
  ClearDisplay();
}
void VelmoraLeaderboardDisplay::Destroyed() {
  VelMoraRoomCommand::onRoomNotify->RemoveAll(this);
  if (GameLogic::HasGameSession()) GameLogic::ActiveSession().swingMeterParameters->onUpdate.RemoveAll(this);
}

void VelmoraLeaderboardDisplay::SetHudPanel(HUDPanel* panel) {
  hudPanel = panel;
  HideDisplay(false);
}
void VelmoraLeaderboardDisplay::HideDisplay(bool hide) { rows->SetAlpha(hide ? 0 : 1); }

void VelmoraLeaderboardDisplay::ToggleViewMode() {
  currentViewMode = currentViewMode == ViewMode::Normal ? ViewMode::ViewAll : ViewMode::Normal;
  UpdatePositions();
}

void VelmoraLeaderboardDisplay::UpdatePositions() {
  auto ranking = VelMoraLogic::Session()->SortedShotSessions();
  std::vector<std::pair<const VelmoraShotSession*, int>> shown;
  bool hasOther = false;
  for (std::size_t i = 0; i < ranking.size(); ++i) {
    const bool isOwn = PlayerLogic::PlayerIsYou(ranking[i]->player->userId);
    const bool isBestOther = !isOwn && !std::exchange(hasOther, hasOther || !isOwn);
    if (currentViewMode == ViewMode::ViewAll || isOwn || isBestOther) shown.emplace_back(&*ranking[i], int(i) + 1);
  }
  for (std::size_t i = 0; i < hudEntries.size(); ++i) {
    i < shown.size() ? hudEntries[i]->Show(shown[i].first, shown[i].second) : hudEntries[i]->Show(nullptr, 0);
  }
}

void VelmoraLeaderboardDisplay::ClearDisplay() {
  for (const auto& entry : hudEntries) entry->Show(nullptr, 0);
}

void VelmoraLeaderboardDisplay::OnRoomNotify(VenueRoomNotification notification) {
  using enum VenueRoomNotification;
  if (notification == Active) {
    currentViewMode = ViewMode::Normal;
    HideDisplay(false);
  }
  if (VelMoraLogic::IsGameActive() &&
      (notification == Active || notification == PlayerJoined || notification == PlayerRemoved)) {
    UpdatePositions();
  }
}
