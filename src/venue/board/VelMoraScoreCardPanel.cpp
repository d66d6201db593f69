#include "venue/board/VelMoraScoreCardPanel.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/Extensions.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/draw/Marks.h"
#include "engine/ui/templates/Template.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"
#include "ui/PanelFactory.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"

PANEL(CreateVelMoraScoreCardPanel, VelMoraScoreCardPanel, "VelmoraScorecardPanel", BaseWidth)

// ---- A player

void VelMoraScoreEntry::Init(const VelmoraShotSession& shots, int position) {
  const Player& player = *shots.player;
  const bool isOver = !VelMoraLogic::IsGameActive();
  positionLabel->SetText(std::to_string(position));
  playerNameLabel->SetText(WithoutMarks(player.username));
  totalScoreLabel->SetText(std::to_string(shots.totalScore));
  glowEffect->SetActive(PlayerLogic::PlayerIsYou(player.userId));
  ImageLoader::Load(this, player.mobileImageUrl, profileTexture, ImageLoader::SetActive);
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player.region + ".png"), playerFlag);
  if (const auto* color = VelMoraLogic::FindColorDef(player.userId)) {
    for (Widget* sprite : colorSprite) sprite->SetColor(HexColorHelper::HexToRGB(color->chatMessageColor));
  }
  for (std::size_t i = 0; i < scoresLabel.size(); ++i) {
    const VelMoraShot* shot = i < shots.shotResults.size() ? &shots.shotResults[i] : nullptr;
    const int points = shot ? shot->scoreResult.score : 0;
    const bool isDouble = shot && shot->scoreResult.bonusMultiplier >= 1;
    scoresLabel[i]->SetText(shot ? std::to_string(points) : "");
    circles[i]->gameObject->SetActive(shot || isOver);
    circles[i]->SetColor(isDouble ? Color::FromBytes(217, 153, 27)
                         : points ? Color::FromBytes(38, 88, 106)
                                  : Color::FromBytes(23, 65, 80));
  }
  if (VelMoraLogic::Session()->shotSessionComplete) UpdateGameEndResult(player.userId);
}

void VelMoraScoreEntry::UpdateGameEndResult(const std::string& userId) {
  const auto GetCommaDelimitedNumber = [](std::int64_t number) {
    return StringHelper::GetCommaDelimitedNumber(number);
  };
  const auto& end = VelMoraLogic::Session()->velMoraGameEndResult;
  if (!end) return;  // the time isn't up yet
  const auto row = std::ranges::find(end->results, userId, &VelmoraGameEndEvent::GameResultData::userId);
  if (row == end->results.end()) return DebugUtils::LogError("No end game results for player : " + userId);
  statsEarnedLabel->SetText(GetCommaDelimitedNumber(row->coinsEarned));
  statsLastWeekLabel->SetText(GetCommaDelimitedNumber(row->coinsEarnedWeek));
  statsStandingLabel->SetText(row->rank == -1 ? ZuzuStrings::NA() : "#" + GetCommaDelimitedNumber(row->rank + 1));
  totalScoreLabel->SetText(row->score);
}

void VelMoraScoreEntry::ShowEndGame(bool isShown) {
  statsParent->SetActive(isShown);
  scoresParent->SetActive(!isShown);
}

// ---- The card

void VelMoraScoreCardPanel::Init(bool inGame) {
  isInGame = inGame;
  const VelmoraGameSession& room = *VelMoraLogic::Session();
  const bool isOver = !VelMoraLogic::IsGameActive();
  shareButton->gameObject->SetActive(!isOver);
  gameState->SetText(StringTable::GetString(isOver ? "quon.finalscore" : "quon.currentscore"));
  for (const auto& shots : room.SortedShotSessions()) {
    entries.push_back(Instantiate(scoreCardEntryPrefab, playerEntries));
    entries.back()->Init(*shots, int(entries.size()));
  }
  toggleButton->gameObject->SetActive(isOver && room.velMoraGameEndResult.has_value());
  mainMenuButton->gameObject->SetActive(!inGame);
  HideGameTimer();
  ShowEndGame(false);
}
Ref<ClickListener> VelMoraScoreCardPanel::CreateClickListener() const {
  return ListenTo(continueButton, shareButton, mainMenuButton, rematchButton, leaderboardButton, toggleButton);
}
void VelMoraScoreCardPanel::ShowEndGame(bool isShown) {
  showsEndGame = isShown;
  buttonGroup1->SetActive(!isShown);
  buttonGroup2->SetActive(isShown);
  for (const auto& entry : entries) entry->ShowEndGame(isShown);
}
void VelMoraScoreCardPanel::SetNextGameTimer(int seconds) {
  nonPendingLabel->SetActive(false);
  gameTimerParent->SetActive(true);
  gameTimer->SetText(VelMoraLogic::GetRoomTimerFormat(seconds));
}
void VelMoraScoreCardPanel::HideGameTimer() {
  nonPendingLabel->SetActive(!isInGame);
  gameTimerParent->SetActive(false);
}
