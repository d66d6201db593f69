/*
 * Works as a loop over steps: ChooseStep derives the next one from the fields filled so far, Do
 * carries it out, and this repeats until a final step is reached. Requests and server events write
 * to the same fields, such as savedGame, invitations, ravorerGame and resumeGameData. An event
 * that may change the choice sets hasNews, which ends the Wait step. RestartResuming drops the
 * saved game, the room and the invitations and raises beginnings, by which a request still under
 * way knows that its reply no longer counts. The wait screen has to exist before the first step,
 * since the steps use it.
 */
#include "multiplayer/saved/ResumeMpGameCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/object/Log.h"
#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "events/shootouts/theme/ShootoutsThemeCommands.h"
#include "menu/header/HeaderEntry.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/game/MatchNews.h"
#include "multiplayer/match/MPLobbyLogic.h"
#include "multiplayer/match/MpLobbyShootoutsNavSession.h"
#include "multiplayer/match/panels/GameModeReconnectionPanel.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "multiplayer/saved/DeleteSavedMpGameCommand.h"
#include "multiplayer/saved/MissedEnd.h"
#include "multiplayer/saved/WaitForOthers.h"
#include "net/api/events/GetShootoutRequest.h"
#include "net/api/multiplayer/ActivateRequest.h"
#include "net/api/multiplayer/GetSavedMpGameRequest.h"
#include "net/api/multiplayer/ResumeMpGameRequest.h"
#include "net/api/multiplayer/WaitForOpponentRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/social/GetInvitationsRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/events/GameEndEvents.h"
#include "net/events/GameEvents.h"
#include "net/events/ReactTo.h"
#include "net/events/SocialEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Request.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/PollingInterval.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/rules/GameSetup.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTELogic.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"

// Without savedGame the loop begins with GetSavedGame, but the players of the session are known
// already, so their profiles aren't requested.
Ref<ResumeMpGameCommand> ResumeMpGameCommand::Create(BaseCommand* parent, const GameSession& interrupted) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameId = interrupted.gameId;
  for (const auto& session : interrupted.playerGameSessions) command->AddPlayer(session->player);
  return command;
}
// Here the saved game is given and just the own player is known. If an invitation is already
// there, a game for two without a shootout runs through GetProfile, GetInvitations,
// WaitForOpponent and Activate, then ResumeGame or Wait, and at last PlayGame.
Ref<ResumeMpGameCommand> ResumeMpGameCommand::Create(BaseCommand* parent, const SavedMultiplayerGame& savedGame) {
  const auto command = TypedBaseCommand::Create(parent);
  command->savedGame = savedGame;
  command->gameId = savedGame.gameName;
  command->AddPlayer(PlayerLogic::CurrentPlayer());
  return command;
}

// Replaces a player with the same userId, so the newer record wins, and puts it last. The pointer
// must not be null, nor a reference into players, whose elements the erase moves.
void ResumeMpGameCommand::AddPlayer(const std::shared_ptr<Player>& player) {
  std::erase_if(players, [&](const auto& known) { return known->userId == player->userId; });
  players.push_back(player);
}

Routine ResumeMpGameCommand::RunInternal() {
  RoomPlace::HoldFor(this);
  ShowWait();
  ShowHeader();
  StartListening();
  Step step = ChooseStep();
  for (; step < Step::PlayGame; step = ChooseStep()) {
    // Reset before the step, with no co_await since ChooseStep, so news that arrives during the
    // step isn't lost.
    hasNews = false;
    co_await Do(step);
  }
  StopListening();
  waiting->CloseQuestion();
  // If ResumeGame returns false, the last branch is taken and the game is deleted, as with
  // Step::DeleteGame.
  if (step == Step::PlayGame && ResumeGame()) {
    result = Result::PlayGame;
  } else if (step == Step::TellThatNothingIsSaved) {
    waiting->End();
    using StringTable::GetExpandedString;
    co_await Call(ErrorDialogCommand::Create(this, GetExpandedString("dialog.header.resumegamefailed"),
                                             GetExpandedString("ResumeMpGameReasonSaveGameInvalid"),
                                             GetExpandedString("button.homemenu")));
  } else {
    co_await DeleteGame();
  }
}

