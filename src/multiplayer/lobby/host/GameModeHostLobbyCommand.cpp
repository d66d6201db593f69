/*
 * Sets up the host's lobby and decides whether the game can start. SetUp() waits for the game and
 * the welcome, settles how the stake is agreed on, and then starts a slot for each guest card.
 * From then on Evaluate() gathers failures, opens the next free slot and derives the lobby's state
 * from the slots. The guest slots share one challenge promise, and joins that none of them takes
 * get temporary slots, which hold up the start while they exist.
 */
#include "multiplayer/lobby/host/GameModeHostLobbyCommand.h"

#include "multiplayer/invite/GameModeLobbyPlayersPanel.h"
#include "multiplayer/lobby/GameModeStartIntoGameCommand.h"
#include "multiplayer/lobby/host/GameModeHostGuestSlotCommand.h"
#include "multiplayer/lobby/host/GameModeHostUnhandledJoinEventSlotCommand.h"
#include "multiplayer/lobby/slots/GameModeSelfSlotCommand.h"
#include "multiplayer/lobby/slots/GameModeZaraRUSlotCommand.h"
#include "multiplayer/settings/GameModeLogic.h"
#include "multiplayer/settings/IGameModeData.h"
#include "net/api/multiplayer/SetSkinValuePerHoleRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"

// Provides an existing game, so SetUp() doesn't wait for one. Has to be called before SetUp(),
// which also takes over the queued events.
void GameModeHostLobbyCommand::InitRestart(const std::shared_ptr<RavorerGame>& game,
                                           const Ref<LobbyEventQueue>& events) {
  screen.ravorerGame = ravorerGame = game;
  screen.preLobbyEvents = events;
}

Routine GameModeHostLobbyCommand::SetUp() {
  const auto hostCard = screen.playersPanel->SetHost();
  hostCard->InitAsHost(*PlayerLogic::CurrentPlayer());
  // The cards are created before the wait, so the places are visible while the game is still
  // missing.
  const Cards guestCards = CreateGuestCards();
  while (!ravorerGame) {
    Enter(State::WaitingForRavorerGame);
    co_await NextFrame();
  }

  ReadGameIdentifier();
  co_await WaitForWelcome();
  if (result != Result::None) co_return;
  // Needs the game identifier read above, which tells whether there is a challenge and for which
  // game type.
  challengeResponsePromise = CreateChallengePromise();
  zaraRuSlotCommand =
      GameModeZaraRUSlotCommand::Create(this, ravorerGame, screen.welcomeEvent, challengeResponsePromise,
                                        std::make_shared<GameModeNoChallengeResponsePromise>());
  selfSlotCommand = GameModeSelfSlotCommand::Create(this, ravorerGame, screen.playersPanel, hostCard);
  zaraRuSlotCommand->Run();
  selfSlotCommand->Run();
  // The guest slots come after this, so no guest handshake starts before the stake has been sent.
  if (!co_await HandleChallengeSet()) {
    result = Result::Error;
    co_return;
  }
  CreateGuestSlots(guestCards);
  // Comes last because a queued join needs the guest slots to be there to take it.
  TakeOver(screen.preLobbyEvents);
}

GameModeHostLobbyCommand::Cards GameModeHostLobbyCommand::CreateGuestCards() const {
  Cards cards;
  // Seat 0 belongs to the host: with MaxPlayers() of 4, the guests get three cards for seats 1 to
  // 3.
  for (int seat = 1; seat < screen.gameModeData->MaxPlayers(); ++seat) {
    const auto card = screen.playersPanel->SetGuest();
    if (ravorerGame) {
      card->InitDeactivatedCard();
    } else {
      card->InitRestartCard();
    }
    screen.playersPanel->RenameGuestSlot(*card, seat);
    cards.push_back(card);
  }
  return cards;
}

