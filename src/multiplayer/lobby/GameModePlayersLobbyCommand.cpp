/*
 * Runs a lobby of players as a state machine that is evaluated once per frame. After SetUp(),
 * Evaluate() names the next state, Enter() applies it and tells the listeners, and the slots are
 * sorted. StartIntoGame hands over to a start command, whose outcome ends the lobby. `result` is
 * the shared stop signal: the loops go on only while it is None.
 */
#include "multiplayer/lobby/GameModePlayersLobbyCommand.h"

#include "multiplayer/lobby/GameModeStartIntoGameCommand.h"
#include "multiplayer/lobby/slots/GameModeSelfSlotCommand.h"
#include "multiplayer/lobby/slots/GameModeZaraRUSlotCommand.h"
#include "multiplayer/lobby/teams/GameModeTeamSelectionCommand.h"
#include "net/transport/ClientSession.h"

Routine GameModePlayersLobbyCommand::RunInternal() {
  co_await SetUp();
  while (result == Result::None) {
    const State next = Evaluate();
    // Evaluate() may have set a result itself, and that one takes precedence over the slot's
    // error.
    if (result == Result::None && selfSlotCommand->IsResultError()) {
      const bool wasKicked = selfSlotCommand->result == GameModeSelfSlotCommand::Result::Kicked;
      result = wasKicked ? Result::Kicked : Result::Error;
    }
    // Leaves before Enter(), so that a lobby that is ending announces no further state.
    if (result != Result::None) break;
    Enter(next);
    SortSlots();
    if (next == State::StartIntoGame) {
      // Nothing is evaluated while the start command runs. Either outcome sets a result, so the
      // loop isn't entered again.
      const auto start = co_await Call(CreateStart());
      const bool isPlaying = start->result == GameModeStartIntoGameCommand::Result::PlayGame;
      result = isPlaying ? Result::PlayGame : Result::Error;
    } else {
      co_await NextFrame();
    }
  }
}

void GameModePlayersLobbyCommand::Enter(State next) {
  // Evaluate() may name the same state frame after frame; listeners hear only of changes.
  if (next == state) return;
  // There are too few players, perhaps because one has left, so the teams must be chosen again.
  const bool isGathering = next == State::WaitingForMinPlayers;
  state = next;
  if (isGathering && gameIdentifier.gameType == GameType::AlternateShot) StartTeamSelection();
  if (next == State::WaitingForTeamSelection) {
    // Relies on StartTeamSelection() having run on entering WaitingForMinPlayers. A free slot
    // would add a null actor.
    GameModeTeamSelectionCommand::Actors actors;
    for (const auto* slot : PlayerSlotsCommand()) actors.push_back(slot->Actor());
    teamSelectionCommand->Init(actors);
  }
  onStateChange.Raise(next);
}

void GameModePlayersLobbyCommand::StartTeamSelection() {
  // The old selection and the local teams go first, so that the new selection doesn't begin with
  // former choices.
  if (teamSelectionCommand) teamSelectionCommand->Destroy();
  ResetLocalTeams();
  teamSelectionCommand = GameModeTeamSelectionCommand::Create(this, ravorerGame);
  teamSelectionCommand->Run();
}

// False if there is no selection or it has succeeded. A failed one still counts as choosing, but
// also sets the Error result that ends the lobby.
bool GameModePlayersLobbyCommand::IsChoosingTeams() {
  if (!teamSelectionCommand) return false;
  if (teamSelectionCommand->IsRunning()) return true;
  const bool isDone = teamSelectionCommand->result == GameModeTeamSelectionCommand::Result::Success;
  if (!isDone) result = Result::Error;
  return !isDone;
}

bool GameModePlayersLobbyCommand::HandlePropertyChangedEvent(const PropertyChangedEvent& event, bool /*handled*/) {
  if (teamSelectionCommand) teamSelectionCommand->HandlePropertyChangedEvent(event);
  return bool(teamSelectionCommand);
}

GameModeBaseLobbyCommand::Slots GameModePlayersLobbyCommand::AllSlotsCommand() const {
  Slots slots = PlayerSlotsCommand();
  if (zaraRuSlotCommand) slots.insert(slots.begin(), zaraRuSlotCommand);
  return slots;
}

// Players by the time they came, then the free places.
int GameModePlayersLobbyCommand::DefaultSort(const GameModeBaseSlotCommand& x, const GameModeBaseSlotCommand& y) const {
  // With x free and y taken this gives 1 - 0 = 1, so x comes later. Two free slots give 0 and keep
  // their order.
  if (!x.Actor() || !y.Actor()) return int(!x.Actor()) - int(!y.Actor());
  return x.Actor()->actorNum - y.Actor()->actorNum;
}

void GameModePlayersLobbyCommand::SortSlots() {
  const bool isByTeam = gameIdentifier.gameType == GameType::AlternateShot;
  Slots slots = PlayerSlotsCommand();
  const auto isBefore = [&](const auto* x, const auto* y) {
    return (isByTeam ? TeamSort(*x, *y) : DefaultSort(*x, *y)) < 0;
  };
  for (auto slot = slots.begin(); slot != slots.end(); ++slot) {  // a stable sort
    // Actors 3, 1, 2 become 1, 3, 2 and then 1, 2, 3. The upper bound puts equal slots behind
    // earlier ones, so free places don't swap from frame to frame.
    std::rotate(std::upper_bound(slots.begin(), slot, *slot, isBefore), slot, std::next(slot));
  }
  // Only a local list was sorted, so the slots learn their places here.
  for (std::size_t i = 0; i < slots.size(); ++i) slots[i]->UpdateSortIndex(int(i));
}

void GameModePlayersLobbyCommand::ReadGameIdentifier() {
  // A name that can't be parsed gives a default identifier instead of an error.
  gameIdentifier = MpGameIdentifier::CreateFromNameString(ravorerGame->name).value_or(MpGameIdentifier());
}

Routine GameModePlayersLobbyCommand::WaitForWelcome() {
  const bool isRanked = gameIdentifier.gameType == GameType::MatchPlay && gameIdentifier.gameMode == GameMode::Ranked;
  const auto queue = screen.preLobbyEvents;
  // Only ranked match play and challenges wait, so the identifier must have been read before.
  // Without a queue, or with the welcome already there, the wait ends at once.
  while ((isRanked || gameIdentifier.challenge) && queue && !screen.welcomeEvent && result == Result::None) {
    screen.welcomeEvent = queue->TakeWelcome();
    // Checked before the kick, so a welcome in the queue wins if both are there.
    if (screen.welcomeEvent) break;
    if (queue->WasKicked()) result = Result::Kicked;
    Enter(State::WaitingForWelcomeEvent);
    co_await NextFrame();
  }
}

bool GameModePlayersLobbyCommand::IsOtherPlayer(const RavorerActor& actor) const {
  // Actors in any other state don't count as present.
  const bool isThere = actor.state == RavorerActorState::Active || actor.state == RavorerActorState::Inactive;
  return isThere && actor.actorNum != RavorerGame::kVmActorNum && actor.userId != ClientSession::Instance().userId;
}

int GameModePlayersLobbyCommand::CountReady(const Slots& slots) const {
  return int(std::ranges::count_if(slots, &GameModeBaseSlotCommand::IsReadyValid));
}

std::string GameModePlayersLobbyCommand::GameId() const {
  // The welcome received before the lobby takes precedence over the one the slot received.
  if (screen.welcomeEvent) return screen.welcomeEvent->gameId;
  return zaraRuSlotCommand->welcomeEvent ? zaraRuSlotCommand->welcomeEvent->gameId : "";
}