// The steps are checked in order, and again after each step, since events can change everything at any time.
ResumeMpGameCommand::Step ResumeMpGameCommand::ChooseStep() {
  // An end or a forfeit outranks everything else, even a saved game that still looks resumable.
  if (receivedGameEndEvent || hasForfeited) return Step::DeleteGame;
  // Has to come before the check of savedGame, which stays empty when nothing is saved; the lookup
  // would be repeated without end.
  if (hasNothingSaved) return Step::TellThatNothingIsSaved;
  if (!savedGame) return Step::GetSavedGame;
  if (!savedGame->isResumable) return Step::DeleteGame;

  ShowGame();
  const auto& handler = RavorerRequestHandler::Instance();
  // Without an invitation Invitation() is empty, so a session that is active at that point counts
  // as the wrong room too.
  if (handler.IsActorSessionActive() && handler.actorSessionId != Invitation()) return Step::Quit;
  // One profile is fetched per pass. ShowOpponents fills the panel just once, so it has to wait
  // until nobody is missing.
  if (!UnknownUserId().empty()) return Step::GetProfile;
  ShowOpponents();

  // WaitForOpponent clears requestedInvitations, so the list is fetched once more after it. If no
  // invitation turns up, the steps are GetInvitations, WaitForOpponent, GetInvitations, Wait.
  if (Invitation().empty() && !requestedInvitations && !ravorerGame && !resumeGameData) return Step::GetInvitations;
  if (!isOpponentAwaited) return Step::WaitForOpponent;
  if (Invitation().empty()) return Step::Wait;
  if (!ravorerGame) return Step::Activate;
  // A player who is still Inactive keeps the host waiting as well. Whoever doesn't resume by hand
  // waits for the MultiplayerResumeEvent that fills resumeGameData.
  if (!resumeGameData) {
    const bool isComplete = RavorerLogic::GetNumActorsInState(*ravorerGame, RavorerActorState::Inactive) == 0;
    return MustResumeByHand() && isComplete ? Step::ResumeGame : Step::Wait;
  }
  const auto& shootout = resumeGameData->shootout;
  const bool isInShootout = shootout && std::ranges::count(shootout->userIds, ClientSession::Instance().userId) > 0;
  return isInShootout && !receivedShootoutData ? Step::GetShootout : Step::PlayGame;
}

Routine ResumeMpGameCommand::Do(Step step) {
  switch (step) {
    case Step::GetSavedGame: co_return co_await GetSavedGame();
    case Step::Quit: co_return co_await QuitWrongRoom();
    case Step::GetProfile: co_return co_await GetProfile(UnknownUserId());
    case Step::GetInvitations: co_return co_await GetInvitations();
    case Step::WaitForOpponent: co_return co_await WaitForOpponent();
    case Step::Activate: co_return co_await Activate();
    case Step::ResumeGame: {
      const auto request = New<ResumeMpGameRequest>(savedGame->gameName);
      if (co_await SendStep(request)) resumeGameData = request->response->data;
      co_return;
    }
    case Step::GetShootout: co_return co_await GetShootout();
    default: co_await Until([this] { return hasNews; });
  }
}

