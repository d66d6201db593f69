/*
 * Runs the screens after a game as one routine, each waiting for the one before. It first records
 * a finished first bot game and fetches the game's stats, which the experience, reward and
 * scorecard screens rely on. A winner's circle game skips the stats and shows only its rewards. If
 * the stats or the coin rewards fail, an error dialog ends the sequence early. An invitation
 * opened at the scorecard closes the card and also leaves out the coin room's last screen.
 */
#include "play/hud/end/EndOfGameCommand.h"

#include "clubs/levels/CountryClubLevelUpCommand.h"
#include "core/strings/ZuzuStrings.h"
#include "events/circle/WinnersCircleRewardsCommand.h"
#include "events/coins/CoinRoomPostGameCommand.h"
#include "events/coins/CollectCoinGameRewardsCommand.h"
#include "menu/links/DeepLinkReceiver.h"
#include "multiplayer/end/MPWinnerCommand.h"
#include "multiplayer/match/InvitationBanner.h"
#include "net/api/game/GetStatsInGameRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "play/hud/end/EndOfGameSummaryCommand.h"
#include "play/hud/end/SaveAccountReminder.h"
#include "play/hud/end/TournamentOfGame.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "player/experience/ExperienceMenuCommand.h"
#include "progression/rewards/NotificationManagerCommand.h"
#include "shop/gear/GearProgressCommand.h"
#include "shop/gear/packs/MultiPackOpeningCommand.h"
#include "social/SocialDeepLinks.h"
#include "social/chat/MPChatCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/StatLogic.h"
#include "tournaments/rounds/ClosedRound.h"
#include "tournaments/rounds/SponsorPostGameCommand.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"

// No RunWithSuspend: the sequence continues while the command is suspended.
void EndOfGameCommand::OnRun() { StartRoutine(RunToEnd()); }

Routine EndOfGameCommand::RunToEnd() {
  // The result is stored before Exit, so that it is there for whoever waits for the command to
  // end.
  result = co_await EndOfGame();
  Exit();
}

RoutineOf<EndOfGameCommand::CommandResult> EndOfGameCommand::EndOfGame() {
  // Comes before the stats and the experience screen, because it sets the bonus shown there. The
  // answer is kept for ShowPostGame, as the checkpoint has changed the player's progress by then.
  const bool wasFirstBotGame = co_await SetFirstBotGameComplete();
  const bool isWinnersCircle = GameLogic::IsWinnerCircleGame();
  // A winner's circle game makes no request, so endOfGameStats stays null. That is why its branch
  // below must return before the stats are used.
  if (!isWinnersCircle && !co_await GetEndOfGameStats()) {
    co_await ShowFailure();
    co_return CommandResult::Complete;
  }

  NotificationManagerCommand::ReleaseDelayedNotifications();
  if (isWinnersCircle) {
    co_await Call(WinnersCircleRewardsCommand::Create(this));
    co_return CommandResult::Complete;
  }
  if (ClosedRound::IsUnannounced()) co_await ClosedRound::AnnounceAtEnd(Ref<BaseCommand>(this));
  if (GameLogic::IsMultiplayer()) co_await Call(MPWinnerCommand::Create(this));
  co_await ShowPostRoundSponsorMessage();
  co_await Call(ExperienceMenuCommand::Create(this, endOfGameStats, firstMatchBonus));
  // ShowCoinCollect runs only if the server's stats ask for it, so a game without a coin reward
  // can't fail here.
  if (endOfGameStats->shouldCollectCoinGameReward && !co_await ShowCoinCollect()) {
    co_await ShowFailure();
    co_return CommandResult::Complete;
  }
  if (!ClientSession::Instance().newCountryClubLevelMessages.empty())
    co_await Call(CountryClubLevelUpCommand::Create(this));

  // The choice is returned only after the remaining screens, so a player who wants a rematch still
  // sees them first.
  const CommandResult chosen = co_await ShowScorecard();
  if (MPChatCommand* chat = MPChatCommand::Running()) chat->Destroy();  // the next screens have no room for the chat
  co_await ShowPostGame(wasFirstBotGame);
  co_return chosen;
}

// True only if this very game completed the step. Other games, and later bot games, return false
// and leave firstMatchBonus at 0.
RoutineOf<bool> EndOfGameCommand::SetFirstBotGameComplete() {
  if (!GameLogic::IsCoinGame() || FTELogic::HasCompletedFirstBotGame()) co_return false;
  const auto checkpoint = co_await Call(SetFteCheckpointCommand::Create(nullptr, FTELogic::Mandatory::FirstMatch,
                                                                        StringTable::GetString("Summary.FirstMatch")));
  firstMatchBonus = checkpoint->additionalXp;
  co_return true;
}

RoutineOf<bool> EndOfGameCommand::GetEndOfGameStats() {
  const auto request = New<GetStatsInGameRequest>(GameLogic::Game().gameId);
  request->useCoinGameEogFlow = true;
  if (!co_await Send(this, request, StringTable::GetString("webrequest.getgamestats"))) co_return false;
  endOfGameStats = request->response;
  // The session's stats are updated before any screen is shown.
  StatLogic::UpdateEndGameSessionStats(GameLogic::Game(), endOfGameStats->stats);
  co_return true;
}

