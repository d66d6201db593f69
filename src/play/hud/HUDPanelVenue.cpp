/*
 * Fills the HUD for a venue's game from VelMoraLogic and the active venue session. RefreshVenue
 * decides which displays are visible and passes on to the bonus target, wind and distance.
 * BeginVenueShotSetup prepares the tween and the leaderboard before it refreshes the panel and the
 * streak. The group numbers stored in the two tweens double as memory of what has been announced,
 * so repeated calls don't replay an animation. Code that uses VenueGame needs an active venue
 * session, because its pointer is dereferenced unchecked.
 */
#include "core/config/MobileConfigPlay.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/Extensions.h"
#include "engine/object/Waits.h"
#include "net/transport/ClientSession.h"
#include "play/hud/HUDFigures.h"
#include "play/hud/HUDPanel.h"
#include "state/game/GameLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/VelmoraLeaderboardDisplay.h"

// The HUD of a venue's game: the bonus target, the room's timer, the streak and the room's leaderboard.

static VelmoraGameSession& VenueGame() { return *ClientSession::Instance().ActiveVelmoraGameSession(); }

void HUDPanel::RefreshVenue() {
  SetGreenSpeed(false);
  ShowCourseLogo();
  ShowPlayer(*PlayerLogic::CurrentPlayer());
  jexNationFlag->SetActive(false);
  overUnderParent->SetActive(false);

  // Wind counts only in an active game, so the wind values are not read from the session before
  // that.
  const bool isActive = VelMoraLogic::IsGameActive(), hasWind = isActive && VelMoraLogic::HasWindParameters();
  bonusTargetParent->SetActive(isActive);
  distanceParent->SetActive(isActive);
  windDirectionParent->SetActive(hasWind);
  if (isActive) ShowBonusTarget();
  if (hasWind) {
    const VelmoraGameSession& game = VenueGame();
    ShowWind(game.windDirection, game.windDirectionJit,
             HUDFigures::VenueWindSpeedText(game.windSpeed, game.windSpeedJit));
  }
  ShowDisplays(true);
  flagStickButton->gameObject->SetActive(false);
}

void HUDPanel::ShowBonusTarget() {
  const auto& shots = VenueGame().shotSession;
  const VelMoraShot* last = shots ? shots->GetLastShotResult() : nullptr;
  // With no earlier shot, or a last multiplier of 1, the label offers x2. After a last multiplier
  // of 2 it offers x3.
  const std::string multiplier = last && last->scoreResult.bonusMultiplier > 1 ? ZuzuStrings::x3() : ZuzuStrings::x2();
  bonusStreakLabel->SetText(multiplier);
  bonusStreakEchoLabel->SetText(multiplier);

  // If no effects are found for the current target, the name and colours stay as they were, but
  // the distance is still updated.
  if (const auto* effects = VelMoraLogic::FindTargetEffectsDef(VelMoraLogic::FindCurrentBonusTargetId())) {
    const Color color = HexColorHelper::HexToRGB(effects->targetColor);
    par->SetText(effects->displayName);
    for (Widget* sprite : bonusSprites) sprite->SetColor(color);
    velMoraTargetDisplay->SetColor(color);
    velMoraTargetDisplay->gameObject->SetActive(true);
  }
  UpdateDistance();
}

void HUDPanel::BeginVenueShotSetup() {
  velMoraTween->gameObject->SetActive(false);
  // Resetting the group lets OnBonusSelected play again for the new shot.
  velMoraTween->group = 0;
  velMoraDisplay->SetHudPanel(this);
  velMoraDisplay->UpdatePositions(false);
  Refresh();
  UpdatePlayerStreak(false);
}

// It plays once for each shot, however often the player chooses the target.
void HUDPanel::OnBonusSelected() {
  if (velMoraTween->group == HUDTweens::bonusSelected) return;
  velMoraTween->gameObject->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(velMoraTween, HUDTweens::bonusSelected, true);
}

// ---- The room