// Makes the resumed game the active one. Returns false if the server's data is inconsistent.
bool ResumeMpGameCommand::ResumeGame() {
  // ChooseStep returns PlayGame only with savedGame, ravorerGame and resumeGameData set and after
  // ShowGame has made versusPanel, so none of them is checked here.
  const auto next = RavorerLogic::FindActorByNum(*ravorerGame, resumeGameData->nextUserActorNum);
  if (!next) return false;
  GameLogic::Participants participants;
  for (const auto& player : players) participants.players[player->userId] = player;
  participants.activeUserId = next->userId;
  if (mpLobbyShootoutsNavSession) {
    participants.shootout =
        std::make_shared<InGameShootoutsNavSession>(InGameShootoutsNavSession{mpLobbyShootoutsNavSession->model});
  }
  // An exception turns into false here, before the room is handed over to the game, so RunInternal
  // goes on to delete the saved game.
  try {
    GameLogic::HandleResumeGame(*savedGame, *resumeGameData, participants);
  } catch (const std::exception& error) {
    Log(LogLevel::Error, "The saved game can't be resumed: " + std::string(error.what()));
    return false;
  }

  ClientSession::Instance().activeRavorerGame = ravorerGame;
  RoomPlace::PassToGame();
  MatchNews::Follow();
  GameSession& game = GameLogic::Game();
  game.holeGroup = MpGameIdentifier::DecodeHoleGroup(savedGame->numOfHoles).value_or(MpGameIdentifier::HoleGroup::Any);
  game.shotTimeout = float(savedGame->shotTimeout);
  game.shotTimeoutCount = savedGame->shotTimeoutCount;
  game.apparelBonusActive = savedGame->applyApparelBonus;
  for (const auto& session : game.playerGameSessions) {
    const auto actor = RavorerLogic::FindActorByUserId(ravorerGame.get(), session->player->userId);
    // Whoever has no actor in the room, or one that isn't Active, starts as forfeited.
    session->isForfeited = !actor || actor->state != RavorerActorState::Active;
    if (session->isForfeited) versusPanel->MarkOpponentForfeited(*session);
  }
  return true;
}

// ---- Ending without the game

Routine ResumeMpGameCommand::DeleteGame() {
  PanelLogic::DestroyPanel(versusPanel);
  waiting->End();
  using Deletion = DeleteSavedMpGameCommand;
  co_await Call(Deletion::Create(this, Deletion::ShowResult | Deletion::Quit, savedGame));
  // After a forfeit the missed end isn't shown. Otherwise result stays NoGame, and the end is
  // shown if it has been received and a second player is known.
  if (hasForfeited) {
    result = Result::Forfeit;
  } else if (ClientSession::Instance().gameEndResultObtained && players.size() > 1) {
    co_await ShowMissedEnd(Ref<BaseCommand>(this), players, gameId);
  }
}

// ---- Requests

// Returns false if the request failed or its reply is no longer needed. After a failure the player can forfeit;
// otherwise the step is repeated and, unless the game has already resumed on the server, all earlier steps too, since
// their results may be outdated.
RoutineOf<bool> ResumeMpGameCommand::SendStep(Ref<Request> request, SendOptions options) {
  // The capture keeps the count from the start of the request. Sent at 0, a request is called off
  // once RestartResuming has made it 1, however far the new attempt has got by then.
  const auto isCalledOff = [this, beginning = beginnings] {
    return beginning != beginnings || hasForfeited || receivedGameEndEvent;
  };
  options.showProgress = false;
  options.isCalledOff = isCalledOff;
  if (co_await Send(this, request, options)) co_return true;
  const bool isExpected = options.shouldShowFailure && !options.shouldShowFailure(*request);
  if (isExpected || isCalledOff()) co_return false;
  AskToForfeit();
  // A forfeit makes isCalledOff true, so only a player who declines gets to the restart below. If
  // an event has restarted everything in the meantime, it isn't done twice.
  co_await Until([&] { return !waiting->IsAsking() || isCalledOff(); });
  if (!isCalledOff() && !resumeGameData) RestartResuming();
  co_return false;
}

Routine ResumeMpGameCommand::GetSavedGame() {
  const auto request = New<GetSavedMpGameRequest>();
  if (!co_await SendStep(request)) co_return;
  const auto& game = request->response->game;
  hasNothingSaved = !game || GameLogic::IsEmptySavedGame(&*game);
  // ChooseStep looks at receivedGameEndEvent first, so an end event fetched here leads to
  // DeleteGame instead of the message that nothing is saved.
  if (hasNothingSaved || !game->isResumable) {
    co_await PollGameServerEventsCommand::Fetch();  // the game end event may still be on its way
  }
  if (!hasNothingSaved) savedGame = game;
}

Routine ResumeMpGameCommand::GetProfile(std::string userId) {
  const auto request = New<GetProfileRequest>(userId);
  request->includeMultiPlayerResults = MobileConfigRepository::Vars().enableHeadToHeadStats;
  if (!co_await SendStep(request)) co_return;
  AddPlayer(MPLobbyLogic::TakeOpponent(*request));
}