ChallengeResponsePromise GameModeHostLobbyCommand::CreateChallengePromise() const {
  const int wager = screen.gameModeData->Wager();
  if (gameIdentifier.challenge && gameIdentifier.gameType == GameType::Skins) {
    // In skins the wager is the value of one hole, so the credits for the whole hole group are
    // derived from it. In a match below, the wager itself is the stake.
    return std::make_shared<GameModeSkinsChallengeResponsePromise>(
        wager, GameModeLogic::CreditsNeededToPlay(GameType::Skins, gameIdentifier.holeGroup, wager));
  }
  if (gameIdentifier.challenge && gameIdentifier.gameType == GameType::MatchPlay) {
    return std::make_shared<GameModeMatchplayChallengeResponsePromise>(*ravorerGame, wager);
  }
  return std::make_shared<GameModeNoChallengeResponsePromise>();
}

// In skins, the server announces the value of a hole to the guests.
RoutineOf<bool> GameModeHostLobbyCommand::HandleChallengeSet() {
  const auto* skins = dynamic_cast<const GameModeSkinsChallengeResponsePromise*>(challengeResponsePromise.get());
  // The other promises have no value to announce, which counts as success.
  if (!skins) co_return true;
  const auto request = New<SetSkinValuePerHoleRequest>(GameId(), skins->skinValuePerHole);
  co_return co_await Send(this, request, {.allowCancel = CancelFlags::AfterError});
}

void GameModeHostLobbyCommand::CreateGuestSlots(const Cards& cards) {
  const GameModeHostGuestSlotCommand::Lobby lobby{
      ravorerGame,
      gameIdentifier,
      GameId(),
      challengeResponsePromise,
      screen.playersPanel,
      [this](const std::string& userId) { return IsUserActiveInGame(userId); }};
  std::vector<std::shared_ptr<RavorerActor>> guests;
  for (const auto& actor : ravorerGame->actors) {
    if (IsOtherPlayer(*actor)) guests.push_back(actor);
  }
  // Players who are already in the game take the first cards. With three cards and one guest, the
  // list becomes that guest and two nulls.
  guests.resize(cards.size());  // null: free slots
  for (std::size_t i = 0; i < cards.size(); ++i) {
    hostGuestSlotCommands.push_back(GameModeHostGuestSlotCommand::Create(this, lobby, guests[i], cards[i]));
    hostGuestSlotCommands.back()->Run();
  }
}

GameModePlayersLobbyCommand::State GameModeHostLobbyCommand::Evaluate() {
  const auto hasFailed = [](const auto& slot) { return slot->IsResultError(); };
  // Checked before finished slots are removed below, or the error of a temporary slot that has
  // just ended would be lost.
  if (std::ranges::any_of(hostGuestSlotCommands, hasFailed) ||
      std::ranges::any_of(hostUnhandledJoinEventSlotCommands, hasFailed)) {
    result = Result::Error;
  }
  // The predicate also destroys the slots it removes. This has to precede CanTeeOff(), which
  // demands an empty list.
  std::erase_if(hostUnhandledJoinEventSlotCommands, [](const auto& slot) {
    if (!slot->IsRunning()) slot->Destroy();
    return !slot->IsRunning();
  });
  ActivateNextSlot();
  if (!CanTeeOff()) return State::WaitingForMinPlayers;
  if (IsChoosingTeams()) return State::WaitingForTeamSelection;
  return hasTeeOff ? State::StartIntoGame : State::WaitingForTeeOff;
}

// Free slots don't delay the start, but invited players have to be ready.
bool GameModeHostLobbyCommand::CanTeeOff() const {
  // The host is checked separately because ready guests alone could reach the minimum. With a
  // minimum of 2, a ready host, one ready guest and two idle slots can start, but not if one of
  // those slots is still waiting for an invited player.
  return CountReady(PlayerSlotsCommand()) >= screen.gameModeData->MinPlayers() && selfSlotCommand->IsReadyValid() &&
         hostUnhandledJoinEventSlotCommands.empty() && std::ranges::all_of(hostGuestSlotCommands, [](const auto& slot) {
           return slot->IsIdle() || slot->IsReadyValid();
         });
}

