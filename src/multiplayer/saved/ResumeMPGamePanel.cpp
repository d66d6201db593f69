/*
 * Fills the panel for an interrupted game from a copy of the saved game. Init shows the scores,
 * the game type and the course, then chooses between two states: a resumable game gets a
 * countdown, and a finished one gets the reason for its end. CountDown can later switch the panel
 * from the first state to the second, but never back.
 */
#include "multiplayer/saved/ResumeMPGamePanel.h"

#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "core/text/SteadyTime.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/ui/TextureWidget.h"
#include "multiplayer/game/GameModeTeamLogic.h"
#include "multiplayer/game/TeamGameSession.h"
#include "net/transport/ClientSession.h"
#include "play/game/select/CourseSelector.h"
#include "play/world/CourseConfig.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/GameSetup.h"
#include "state/game/rules/HoleScoreLogic.h"

// Defined here, where TextureWidget is a complete type; the header only declares it.
ResumeMPGamePanel::ResumeMPGamePanel() = default;
ResumeMPGamePanel::~ResumeMPGamePanel() = default;

PANEL(CreateResumeMPGamePanel, ResumeMPGamePanel, "Game/ResumeMPGamePanel", BaseWidth)

void ResumeMPGamePanel::Init(const SavedMultiplayerGame& savedGame) {
  // Copied first, since the methods below read the member, and the countdown still needs it after
  // Init has returned.
  game = savedGame;
  ShowScores();
  gameTypeLabel->SetText(EnumConverter::GameTypeToString(game.ActualGameType()) + " " +
                         GameLogic::HolesText(game.numOfHoles));
  holeLabel->SetText(ToText(game.holeNumber));
  opponentName->SetText(OpponentUserName());
  hasTimedOut = false;
  ShowAsResumable(game.isResumable);
  if (game.isResumable) {
    // Not awaited: the countdown runs on while the caller waits for a click.
    StartRoutine(CountDown());
  } else {
    disconnectLabel->SetText(ReasonForEndOfGame());
  }
  ShowCourse();
}

void ResumeMPGamePanel::ShowScores() {
  const auto yours = game.SingleLocalTotalScore(), theirs = game.FirstOpponentTotalScore();
  const GameType type = game.ActualGameType();
  if (yours && theirs && (type == GameType::MatchPlay || type == GameType::AlternateShot)) {
    // Match play shows the lead instead of the totals, and the two labels mirror each other:
    // totals of 3 and 5 give -2 for the player and 2 for the opponent.
    const int differential = yours->totalScore - theirs->totalScore;
    yourScore->SetText(HoleScoreLogic::GetMatchPlayScoreString(differential));
    theirScore->SetText(HoleScoreLogic::GetMatchPlayScoreString(-differential));
  } else {
    // A missing score is shown as a dash, in match play as well.
    yourScore->SetText(yours ? ToText(yours->totalScore) : "–");
    theirScore->SetText(theirs ? ToText(theirs->totalScore) : "–");
  }
}

void ResumeMPGamePanel::ShowCourse() {
  const auto* course = CourseConfig::Instance().FindByCourseId(game.courseId);
  // For an unknown course, the picture, name, place and flag stay as they are.
  if (!course) return;
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(course->courseImage + ".png"), courseImage,
                    ImageLoader::SetActive);
  courseName->SetText(ToUpper(course->name));
  courseLocation->SetText(ToUpper(course->LocationText()));
  ShowCourseFlag(*course, *flagTexture);
}

// The two states exclude each other: a resumable game offers resuming or forfeiting, and an ended
// one only closing.
void ResumeMPGamePanel::ShowAsResumable(bool isResumable) {
  disconnectedSection->SetActive(!isResumable);
  timerSection->SetActive(isResumable);
  resumeButton->gameObject->SetActive(isResumable);
  forfeitButton->gameObject->SetActive(isResumable);
  closeButton->gameObject->SetActive(!isResumable);
}

Routine ResumeMPGamePanel::CountDown() {
  const std::string& userId = ClientSession::Instance().userId;
  // Timeouts are stored under the player's id, or in a team game under the id of the player's
  // team.
  const std::string id = !game.teams                        ? userId
                         : game.teams->IsOnGoldTeam(userId) ? TeamGameSession::GOLD_ID
                                                            : TeamGameSession::GREEN_ID;
  const TimeoutSeconds* timeout = TimeoutSeconds::FindById(game.timeouts, id);
  if (!timeout) co_return timerLabel->SetText("");  // only the server knows when the player's time is over

  SteadyTime now = SteadyNow();
  // The end is fixed once and the remaining time is derived from it each frame, so slow frames
  // don't add up to an error. With 125 seconds left, the label starts at 02:05. With 0 seconds,
  // the loop is skipped and the game times out at once.
  for (const SteadyTime expiry = now + TimeSpan::FromSeconds(timeout->seconds); now < expiry; now = SteadyNow()) {
    const TimeSpan left = expiry - now;
    timerLabel->SetText(Format("{0:D2}:{1:D2}", {left.Minutes(), left.Seconds()}));
    co_await NextFrame();
  }
  // The panel stays open after the timeout, now with the close button, and the caller can tell
  // from this flag why resuming is no longer offered.
  hasTimedOut = true;
  ShowAsResumable(false);
  timerLabel->SetText("0:00");
  disconnectLabel->SetText(StringTable::GetString("ResumeMpGameReasonResumeTimeout"));
}