Routine ResumeMpGameCommand::GetInvitations() {
  // Set before the request, because a restart during it clears the flag, and setting it afterwards
  // would undo that.
  requestedInvitations = true;
  const auto request = New<GetInvitationsRequest>();
  if (!co_await SendStep(request)) co_return;
  for (const InvitationSession& session : request->response->actorSessions) invitations[session.name] = session.id;
  RavorerRequestHandler::Instance().DispatchEvents(request->response->events);
}

// The name of the game may have changed since it was saved.
Routine ResumeMpGameCommand::WaitForOpponent() {
  const auto request = New<WaitForOpponentRequest>(savedGame->gameName, false);
  const int beginning = beginnings;
  const bool isSuccess = co_await SendStep(request, {.shouldShowFailure = Except(ServerError::GameNameOutdated)});
  // After a restart the fields belong to the new attempt, and a late result must not touch them.
  if (beginning != beginnings) co_return;
  requestedInvitations = false;
  if (isSuccess) {
    isOpponentAwaited = true;
    versusPanel->SetTimeouts(request->response->timeoutSeconds);
  } else if (request->errorCode == ServerError::GameNameOutdated) {
    // Makes ChooseStep look the game up again, which brings the new name; otherwise the outdated
    // one would be sent again.
    savedGame.reset();
  }
}

Routine ResumeMpGameCommand::Activate() {
  auto& handler = RavorerRequestHandler::Instance();
  RoomPlace::Accept(Invitation());
  const auto request = New<ActivateRequest>();
  // ravorerGame is still null during the request, so this flag tells OnQueueNotification that an
  // expired session matters already.
  isActivating = true;
  const bool isSuccess = co_await SendStep(request);
  isActivating = false;
  if (!isSuccess) co_return;
  InvitationManager::OnInvitationAccepted(handler.actorSessionId);
  // Has to exist before the events are dispatched: without it ActivateEvent and QuitEvent leave
  // the room unchanged, and MultiplayerResumeEvent starts everything over.
  ravorerGame = RavorerLogic::CreateGame(*request->response);
  gameId = request->response->name;
  ShowReturnedPlayers();
  handler.DispatchEvents(request->response->events);
}

Routine ResumeMpGameCommand::GetShootout() {
  const auto request = New<GetShootoutRequest>(resumeGameData->shootout->shootoutId);
  if (!co_await SendStep(request)) co_return;
  // Set even if no session can be made from the reply. Otherwise ChooseStep would ask for the
  // shootout again and again and not reach PlayGame; this way the game resumes without one.
  receivedShootoutData = true;
  mpLobbyShootoutsNavSession =
      MpLobbyShootoutsNavSession::CreateMpLobbyShootoutsNavSession(*request->response, *resumeGameData);
  if (!mpLobbyShootoutsNavSession) co_return;
  ShootoutsThemeBundleSessionCommand::Start(this, {mpLobbyShootoutsNavSession->model});
  auto* coinPanel = dynamic_cast<MPVersusPanel*>(static_cast<IMPVersusPanel*>(versusPanel));
  if (coinPanel && !coinPanel->ShootoutsNavSession()) coinPanel->SetShootoutsNavSession(mpLobbyShootoutsNavSession);
}

// The room counts as left even if the request fails.
Routine ResumeMpGameCommand::QuitWrongRoom() {
  co_await RoomPlace::Leave(Ref<BaseCommand>(this), {.showProgress = false});
  ravorerGame = nullptr;
}

// ---- Game state
std::string ResumeMpGameCommand::UnknownUserId() const {
  // Empty ids are skipped, because an empty return means that everybody is known. With player a
  // known and the ids a, empty and b, the result is b.
  for (const std::string& userId : savedGame->SelectAllUserIds()) {
    if (!userId.empty() && std::ranges::find(players, userId, &Player::userId) == players.end()) return userId;
  }
  return {};
}
std::string ResumeMpGameCommand::Invitation() const {
  const auto found = savedGame ? invitations.find(savedGame->gameName) : invitations.end();
  return found == invitations.end() ? "" : found->second;
}
// In these games the host's client resumes the game, in others the server.
bool ResumeMpGameCommand::MustResumeByHand() const {
  const GameType type = savedGame->ActualGameType();
  return (type == GameType::MatchPlay || type == GameType::AlternateShot) &&
         RavorerLogic::IsHost(*ravorerGame, ClientSession::Instance().userId);
}