void HUDPanel::SetRoomTime(TimeSpan remaining) {
  const std::string text = VelMoraLogic::GetRoomTimerFormat(remaining.Minutes(), remaining.Seconds());
  // Exactly one of the two labels has text: at 31 seconds the normal one, at 30 or less the large
  // one. Both are written each time, so the other one is emptied at the changeover.
  const bool isUrgent = remaining.TotalSeconds() <= 30;
  timerParent->SetActive(true);
  timerLabel->SetText(isUrgent ? "" : text);
  timerLargeLabel->SetText(isUrgent ? text : "");
}

void HUDPanel::HideTimerLabel() {
  timerParent->SetActive(false);
  windDirectionParent->SetActive(false);
}

void HUDPanel::MoveVelmoraManagementIn() {
  if (VelMoraLogic::IsLocalPlayerHost()) PlayNotice(HUDTweens::managementIn, true);
}

void HUDPanel::MoveVelmoraManagementOut() {
  if (VelMoraLogic::IsLocalPlayerHost()) PlayNotice(HUDTweens::managementOut, true);
}

void HUDPanel::ToggleVelmoraLeaderboardDisplay() { velMoraDisplay->ToggleViewMode(); }

void HUDPanel::ClearVelMoraLeaderboardDisplay() {
  velMoraDisplay->ClearDisplay();
  MoveVelmoraManagementIn();
}

void HUDPanel::RefreshLeaderboardDisplay() {
  UpdatePlayerStreak(false);
  StartRoutine(RevealLeaderboard());
}

// Its rows find their places unseen.
Routine HUDPanel::RevealLeaderboard() {
  // The list is kept across the wait, so the widgets made visible again are the same ones that
  // were hidden, even if the wind parameters change in between.
  std::vector<Ref<Widget>> unseen{Ref<Widget>(velMoraPlayDisplayRight->Find<Widget>())};
  if (VelMoraLogic::HasWindParameters()) unseen.insert(unseen.end(), {windSpeed, windUnits});
  for (const auto& widget : unseen) widget->SetAlpha(0);
  co_await EndOfFrame();
  for (const auto& widget : unseen) widget->SetAlpha(1);
}

// ---- The streak

void HUDPanel::UpdatePlayerStreak(bool playAnimation) {
  const std::string& userId = PlayerLogic::CurrentPlayer()->userId;
  const auto shots = VenueGame().GetShotSession(userId);
  // Before the player's second shot there is no streak to show, so the label, effects and tween
  // stay untouched.
  if (!shots || shots->CurrentShot() <= 1) return;

  const int streak = VelMoraLogic::GetNumberOfStreakBonus(userId);
  if (streak >= 1) streakLabel->SetText(StringTable::GetFormattedString("quon.hitstreak", ToText(streak)));
  // One effect per level: a streak of 12 gives index 2, 7 gives 1, 3 gives 0, and 1 gives -1,
  // which shows none.
  ShowStreakEffect(streak >= 10 ? 2 : streak >= 5 ? 1 : streak >= 2 ? 0 : -1);

  const int group = streak < 2 ? HUDTweens::streakEnded : HUDTweens::streakBegun;
  // The begin animation belongs to a streak of exactly 2, so 3 and above return here. Below 2 the
  // group is streakEnded, which is skipped if it was the last one recorded.
  if (streak > 2 || velMoraPlayTween->group == group) return;
  // Recorded even when no animation is wanted, so a later call in the same state doesn't play it.
  velMoraPlayTween->group = group;
  if (playAnimation) PlayTweenHelper::PlayTweenGroup(velMoraPlayTween, group, true);
}

void HUDPanel::ShowStreakEffect(int index) {
  // Visits the whole list, so the previous effect goes off as the new one comes on. An index of -1
  // matches nothing and turns them all off.
  for (int i = 0; i < int(streakFX.size()); ++i) streakFX[std::size_t(i)]->SetActive(i == index);
}

void HUDPanel::OnHide() { ShowStreakEffect(-1); }

void HUDPanel::OnGameOver() {
  ShowStreakEffect(-1);
  streakLabel->SetText("");
}
