/*
 * Shows one player's row: profile, score, stroke count and shot clock. Init loads what stays the
 * same and UpdatePlayer sets the rest, starting with playerSession and isPlayersTurn, which the
 * helpers read. Between those calls, Update follows the loading state and counts down the clock.
 * The subclasses at the end decide which badges show and what happens when a turn starts.
 */
#include "multiplayer/hud/PlayerHUDEntry.h"

#include "core/text/SteadyTime.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "multiplayer/game/GameModeTeamLogic.h"
#include "net/records/Teams.h"
#include "play/hud/HUDFigures.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "player/profile/ProfileButtonInfo.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/HoleScoreLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"
#include "ui/look/ColorLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

// Tween groups of the row: played forward when a state begins, in reverse when it ends.
namespace PlayerHUDTweens {
static constexpr int turn = 1, clock = 2, benefits = 4, yourTurn = 5, timeIsShort = 77;
}

void PlayerHUDEntry::Init(const Session& session) {
  const Player& player = *session->player;
  // The pictures are loaded only here, so the frequent calls of UpdatePlayer don't load them
  // again.
  ImageLoader::Load(this, player.DisplayImageUrl(), profileImage);
  ImageLoader::Load(this, MediaProvider::GetCountryFlagUrl(player.region + ".png"), countryFlag,
                    ImageLoader::SetActive);
  // Stores whose profile the button stands for, as all rows have the same button.
  profileButton->gameObject->Add<ProfileButtonInfo>()->userId = player.userId;
  UpdatePlayer(session, false, false);
}

Ref<ClickListener> PlayerHUDEntry::CreateClickListener() const { return ListenTo(profileButton); }

void PlayerHUDEntry::UpdatePlayer(const Session& session, bool isClockActive, bool isRefresh) {
  playerSession = session;
  const Player& player = *session->player;
  // There may be no active player; then it is nobody's turn.
  isPlayersTurn = GameLogic::Game().ActivePlayer() && GameLogic::Game().ActivePlayer()->userId == player.userId;

  playerName->SetText(player.username);
  level->SetText(ToText(player.level));
  tier->SetText(PlayerLogic::TierOrHallOfFame(player.tier, player.hallOfFame));
  ccPassParent->SetActive(ShowsClubPass());
  jexNationFlagParent->SetActive(ShowsClubMembership());
  ShowTeam();

  ShowScore();
  ShowProgress();

  PlayGroup(PlayerHUDTweens::turn, isPlayersTurn);
  PlayGroup(PlayerHUDTweens::benefits, !isPlayersTurn);  // hidden to make room for the clock
  // A refresh comes with isClockActive false. Going on would stop a clock that is still running
  // and clear its text.
  if (isRefresh) return;
  // The clock starts for the whole panel, but only the row of the active player shows it.
  ShowClock(isClockActive && isPlayersTurn);
  if (isClockRunning) OnTurnStarts();
}

void PlayerHUDEntry::PlayGroup(int group, bool forward) {
  PlayTweenHelper::PlayTweenGroup(playTween, group,
                                  forward ? PlayTween::Direction::Forward : PlayTween::Direction::Reverse, false);
}

void PlayerHUDEntry::ShowTeam() {
  teamColor->gameObject->SetActive(GameLogic::IsAlternateShot());
  if (!GameLogic::IsAlternateShot()) return;
  const auto& teams = GameLogic::Game().teams;
  // Without teams, the player is shown as green.
  const bool isGold = teams && teams->IsOnGoldTeam(playerSession->player->userId);
  teamColor->SetColor(isGold ? ColorLogic::GoldTeam : ColorLogic::GreenTeam);
  playerName->SetColor(isGold ? ColorLogic::GoldTeam : ColorLogic::GreenTeam);
}

// Picks the figure by game type: the difference in match play, skins won, or the team's difference
// in alternate shot. The remaining types show a signed score.
static std::string ScoreText(const PlayerGameSession& session) {
  const GameType type = GameLogic::Game().gameType;
  if (type == GameType::MatchPlay) return HoleScoreLogic::GetMatchPlayScoreString(session.matchPlayScoreDifferential);
  if (type == GameType::Skins) return ToText(session.totalSkinsWon);
  if (type == GameType::AlternateShot) {
    const auto team = GameModeTeamLogic::FindTeamSessionByUserId(session.player->userId);
    // Without a team, the score shows as level, with a difference of 0.
    return HoleScoreLogic::GetMatchPlayScoreString(team ? team->altShotScoreDifferential : 0);
  }
  const auto [sign, value] = HUDFigures::ScoreOf(type, PanelLogic::GetOverUnderScore(session), session.totalScore);
  return sign + value;
}

