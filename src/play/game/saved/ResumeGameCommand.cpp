/*
 * Offers the player a saved game and then resumes or deletes it. The command is a small state
 * machine: LookUp and AskPlayer return either a Back value, which names the step to run next, or a
 * Result, which ends the command. LookUp fills savedGame, and the later steps rely on it. Resuming
 * goes from the request through an optional tournament lookup to Finish, where the session is
 * built. Deleting leads back to LookUp, since another game may be waiting.
 */
#include "play/game/saved/ResumeGameCommand.h"

#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "engine/data/Text.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/multiplayer/ResumeGameRequest.h"
#include "net/api/tournaments/GetTournamentInfoRequest.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "play/game/flow/GameSetupSteps.h"
#include "play/game/saved/ResumeGamePanel.h"
#include "play/game/saved/SavedGameSteps.h"
#include "play/hud/WithdrawQuestion.h"
#include "play/world/CourseConfig.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameSetup.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

namespace {
using RunnerResult = ExecuteRequestCommand::Result;

bool SaysThatGameIsGone(std::int32_t error) {
  return std::ranges::find(ServerError::NothingToResume, error) != std::end(ServerError::NothingToResume);
}

// A resumed game can be restarted like any other, so it needs the request that it once began with.
Ref<GameSetupRequest> RecreateGameSetupRequest(const SavedGame& saved, const GameSession& game) {
  const auto request = New<GameSetupRequest>();
  request->courseId = saved.courseId;
  request->gameMode = saved.gameMode;
  request->gameType = saved.ActualGameType();
  request->holes = saved.numOfHoles;
  // The hole number is taken from the first hole session, so the session must already have been
  // built.
  if (game.GetCourseMode() == CourseMode::Hole) request->hole = game.holeSessions.front()->holeNumber;
  request->maxPlayers = saved.initialNumPlayers;
  request->swingDeviceType = saved.swingDeviceType;
  if (!game.tournamentId.empty()) request->tournamentId = game.tournamentId;
  if (game.isBattle) request->countryClubBattleId = PlayerLogic::CurrentPlayer()->currentBattleId;
  return request;
}
}  // namespace

bool ResumeGameCommand::ShouldRun() {
  // The player may not be there yet, so that is checked before the flag is read.
  return PlayerLogic::CurrentPlayer() && PlayerLogic::CurrentPlayer()->hasSavedGame;
}

Routine ResumeGameCommand::RunInternal() {
  RavorerRequestQueueCommand::Instance().AddSavedGameHandler(
      this, [this](const SavedGame* game) { return IsHandlingSavedGame(game); });
  // Starting with the lookup makes sure that savedGame is set before AskPlayer reads it.
  Outcome outcome = Back::ToLookup;
  while (const Back* step = std::get_if<Back>(&outcome)) {
    outcome = co_await (*step == Back::ToLookup ? LookUp() : AskPlayer());
    // Runs after each step, also when no loader was created, as after LookUp. Steps can thus
    // return early without cleaning up.
    MultiLoader::DestroySharedMultiLoader();
  }
  result = std::get<Result>(outcome);
}

bool ResumeGameCommand::IsHandlingSavedGame(const SavedGame* game) const {
  // Before the lookup has found a game, the command claims any saved game, even null. Afterwards
  // it claims only the one with the same id.
  return !savedGame || (game && savedGame->id == game->id);
}

// If the player gives up after an error, the server keeps the game for the next start.
RoutineOf<ResumeGameCommand::Outcome> ResumeGameCommand::LookUp() {
  const auto found =
      co_await LookUpSavedGame(Ref<BaseCommand>(this), StringTable::GetString("ResumeGameCheckingForSavedGame"));
  // A game that was just deleted counts as gone even if the lookup still reports it; otherwise the
  // player would be asked about it again.
  const bool isLeft = found && found->id != deletedGameId;
  // Forfeited is reported only when no further game is left, so a player who forfeits one of two
  // games is first asked about the other.
  if (!isLeft) co_return hasForfeited ? Result::Forfeited : Result::NoSavedGame;
  savedGame = found;
  if (savedGame->gameMode != GameMode::Practice) co_return Back::ToPanel;
  // A practice game is deleted without a question. If that fails the command ends, as looking it
  // up again could repeat without end.
  if (!co_await Delete()) co_return Result::NoSavedGame;
  co_return Back::ToLookup;
}

RoutineOf<ResumeGameCommand::Outcome> ResumeGameCommand::AskPlayer() {
  const bool allowResume =
      CourseConfig::Instance().IsTabletCourse(savedGame->courseId) && !savedGame->useRealisticTerrain;
  // The panel is created once and then only hidden and shown, because the player can come back to
  // it after an error.
  if (!resumeGamePanel) resumeGamePanel = Own(CreateResumeGamePanel());
  resumeGamePanel->Activate(true);
  resumeGamePanel->Init(*savedGame, allowResume);
  const auto clicks = resumeGamePanel->CreateClickListener();
  bool forfeits = false;
  do {
    co_await clicks;
    // A forfeit needs a second confirmation. If the player declines it, the loop waits for the
    // next click on the same panel; any other button ends the loop at once.
    forfeits = clicks->Pop()->name == "Button_Forfeit";
  } while (forfeits && !co_await AskToForfeit());
  resumeGamePanel->Activate(false);
  // Covers the requests that follow. It has to be destroyed before a dialog or the panel is shown
  // again, which the steps below and the loop in RunInternal take care of.
  MultiLoader::CreateSharedMultiLoader();

  if (forfeits) {
    // Once a deletion has succeeded the flag stays set, even if a later one fails.
    hasForfeited |= co_await Delete();
    co_return Back::ToLookup;
  }
  if (allowResume) co_return co_await ResumeGame();
  co_return Result::NoSavedGame;  // The server keeps the game for a client that can play it.
}