Routine EndOfGameCommand::ShowFailure() {
  co_await Call(ErrorDialogCommand::Create(this, StringTable::GetExpandedString("purchaseGenericErrorHeader"),
                                           ZuzuStrings::unableToDisplayGameCompleteSequence(),
                                           ZuzuStrings::continueTxt()));
}

Routine EndOfGameCommand::ShowPostRoundSponsorMessage() {
  // A failed fetch stays silent and is treated like a tournament without a sponsor, because the
  // message is optional.
  const auto tournament = co_await FetchTournamentData(Ref<BaseCommand>(this), FetchFailure::Silent);
  if (!tournament || !tournament->postRoundSponsor) co_return;
  co_await Call(SponsorPostGameCommand::CreateSponsorPostGameCommand(this, *tournament->postRoundSponsor));
}

// Gear progress is shown only after the rewards were collected. False makes the caller show the
// failure dialog and stop.
RoutineOf<bool> EndOfGameCommand::ShowCoinCollect() {
  const auto collect = co_await Call(CollectCoinGameRewardsCommand::Create(this));
  if (collect->result != CollectCoinGameRewardsCommand::Result::Success) co_return false;
  co_await Call(GearProgressCommand::Create(this));
  co_return true;
}

// The game types left out end with the challenge summary instead.
static bool EndsWithScorecard(GameType type) {
  using enum GameType;
  return type == StrokePlay || type == MatchPlay || type == AlternateShot || type == Skins;
}

RoutineOf<EndOfGameCommand::CommandResult> EndOfGameCommand::ShowScorecard() {
  if (MPChatCommand* chat = MPChatCommand::Running()) chat->PlaceForEndOfGame();
  if (!EndsWithScorecard(GameLogic::Game().gameType)) {
    const auto summary = EndOfGameSummaryCommand::Create(this, endOfGameStats);
    co_await ShowUntilInvited(summary);
    // A summary cut short by an invitation still has the result None and so counts as Complete.
    co_return summary->result == EndOfGameSummaryCommand::ResultEnum::Restarted ? CommandResult::Restarted
                                                                                : CommandResult::Complete;
  }
  // Kept in a member so that CloseScorecard can reach the open card from outside. The summary has
  // no such countdown, so the member stays empty for it.
  scoreCardCommand =
      ScoreCardCommand::CreateEndOfGame(this, ScoreCardCommand::TypeOfActiveGame(), endOfGameStats->players);
  const auto card = scoreCardCommand;
  // The result is read after the card has been destroyed, so this routine must hold its own
  // reference until then.
  co_await ShowUntilInvited(card);
  co_return card->result == ScoreCardCommand::CommandResult::Rematch ? CommandResult::Restarted
                                                                     : CommandResult::Complete;
}

// Also shows invitations, because the card may stay open for longer than an invitation is valid.
Routine EndOfGameCommand::ShowUntilInvited(Ref<BaseCommand> card) {
  const auto invitations = gameObject->Add<InvitationBanner>();
  invitations->Begin(this, [this](const auto& list) {
    DeepLinkReceiver::KeepForMenu(list);
    isInvited = true;
  });
  // Started with Run instead of being awaited with Call, because this routine has to watch for an
  // invitation at the same time.
  card->Run();
  invitations->ShowLatestInvitation();
  // Ends on whichever comes first, the card finishing or an invitation being opened. The lambda's
  // plain pointer stays valid because the parameter holds a reference throughout the wait.
  co_await Until([this, card = &*card] { return isInvited || !card->Wait().KeepWaiting(); });
  card->Destroy();
}

void EndOfGameCommand::CloseScorecard() {
  if (scoreCardCommand) scoreCardCommand->EndTimer();
}

Routine EndOfGameCommand::ShowPostGame(bool wasFirstBotGame) {
  const bool isCoinGame = GameLogic::IsCoinGame();
  // Finishing the first bot game may already make the player ready for the second. Without the
  // wasFirstBotGame test, the next step's reward could be given for the same game.
  if (isCoinGame && !wasFirstBotGame && (FTELogic::IsReadyForSecondBotGame() || FTELogic::IsReadyForThirdBotGame())) {
    co_return co_await BotGameRewards();
  }
  SaveAccountReminder::DisplaySavePrompt();
  // An invited player is on the way to another game, so the coin room's screen is left out.
  if (isCoinGame && !isInvited) co_await Call(CoinRoomPostGameCommand::Create(this));
}

Routine EndOfGameCommand::BotGameRewards() {
  const std::string step = FTELogic::ProgressionForBotGame();
  // No step means there is nothing to reward, and no checkpoint is set.
  if (step.empty()) co_return;
  const auto checkpoint =
      co_await Call(SetFteCheckpointCommand::Create(this, step, StringTable::GetString("Summary.GettingReward")));
  if (checkpoint->rewards.empty()) co_return;

  const auto packs = MultiPackOpeningCommand::Create(this);
  for (const Reward& reward : checkpoint->rewards) {
    packs->AddReward(reward);
    // Coins are passed on twice, as a reward and as an amount. A pack and 200 coins make two
    // AddReward calls and one AddCoinAward(200).
    if (reward.type == Reward::Type::AddCoins) packs->AddCoinAward(reward.quantity);
  }
  co_await Call(packs);
}
