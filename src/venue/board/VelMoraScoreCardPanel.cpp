/*
 * Fills the score card from the venue's session when Init runs: one row per shot session, best
 * first, and in each row one circle per ball. Rows are a snapshot and don't follow later shots.
 * After a game, rows also take the rewards from the end result, and ShowEndGame switches between
 * scores and rewards. The timer and the waiting label share the rest of the card's state:
 * SetNextGameTimer shows the one, HideGameTimer may bring back the other.
 */
#include "venue/board/VelMoraScoreCardPanel.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/Extensions.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/templates/Template.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"

PANEL(CreateVelMoraScoreCardPanel, VelMoraScoreCardPanel, "VelmoraScorecardPanel", BaseWidth)

// ---- A ball

void VelMoraScoreCircle::Show(const VelMoraShot* shot, bool isOwn) {
  using enum ShotDisplayType;
  // The bonus is tested before the score, so a ball with a multiplier of 1 or more gets the double
  // look even with 0 points. A null shot counts as missed and has no text.
  const bool isDouble = shot && shot->scoreResult.bonusMultiplier >= 1;
  const bool hasScored = shot && shot->scoreResult.score != 0;
  points->SetText(shot ? ToText(shot->scoreResult.score, "N0") : "");
  const ShotDisplayType look = isDouble    ? (isOwn ? HighlightedDouble : Double)
                               : hasScored ? Normal
                                           : (isOwn ? HighlightedMissed : Missed);
  PlayTweenHelper::PlayTweenGroup(looks, int(look), true);
}
void VelMoraScoreCircle::PlayBonus() {
  // This tween group follows the five looks of ShotDisplayType, which use 1 to 5.
  constexpr int comesOver = 6;
  bonusEffect->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(looks, comesOver, true);
}

// ---- A player

void VelMoraScoreEntry::Init(const VelmoraShotSession& shots, int position, bool inGame) {
  const bool isOver = !VelMoraLogic::IsGameActive(), isOwn = PlayerLogic::PlayerIsYou(shots.player->userId);
  ShowPlayer(*shots.player);
  positionLabel->SetText(std::to_string(position));
  totalScoreLabel->SetText(ToText(shots.totalScore, "N0"));
  glowEffect->SetActive(isOwn);
  // With five circles and three shots, the last two circles are hidden during a game. Once it is
  // over they appear with the missed look and no points.
  for (std::size_t i = 0; i < circles.size(); ++i) {
    const VelMoraShot* shot = i < shots.shotResults.size() ? &shots.shotResults[i] : nullptr;
    circles[i]->gameObject->SetActive(shot || isOver);
    circles[i]->Show(shot, isOwn);
  }
  if (isOwn && !inGame) ShowLastBonus(shots);
  // Must come after the total is set above, because the end result replaces that label with its
  // own score.
  if (VelMoraLogic::Session()->shotSessionComplete) UpdateGameEndResult(shots.player->userId);
}

void VelMoraScoreEntry::ShowPlayer(const Player& player) {
  playerNameLabel->SetText(player.username);
  playerVerified->SetActive(player.isVerified);
  playerNationMember->SetActive(player.isVipClubMember);
  playerLevel->SetText(std::to_string(player.level));
  playerTier->SetText(PlayerLogic::TierOrHallOfFame(player.tier, player.hallOfFame));
  clubName->gameObject->SetActive(!player.countryClub.empty());
  clubName->SetText(player.countryClub);
  ImageLoader::Load(this, player.mobileImageUrl, profileTexture, ImageLoader::SetActive);
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player.region + ".png"), playerFlag);
  // Without a colour for this player, the sprites keep the colours of the prefab.
  if (const auto* color = VelMoraLogic::FindColorDef(player.userId)) {
    for (Widget* sprite : colorSprite) sprite->SetColor(HexColorHelper::HexToRGB(color->chatMessageColor));
  }
}

void VelMoraScoreEntry::ShowLastBonus(const VelmoraShotSession& shots) {
  const VelMoraShot* last = shots.GetLastShotResult();
  // More shots than circles would make the index below run past the list.
  if (!last || last->scoreResult.bonusMultiplier < 1 || shots.shotResults.size() > circles.size()) return;
  multiplierMessage->gameObject->SetActive(true);
  multiplierMessage->SetText(
      StringTable::GetFormattedString("quon.xbonus", std::to_string(last->scoreResult.bonusMultiplier)));
  // The message also appears for a first ball, but the circle's animation needs a ball before it.
  if (shots.shotResults.size() > 1) circles[shots.shotResults.size() - 1]->PlayBonus();
}