RoutineOf<bool> ResumeGameCommand::AskToForfeit() {
  const WithdrawQuestion question = WithdrawQuestion::OfSavedRound(*savedGame);
  const auto dialog = ConfirmDialogCommand::Create(this, question.title, question.body, question.confirm,
                                                   StringTable::GetString("cancelTxt"));
  dialog->spendsOrDeletes = true;
  co_await Call(dialog);
  co_return dialog->result == ConfirmDialogAction::Confirm;
}

RoutineOf<ResumeGameCommand::Outcome> ResumeGameCommand::ResumeGame() {
  const auto request = New<ResumeGameRequest>();
  const auto runner = co_await Call(
      CreateSavedGameRunner(this, request, StringTable::GetString("ResumeGameResumingGame"), ServerError::ClashClosed));
  if (runner->result != RunnerResult::Success) {
    MultiLoader::DestroySharedMultiLoader();
    // This error gets its own dialog and also deletes the saved game, so it is handled before the
    // general cases.
    if (request->errorCode == ServerError::ClashClosed) {
      co_await OnClashClosed();
      co_return Result::NoSavedGame;
    }
    if (SaysThatGameIsGone(request->errorCode)) co_return Result::NoSavedGame;
    // Cancelling leads back to the panel with the same game. After other errors the game is looked
    // up again, because what is known of it may be out of date.
    co_return runner->result == RunnerResult::Canceled ? Back::ToPanel : Back::ToLookup;
  }

  const ResumeGameData& reply = request->response->data;
  // The device is checked before anything is set up locally, so an unsupported one leaves the
  // current session untouched.
  if (reply.swingDeviceType == SwingDeviceType::Phigolf && !SwingDeviceLogic::isPhigolfSupported()) {
    co_return Result::PhigolfNotSupported;
  }
  if (reply.swingDeviceType == SwingDeviceType::SkyTrak && !SwingDeviceLogic::isSkyTrakSupported()) {
    co_return Result::SkyTrakNotSupported;
  }
  // Without a tournament there are no details to fetch. The test for an empty list comes first, as
  // front() on an empty vector is undefined.
  if (reply.gameState.empty() || reply.gameState.front().tournamentId.empty()) {
    co_return co_await Finish(request, nullptr);
  }
  // If the round no longer counts, the event that says so has to arrive before the first stroke.
  PollGameServerEventsCommand::PollEventsImmediately();
  const auto tournament =
      New<GetTournamentInfoRequest>(reply.gameState.front().tournamentId, PlayerLogic::CurrentPlayer()->csUserId);
  if (!co_await Send(this, tournament, StringTable::GetString("ResumeGameGetTournaments"))) co_return Back::ToPanel;
  co_return co_await Finish(request, tournament->response->tournamentData);
}

// The request is taken by value, so the coroutine holds it and the reference to its reply stays
// valid across each co_await.
RoutineOf<ResumeGameCommand::Outcome> ResumeGameCommand::Finish(Ref<ResumeGameRequest> resumed,
                                                                std::shared_ptr<TournamentData> tournament) {
  MultiLoader::DestroySharedMultiLoader();
  const ResumeGameData& reply = resumed->response->data;
  // If the set-up fails, the player returns to the panel and can try again or forfeit.
  if (!co_await TryToSetUpGame(Ref<BaseCommand>(this), [&] { GameLogic::HandleResumeGame(*savedGame, reply); })) {
    co_return Back::ToPanel;
  }
  ShowInterstitialAdVideoCommand::Prepare(InterstitialAdVideoPlacement::LoadGame);
  GameSession& game = GameLogic::Game();
  if (!game.tournamentId.empty()) {
    TournamentLogic::GenerateTournamentLists();
    TournamentLogic::KeepTournamentDetails(game.tournamentId, tournament);
  }
  // Done after the set-up, because the course mode, the holes and the tournament are read from the
  // new session.
  game.gameSetupRequest = RecreateGameSetupRequest(*savedGame, game);

  switch (reply.swingDeviceType) {
    case SwingDeviceType::SkyTrak: co_return Result::ResumedSkyTrak;
    case SwingDeviceType::Phigolf: co_return Result::ResumedPhigolf;
    default: co_return Result::Resumed;
  }
}

// If an older round was set aside for this game, the server offers that round again after the deletion.
RoutineOf<bool> ResumeGameCommand::Delete() {
  const auto runner = co_await Call(
      CreateSavedGameRunner(this, CreateDeleteRequest(*savedGame), StringTable::GetString("ResumeGameDeletingGame")));
  const bool isDeleted = runner->result == RunnerResult::Success;
  // Remembered only on success, so that LookUp offers the game again if the deletion failed.
  if (isDeleted) deletedGameId = savedGame->id;
  co_return isDeleted;
}

// Tells the player first and then deletes the game. The outcome of the deletion isn't looked at,
// since the caller ends with NoSavedGame either way.
Routine ResumeGameCommand::OnClashClosed() {
  co_await Call(ConfirmDialogCommand::CreateWithSingleButton(this, StringTable::GetString("clash.EventClosedTitle"),
                                                             StringTable::GetString("clash.EventClosedBody"),
                                                             ToUpper(StringTable::GetString("continueTxt"))));
  co_await Call(CreateSavedGameRunner(this, CreateDeleteRequest(*savedGame), ""));
}