// The host fills one place after the other.
void GameModeHostLobbyCommand::ActivateNextSlot() {
  using SlotState = GameModeHostGuestSlotCommand::State;
  for (const auto& slot : hostGuestSlotCommands) {
    // A slot that already waits for the host's choice, or is about to become free, keeps the
    // others closed.
    if (slot->IsCleaning() || slot->SlotState() == SlotState::WaitingForInviteInfo) return;
  }
  const auto next = std::ranges::find(hostGuestSlotCommands, SlotState::WaitingForSlotActivate,
                                      [](const auto& slot) { return slot->SlotState(); });
  // Activate() just sets a flag that the slot reads in its next pass. Until then a repeated call
  // finds the same slot again and does no harm.
  if (next != hostGuestSlotCommands.end()) (*next)->Activate();
}

bool GameModeHostLobbyCommand::HandleJoinEvent(const JoinEvent& event, bool handled) {
  // A guest slot has already taken this player, so no temporary slot is needed.
  if (handled) return false;
  hostUnhandledJoinEventSlotCommands.push_back(
      GameModeHostUnhandledJoinEventSlotCommand::Create(this, ravorerGame, event));
  hostUnhandledJoinEventSlotCommands.back()->Run();
  return true;
}

bool GameModeHostLobbyCommand::IsUserActiveInGame(const std::string& userId) const {
  // Includes the temporary slots, so a player who is still being dealt with there can't be invited
  // either. Slots without an actor are skipped.
  return std::ranges::any_of(AllSlotsCommand(), [&](const GameModeBaseSlotCommand* slot) {
    return slot->Actor() && slot->Actor()->userId == userId;
  });
}

Ref<GameModeStartIntoGameCommand> GameModeHostLobbyCommand::CreateStart() {
  // Has to happen before the identifier is handed to the start command.
  if (screen.gameModeData->IsRematch()) gameIdentifier.maxPlayers = screen.gameModeData->MaxPlayers();
  return GameModeStartIntoGameCommand::CreateForHost(this, {ravorerGame, gameIdentifier, zaraRuSlotCommand, GameId()},
                                                     screen.gameModeData);
}

GameModeBaseLobbyCommand::Slots GameModeHostLobbyCommand::AllSlotsCommand() const {
  Slots slots = GameModePlayersLobbyCommand::AllSlotsCommand();
  slots.insert(slots.end(), hostUnhandledJoinEventSlotCommands.begin(), hostUnhandledJoinEventSlotCommands.end());
  return slots;
}
// Leaves out the temporary slots, so their players don't count towards the minimum.
GameModeBaseLobbyCommand::Slots GameModeHostLobbyCommand::PlayerSlotsCommand() const {
  Slots slots{selfSlotCommand};
  slots.insert(slots.end(), hostGuestSlotCommands.begin(), hostGuestSlotCommands.end());
  return slots;
}

// Of the free places, the one that the host is about to fill comes first.
int GameModeHostLobbyCommand::DefaultSort(const GameModeBaseSlotCommand& x, const GameModeBaseSlotCommand& y) const {
  if (x.Actor() || y.Actor()) return GameModePlayersLobbyCommand::DefaultSort(x, y);
  const auto stateOf = [](const auto& slot) {
    // The cast is unchecked: a slot without an actor that gets here has to be a guest slot of the
    // host.
    return int(static_cast<const GameModeHostGuestSlotCommand&>(slot).SlotState());
  };
  // The higher state comes first: WaitingForInviteInfo is 1 and WaitingForSlotActivate is 0, which
  // gives -1 if x is the slot waiting for an invite.
  return stateOf(y) - stateOf(x);
}
