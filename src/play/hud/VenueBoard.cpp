/*
 * Controls the venue's part of the HUD, working through the HUD panel for what both share, such as
 * wind, distance and player figures. Begin has to come first: it stores the panel and, in a
 * venue's game, creates the leaderboard that later calls dereference. BeginShotSetup then readies
 * each shot and calls the panel's Refresh, while Refresh here picks what is visible from the state
 * of the game and the local player's turn. Streak and bonus animations are held back by comparing
 * the group numbers stored in their tweens.
 */
#include "play/hud/VenueBoard.h"

#include "core/config/MobileConfigPlay.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/DateTimeHelper.h"
#include "core/text/Extensions.h"
#include "engine/data/Conversion.h"
#include "engine/object/Waits.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/Template.h"
#include "net/transport/ClientSession.h"
#include "play/hud/HUDFigures.h"
#include "play/hud/HUDPanel.h"
#include "state/game/GameLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/board/VelmoraLeaderboardDisplay.h"

namespace {
// Tween groups
constexpr int managementIn = 77, managementOut = 78, bonusSelected = 35, streakBegun = 67, streakEnded = 68;

// Dereferences the session pointer unchecked, so callers must run while a venue session is active.
VelmoraGameSession& VenueGame() { return *ClientSession::Instance().ActiveVelmoraGameSession(); }
}  // namespace

void VenueBoard::Begin(HUDPanel* panel) {
  // Stored before the check, so the panel is known in other games too, whereas velMoraDisplay is
  // set only in a venue's game.
  hud = panel;
  if (!GameLogic::IsVelMoraGame()) return;
  velMoraDisplay = Instantiate<VelmoraLeaderboardDisplay>("VelMora/Leaderboard", velMoraPlayDisplayRight);
  velMoraDisplay->SetHudPanel(hud);
  TweenPosition::BeginAside(invitationNotice, 0, {0, -52});  // below the leaderboard rows that are always visible
}

void VenueBoard::Refresh() {
  hud->SetGreenSpeed(false);
  hud->notices->ShowCourseLogo();
  hud->ShowPlayer(*PlayerLogic::CurrentPlayer());
  jexNationFlag->SetActive(false);
  overUnderParent->SetActive(false);

  const bool isActive = VelMoraLogic::IsGameActive(), hasWind = isActive && VelMoraLogic::HasWindParameters();
  // The target needs all three: a running game, the local player's turn and a shot left. Wind
  // needs no turn, so it can be visible while another player is active.
  const bool hasBonusTarget = isActive && VelMoraLogic::IsLocalPlayerActive() && VelMoraLogic::HasShotsLeft();
  bonusTargetParent->SetActive(hasBonusTarget);
  distanceParent->SetActive(hasBonusTarget);
  windDirectionParent->SetActive(hasWind);
  // These are defaults. ShowBonusTarget below overwrites the text and the colour if it finds
  // effects for the target, so it has to run after them; otherwise a previous target's name would
  // remain.
  par->SetText(StringTable::GetString("PlayMenu.Velmora"));
  velMoraTargetDisplay->SetColor(colors::White);
  if (hasBonusTarget) ShowBonusTarget();
  if (hasWind) {
    const VelmoraGameSession& game = VenueGame();
    hud->ShowWind(game.rules.windDirection, game.rules.windDirectionJit,
                  HUDFigures::VenueWindSpeedText(game.rules.windSpeed, game.rules.windSpeedJit));
  }
  flagStickButton->SetActive(false);
}

void VenueBoard::ShowBonusTarget() {
  const auto shots = VenueGame().ShotSession();
  const VelMoraShot* last = shots ? shots->GetLastShotResult() : nullptr;
  // The last shot decides what is offered next: no shot yet or a multiplier of 1 gives x2, a
  // multiplier of 2 gives x3.
  const std::string multiplier = last && last->scoreResult.bonusMultiplier > 1 ? ZuzuStrings::x3() : ZuzuStrings::x2();
  bonusStreakLabel->SetText(multiplier);
  bonusStreakEchoLabel->SetText(multiplier);

  // The target may have no effects definition. The defaults set in Refresh then stay in place.
  if (const auto* effects = VelMoraLogic::FindTargetEffectsDef(VelMoraLogic::FindCurrentBonusTargetId())) {
    const Color color = HexColorHelper::HexToRGB(effects->targetColor);
    par->SetText(StringTable::GetString(effects->displayName));
    for (Widget* sprite : bonusSprites) sprite->SetColor(color);
    velMoraTargetDisplay->SetColor(color);
    velMoraTargetDisplay->gameObject->SetActive(true);
  }
  hud->UpdateDistance();
}

void VenueBoard::BeginShotSetup() {
  velMoraTween->gameObject->SetActive(false);
  // Clears the mark that OnBonusSelected checks, so that the animation can play for this shot.
  velMoraTween->group = 0;
  velMoraDisplay->SetHudPanel(hud);
  velMoraDisplay->UpdatePositions();
  hud->Refresh();
  // Passes false because setting up a shot only brings the label and effects up to date; it
  // shouldn't announce the streak.
  UpdatePlayerStreak(false);
}