// ---- Screens
void ResumeMpGameCommand::ShowWait() {
  waiting = gameObject->Add<WaitForOthers>(this);
  waiting->onForfeit.Add(this, [this] { hasForfeited = hasNews = true; });
  std::function<void()> forfeit;
  // Until IsMandatoryFteComplete returns true, the wait screen gets an empty forfeit action. The
  // question after a failed request doesn't depend on this.
  if (FTELogic::IsMandatoryFteComplete()) forfeit = [this] { AskToForfeit(); };
  waiting->Show(StringTable::GetString("ResumeMpGameWaitingForPlayer"), forfeit);
}
void ResumeMpGameCommand::AskToForfeit() { waiting->AskToForfeit(savedGame, "ReconnectLobbyForfeit"); }
void ResumeMpGameCommand::ShowHeader() {
  const auto handle = HeaderCommand::TemplateNoPlayerData();
  handle->mode = HeaderMode::Sub;
  handle->swooshColor = ColorLogic::JexGreen;
  handle->backButtonActive = false;
  HeaderEntry::Show(this, handle);
}

void ResumeMpGameCommand::ShowGame() {
  // Called on each pass through ChooseStep that gets this far, so the panel and the course are
  // each checked for being there already. Both survive a restart.
  const bool isCoinGame = !savedGame->coinEntryFee.empty();
  if (!versusPanel) {
    versusPanel = isCoinGame ? Ref<IMPVersusPanel>(CreateMPVersusPanel()) : CreateGameModeReconnectionPanel();
    versusPanel->SetTeamGame(savedGame->ActualGameType() == GameType::AlternateShot, savedGame->teams);
    versusPanel->Init();
    SuspendedPanels::Add(this, versusPanel);
    waiting->SetVersusPanel(versusPanel);
  }
  if (!versusPanel->CourseId().empty()) return;
  const auto holes = MpGameIdentifier::DecodeHoleGroup(savedGame->numOfHoles);
  versusPanel->SetCourse(savedGame->courseId, holes.value_or(MpGameIdentifier::HoleGroup::Any));
  auto* coinPanel = dynamic_cast<MPVersusPanel*>(static_cast<IMPVersusPanel*>(versusPanel));
  if (isCoinGame && coinPanel) coinPanel->SetCoinData(savedGame->CoinRoom());
}

void ResumeMpGameCommand::ShowOpponents() {
  if (versusPanel->HasOpponents()) return;
  const std::string& own = ClientSession::Instance().userId;
  IMPVersusPanel::Players opponents, partners;  // partners come first
  for (const auto& player : players) {
    const auto& teams = savedGame->teams;
    // Two players are partners if the gold team has both or neither. If the own player and A are
    // off it and B is on it, A is a partner, B an opponent, and the panel gets A, B. Without teams
    // everyone else is an opponent.
    const bool isPartner = teams && teams->IsOnGoldTeam(player->userId) == teams->IsOnGoldTeam(own);
    if (player->userId != own) (isPartner ? partners : opponents).push_back(player);
  }
  opponents.insert(opponents.begin(), partners.begin(), partners.end());
  versusPanel->SetOpponents(opponents);
}

// Removes the countdowns of players who are back.
void ResumeMpGameCommand::ShowReturnedPlayers() {
  if (!ravorerGame || !versusPanel) return;
  for (const auto& player : players) {
    const auto actor = RavorerLogic::FindActorByUserId(ravorerGame.get(), player->userId);
    const bool isBack = actor && actor->state == RavorerActorState::Active;
    if (isBack && player->userId != ClientSession::Instance().userId) {
      versusPanel->SetTimeouts({{.userId = player->userId, .seconds = -1}});
    }
  }
}