std::string ResumeMPGamePanel::OpponentUserName() const {
  const auto opponent = game.FirstOpponentTotalScore();
  if (!opponent) return {};
  // A team opponent is named by the team, a single one by the username.
  return ToUpper(opponent->teamId.empty() ? opponent->username : GameModeTeamLogic::TeamIdString(opponent->teamId));
}

bool ResumeMPGamePanel::CurrentPlayerWins() const { return game.winnerUserId == ClientSession::Instance().userId; }

std::string ResumeMPGamePanel::WithWinner(const std::string& reason) const {
  // The winner is named only if it is someone else; otherwise the reason is returned unchanged.
  // The same happens below if the winner has no name.
  if (game.winnerUserId.empty() || CurrentPlayerWins()) return reason;
  const bool isGold = game.teams && game.teams->IsOnGoldTeam(game.winnerUserId);
  const std::string winner =
      game.teams ? GameModeTeamLogic::TeamIdString(isGold ? TeamGameSession::GOLD_ID : TeamGameSession::GREEN_ID)
                 : game.winnerUsername;
  if (winner.empty()) return reason;
  return reason + " " + StringTable::GetFormattedString("ResumeMpGameReasonWinner", winner);
}

std::string ResumeMPGamePanel::ReasonForEndOfGame() const {
  const auto text = [](const char* reason, const std::vector<std::string>& values = {}) {
    return StringTable::GetFormattedString("ResumeMpGameReason" + std::string(reason), values);
  };
  const bool isStrokePlay = game.ActualGameType() == GameType::StrokePlay;
  const std::string credits = ToText(game.creditsWon, "N0");
  // Without a game type there is no text, whatever the reason says.
  if (game.ActualGameType() == GameType::None) return {};

  switch (game.resultReason) {
    using enum GameResultReason;
    case Regular: return CurrentPlayerWins() ? text("GameIsWon") : WithWinner(text("GameIsOver"));
    case Drop: return {};
    case Forfeit:
      // The order of the checks matters: a tie is settled before anyone is called winner or loser,
      // and the win and loss texts after that are for stroke play only.
      if (game.isTie) return text("ForfeitTie");
      if (!isStrokePlay) return WithWinner(text("GameIsOver"));
      return CurrentPlayerWins() ? text("ForfeitWin", {OpponentUserName(), credits}) : text("ForfeitLost");
    case DisconnectMaxReached:
      if (CurrentPlayerWins()) return text("DisconnectMaxWin", {credits});
      return game.teams ? WithWinner(text("GameIsOver")) : text("DisconnectMaxLost");
    case DisconnectTimeout:
      if (game.isTie) return text("DisconnectTimeoutTie");
      if (CurrentPlayerWins()) return text("DisconnectTimeoutWin", {OpponentUserName(), credits});
      if (game.winnerUserId.empty()) return text("ShotLoadTimeoutOut");  // no winner yet: the others play on
      return isStrokePlay ? text("DisconnectTimeoutLost") : WithWinner(text("GameIsOver"));
    case HitBallTimeouts: return WithWinner(text("HitBallTimeout"));
    case ShotLoadTimeouts:
      // Unlike in the cases above, a win is tested before a tie here.
      if (CurrentPlayerWins()) return text("ShotLoadTimeoutWin", {credits});
      if (game.isTie) return text("ShotLoadTimeoutOut");
      // Half the purse is named as the loss, so a purse of 200 gives 100. Below 2, half would be
      // less than 1, and the general text follows.
      if (game.purse >= 2) return text("ShotLoadTimeoutLost", {ToText(game.purse / 2, "N0")});
      // The sentence about the lost stake is added if there was a stake or a coin entry fee.
      return WithWinner(text("ShotLoadTimeoutOut")) +
             (game.stake > 0 || !game.coinEntryFee.empty() ? " " + text("StakeLost") : "");
    case SecondDisconnect: return text("ErrorUnknown");
  }
  return {};
}