void PlayerHUDEntry::ShowScore() {
  // The tie-breaker sign and the score take turns: exactly one of them is visible.
  tieBreakerParent->SetActive(GameLogic::IsTieBreakerShot());
  score->gameObject->SetActive(!GameLogic::IsTieBreakerShot());
  score->SetText(ScoreText(*playerSession));
}

// Partners share a ball, and its strokes.
static const PlayerHoleSession& CurrentHole(PlayerGameSession& session) {
  const GameSession& game = GameLogic::Game();
  const auto team =
      GameLogic::IsAlternateShot() ? GameModeTeamLogic::FindTeamSessionByUserId(session.player->userId) : nullptr;
  // Falls back to the player's own strokes in other games, or if no team is found.
  return team ? game.CurrentHoleOf(*team) : game.CurrentHoleOf(session);
}

void PlayerHUDEntry::ShowProgress() {
  // Remembered for Update, which compares it with the session, and for ShowShotNumber, which reads
  // it. It must be set before both.
  isLoading = playerSession->isLoadingNextShot;
  loadingParent->SetActive(isLoading);
  scoreParent->SetActive(!isLoading);
  ShowShotNumber();
}

void PlayerHUDEntry::ShowShotNumber() {
  // No number is shown in other games, in a tie-breaker, or while the player's next shot is
  // loading.
  const bool isCounted =
      (GameLogic::IsStrokePlay() || GameLogic::IsMatchPlay() || GameLogic::IsAlternateShot() || GameLogic::IsSkins()) &&
      !isLoading && !GameLogic::IsTieBreakerShot();
  activeShot->gameObject->SetActive(isCounted && isPlayersTurn);
  inactiveShot->gameObject->SetActive(isCounted && !isPlayersTurn);
  if (!isCounted) return;

  const PlayerHoleSession& hole = CurrentHole(*playerSession);
  const int par = GameLogic::Game().ActiveHoleSession()->holeDef->holeData.par;
  const std::string strokes = hole.score == 0 ? "--" : ToText(hole.score);
  const bool isAnotherDue = hole.score > 0 && !hole.isComplete;
  // The active player sees the shot they are about to play, the others the strokes taken. After 2
  // strokes on an unfinished hole, the active label is for shot 3 and the inactive one says 2.
  // Before the first stroke, both say "--".
  activeShot->SetText(isAnotherDue ? PanelLogic::ConvertShotNumber(hole.score + 1, par) : strokes);
  inactiveShot->SetText(strokes);
}

// ---- The clock

void PlayerHUDEntry::ShowClock(bool isRunning) {
  isClockRunning = isRunning;
  // Removes the last time of the previous turn; Update writes the new one.
  timer->SetText("");
  PlayGroup(PlayerHUDTweens::clock, isRunning);
  // Reverses the warning only if it was played, and resets the flag so that the next clock can
  // warn again.
  if (std::exchange(isTimeShort, false)) PlayGroup(PlayerHUDTweens::timeIsShort, false);
}

void PlayerHUDEntry::Update() {
  // The session changes without a call to this row, so the loading state is compared here. The
  // parts are only redrawn when it differs.
  const bool hasChanged = playerSession && playerSession->isLoadingNextShot != isLoading;
  if (hasChanged) ShowProgress();  // shows which player the others are waiting for
  if (!isClockRunning) return;
  const auto& expiration = GameLogic::Game().activeShotTimeoutExpirationUtc;
  // The clock can be running before its end is known; the text stays empty until then.
  if (!expiration) return;
  // Stays at 0 once the time is up instead of turning negative.
  const double seconds = std::max((*expiration - SteadyNow()).TotalSeconds(), 0.0);
  // The exchange sets the flag on the first pass below the limit, so the warning starts once per
  // clock and not on every update.
  if (seconds <= timerColorModTimeSec && !std::exchange(isTimeShort, true)) {
    PlayGroup(PlayerHUDTweens::timeIsShort, true);
  }
  // Padded to two digits: 7 seconds show as ":07".
  timer->SetText(":" + ToText(seconds, "00"));
}

// ---- The rows of the different games

bool GameModeHudEntry::ShowsClubPass() const {
  return playerSession->usedCountryClubPass || playerSession->usedSuperPass;
}
// Marks every member here, whereas MultiplayerHUDEntry marks only the signed-in player.
bool GameModeHudEntry::ShowsClubMembership() const { return playerSession->player->isVipClubMember; }

bool MultiplayerHUDEntry::ShowsClubMembership() const {
  const Player& player = *playerSession->player;
  return PlayerLogic::PlayerIsYou(player.userId) && player.isVipClubMember;
}

void MultiplayerHUDEntry::OnTurnStarts() {
  // Runs only when this row's clock has started, so the check limits the effect to the signed-in
  // player's own turn.
  if (GameLogic::IsLocalPlayerActive()) PlayTweenHelper::PlayTweenGroup(playTween, PlayerHUDTweens::yourTurn, true);
}