// The animation plays once per shot, even if the player selects the target again.
void VenueBoard::OnBonusSelected() {
  if (velMoraTween->group == bonusSelected) return;
  velMoraTween->gameObject->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(velMoraTween, bonusSelected, true);
}

void VenueBoard::OnGameOver() {
  // The effects and the text are separate: HideStreak switches off the effects but leaves the
  // label, so the label is emptied as well.
  HideStreak();
  streakLabel->SetText("");
}

// ---- The room

void VenueBoard::SetRoomTime(TimeSpan remaining) {
  const std::string text = DateTimeHelper::MinutesAndSeconds(remaining);
  // The limit is inclusive: 30 seconds left already uses the large label, 31 still the normal one.
  // Writing an empty text to the other label keeps the time from appearing twice.
  const bool isUrgent = remaining.TotalSeconds() <= 30;
  timerParent->SetActive(true);
  timerLabel->SetText(isUrgent ? "" : text);
  timerLargeLabel->SetText(isUrgent ? text : "");
}

void VenueBoard::HideTimerLabel() {
  timerParent->SetActive(false);
  // The wind display goes together with the timer, and comes back with a Refresh that finds wind
  // in an active game.
  windDirectionParent->SetActive(false);
}

void VenueBoard::MoveVelmoraManagementIn() {
  // Only the host has the management button, so for other players this does nothing.
  if (VelMoraLogic::IsLocalPlayerHost()) hud->notices->Play(managementIn, true);
}
void VenueBoard::MoveVelmoraManagementOut() {
  if (VelMoraLogic::IsLocalPlayerHost()) hud->notices->Play(managementOut, true);
}

void VenueBoard::ToggleVelmoraLeaderboardDisplay() { velMoraDisplay->ToggleViewMode(); }
void VenueBoard::UpdatePositions() { velMoraDisplay->UpdatePositions(); }
void VenueBoard::ShowViewButton(bool isShown, int players) {
  viewBarParent->SetActive(isShown);
  playerCountLabel->SetText(std::to_string(players));
}

void VenueBoard::ClearVelMoraLeaderboardDisplay() {
  velMoraDisplay->ClearDisplay();
  MoveVelmoraManagementIn();
}

void VenueBoard::RefreshLeaderboardDisplay() {
  UpdatePlayerStreak(false);
  StartRoutine(RevealLeaderboard());
}

// Hides the leaderboard for a frame while its rows are laid out.
Routine VenueBoard::RevealLeaderboard() {
  // Collected once and reused after the wait, so each widget hidden here is shown again even if
  // HasWindParameters gives another answer by then.
  std::vector<Ref<Widget>> unseen{Ref<Widget>(velMoraPlayDisplayRight->Find<Widget>())};
  if (VelMoraLogic::HasWindParameters()) unseen.insert(unseen.end(), {windSpeed, windUnits});
  for (const auto& widget : unseen) widget->SetAlpha(0);
  co_await EndOfFrame();
  for (const auto& widget : unseen) widget->SetAlpha(1);
}

// ---- The streak

void VenueBoard::UpdatePlayerStreak(bool playAnimation) {
  const std::string& userId = PlayerLogic::CurrentPlayer()->userId;
  const auto shots = VenueGame().GetShotSession(userId);
  // On the first shot, or without a shot session, everything about the streak is left as it is.
  if (!shots || shots->CurrentShot() <= 1) return;

  const int streak = VelMoraLogic::GetNumberOfStreakBonus(userId);
  streakLabel->SetText(streak >= 1 ? StringTable::GetFormattedString("quon.hitstreak", ToText(streak)) : "");
  // Streaks of 2 to 4 show effect 0, 5 to 9 effect 1, and 10 or more effect 2. Below 2, -1 turns
  // them all off.
  ShowStreakEffect(streak >= 10 ? 2 : streak >= 5 ? 1 : streak >= 2 ? 0 : -1);

  const int group = streak < 2 ? streakEnded : streakBegun;
  // Going from 1 to 2 changes the group and can animate; going on to 3 returns here, as the
  // beginning belongs to 2. Falling back to 0 or 1 changes the group to streakEnded, once.
  if (streak > 2 || velMoraPlayTween->group == group) return;
  // Set whether or not the animation plays, so a silent update also counts as having announced
  // this state.
  velMoraPlayTween->group = group;
  if (playAnimation) PlayTweenHelper::PlayTweenGroup(velMoraPlayTween, group, true);
}

void VenueBoard::ShowStreakEffect(int index) {
  // An index outside the list, such as -1, deactivates each effect.
  for (int i = 0; i < int(streakFX.size()); ++i) streakFX[std::size_t(i)]->SetActive(i == index);
}