// ---- Server events
void ResumeMpGameCommand::StartListening() {
  RavorerRequestQueueCommand::Instance().AddSavedGameHandler(this);
  RavorerRequestHandler::Instance().onEventsReceived.Add(this, &ResumeMpGameCommand::OnEventsReceived);
  RavorerRequestQueueCommand::Instance().onNotification.Add(this, &ResumeMpGameCommand::OnQueueNotification);
  polling = PollingInterval::Add(this, MPLobbyLogic::Config().resumePollingPeriod);
}
void ResumeMpGameCommand::StopListening() {
  // RunInternal, OnExit and Destroyed all call this. polling becomes null the first time, so later
  // calls do nothing.
  if (!polling) return;
  RavorerRequestHandler::Instance().onEventsReceived.Remove(this, &ResumeMpGameCommand::OnEventsReceived);
  RavorerRequestQueueCommand::Instance().onNotification.Remove(this, &ResumeMpGameCommand::OnQueueNotification);
  std::exchange(polling, nullptr)->Remove();
}

void ResumeMpGameCommand::OnEventsReceived(const EventList& events) {
  for (const auto& event : events) {
    if (HandleEvent(*event)) hasNews = true;
  }
}

bool ResumeMpGameCommand::HandleEvent(const BaseEvent& event) {
  const bool isKnown = ReactTo(
      event, "ResumeMpGameCommand.HandleRavorerEvent",
      [this](const ActivateEvent& activate) {
        if (ravorerGame) RavorerLogic::HandleActivate(*ravorerGame, activate);
        ShowReturnedPlayers();
      },
      [this](const QuitEvent& quit) {
        if (ravorerGame) RavorerLogic::HandleQuit(*ravorerGame, quit);
      },
      [this](const InvitationEvent& invitation) {
        // An invitation to a game whose room has already been joined means that there is a new
        // room. The restart empties invitations, so it has to come before the new one is stored.
        const bool isNewRoom = ravorerGame && savedGame && invitation.name == savedGame->gameName;
        if (isNewRoom) RestartResuming();
        invitations[invitation.name] = invitation.actorSessionId;
      },
      [this](const GameEndEvent& end) {
        receivedGameEndEvent = true;
        GameLogic::HandleGameEndResult(end);
      },
      [this](const ResumableGameEvent& resumable) {
        if (savedGame && resumable.name != savedGame->gameName) RestartResuming();
      },
      [this](const MultiplayerResumeEvent& resume) {
        if (!ravorerGame) return RestartResuming();
        resumeGameData = resume.data;
        ravorerGame->state = RavorerGameState::Running;
      },
      [](const HeadToHeadChallengeEvent& result) { GameLogic::HandleHeadToHeadEvent(result); });
  // These two don't end a Wait step by themselves. If the name of the game has changed,
  // RestartResuming has already set hasNews.
  return isKnown && !event.As<QuitEvent>() && !event.As<ResumableGameEvent>();
}

void ResumeMpGameCommand::OnQueueNotification(RavorerRequestQueueCommand::Notification notification) {
  const bool isExpired = notification == RavorerRequestQueueCommand::Notification::ActorSessionExpired;
  // In other phases no room has been joined that could be lost, so the attempt goes on.
  if (isExpired && (isActivating || ravorerGame)) RestartResuming();
}

void ResumeMpGameCommand::RestartResuming() {
  // Calls off a SendStep under way, which compares this number with the one it started with.
  ++beginnings;
  hasNews = true;
  ravorerGame = nullptr;
  savedGame.reset();
  isOpponentAwaited = requestedInvitations = false;
  invitations.clear();
  // Players already known stay in the list, so their profiles aren't fetched again; just the own
  // record is replaced by the current one.
  AddPlayer(PlayerLogic::CurrentPlayer());
  // An old session that is still active wouldn't match the emptied invitations and would lead to
  // Step::Quit.
  RavorerRequestHandler::Instance().ClearActorSessionId();
}

void ResumeMpGameCommand::OnExit() {
  StopListening();
  if (waiting) waiting->End();
}
void ResumeMpGameCommand::Destroyed() {
  StopListening();
  // With PlayGame the panel has to outlive this command, since ResumeMPGamePromptCommand takes it
  // over after the destruction.
  if (result != Result::PlayGame) PanelLogic::DestroyPanel(versusPanel);
}