void VelMoraScoreEntry::UpdateGameEndResult(const std::string& userId) {
  const auto GetCommaDelimitedNumber = [](std::int64_t number) {
    return StringHelper::GetCommaDelimitedNumber(number);
  };
  const auto& end = VelMoraLogic::Session()->velMoraGameEndResult;
  if (!end) return;  // the time isn't up yet
  // Rows are matched by user id, as the results needn't be in the order of the card.
  const auto row = std::ranges::find(end->results, userId, &VelmoraGameEndEvent::GameResultData::userId);
  if (row == end->results.end()) return DebugUtils::LogError("No end game results for player : " + userId);
  statsEarnedLabel->SetText(GetCommaDelimitedNumber(row->coinsEarned));
  statsLastWeekLabel->SetText(GetCommaDelimitedNumber(row->coinsEarnedWeek));
  // Ranks count from 0, and -1 stands for no rank: 0 is shown as #1, 4 as #5.
  statsStandingLabel->SetText(row->rank == -1 ? ZuzuStrings::NA() : "#" + GetCommaDelimitedNumber(row->rank + 1));
  totalScoreLabel->SetText(row->score);
}

void VelMoraScoreEntry::ShowEndGame(bool isShown) {
  statsParent->SetActive(isShown);
  scoresParent->SetActive(!isShown);
}

// ---- The card

void VelMoraScoreCardPanel::Init(bool inGame) {
  // Set first, because HideGameTimer reads it at the end of this method.
  isInGame = inGame;
  const VelmoraGameSession& room = *VelMoraLogic::Session();
  const bool isOver = !VelMoraLogic::IsGameActive();
  shareButton->gameObject->SetActive(!isOver);
  const auto allShots = room.SortedShotSessions();
  // An empty list wins over the other two cases, so a room without sessions shows no final score.
  gameState->SetText(StringTable::GetString(allShots.empty() ? "quon.nogame"
                                            : isOver         ? "quon.finalscore"
                                                             : "quon.currentscore"));
  for (const auto& shots : allShots) {
    entries.push_back(Instantiate(scoreCardEntryPrefab, playerEntries));
    // The size after push_back is the place, starting at 1. Players with equal scores still get
    // different places.
    entries.back()->Init(*shots, int(entries.size()), inGame);
    if (PlayerLogic::PlayerIsYou(shots->player->userId))
      StartRoutine(Show(Ref<GameObject>(entries.back()->gameObject)));
  }
  // The rewards can be opened only when the game is over and its end result has arrived.
  toggleButton->gameObject->SetActive(isOver && room.velMoraGameEndResult.has_value());
  mainMenuButton->gameObject->SetActive(!inGame);
  // Has to follow the loop above, since the waiting label depends on whether there are rows.
  HideGameTimer();
  ShowEndGame(false);
}
// A wide phone hasn't enough room for all six rows.
Routine VelMoraScoreCardPanel::Show(Ref<GameObject> row) {
  // Init starts this routine while it is still adding rows. A frame later the list is complete,
  // and the scroll view can find the right position for the player's own row.
  co_await NextFrame();
  playersScroll->Reveal(row);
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
  // The waiting label and the timer are never left visible together; HideGameTimer switches the
  // timer off again.
  nonPendingLabel->gameObject->SetActive(false);
  gameTimerParent->SetActive(true);
  gameTimer->SetText(VelMoraLogic::GetRoomTimerFormat(seconds));
}
void VelMoraScoreCardPanel::HideGameTimer() {
  const bool isAlone = VelMoraLogic::Session()->opponents.empty();
  // During a game with rows neither the label nor the timer is shown. After a game, or with no
  // rows, the label tells whether the player waits for others or for the next game.
  nonPendingLabel->gameObject->SetActive(!isInGame || entries.empty());
  nonPendingLabel->SetText(StringTable::GetString(isAlone ? "Venue.WaitingForPlayers" : "Venue.AboutToFollow"));
  gameTimerParent->SetActive(false);
}
