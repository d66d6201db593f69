/*
 * Runs a guest's side of the lobby on top of the shared frame-by-frame evaluation. SetUp waits for
 * the welcome, finds the host and creates the slots for the server, the host, this player and the
 * other guests, plus a handshake if the game is a challenge. Evaluate then derives the state from
 * these slots, and CreateStart passes the host's setup on to the start command. The slots depend
 * on each other, so the order in SetUp has to be kept.
 */
#include "multiplayer/lobby/guest/GameModeGuestLobbyCommand.h"

#include "multiplayer/invite/GameModeLobbyPlayersPanel.h"
#include "multiplayer/lobby/GameModeStartIntoGameCommand.h"
#include "multiplayer/lobby/guest/GameModeGuestSlotCommands.h"
#include "multiplayer/lobby/handshake/GameModeGuestChallengeHandshakeCommand.h"
#include "multiplayer/lobby/slots/GameModeSelfSlotCommand.h"
#include "multiplayer/lobby/slots/GameModeZaraRUSlotCommand.h"
#include "net/transport/game/RavorerLogic.h"
#include "state/player/PlayerLogic.h"

Routine GameModeGuestLobbyCommand::SetUp() {
  ReadGameIdentifier();
  co_await WaitForWelcome();
  // WaitForWelcome reports a failure through `result`, and no slots are created in that case.
  if (result != Result::None) co_return;
  const auto host = RavorerLogic::FindActorByNum(*ravorerGame, RavorerLogic::GetHostActorNum(*ravorerGame));
  if (!host) {
    result = Result::HostLeft;  // in the meantime
    co_return;
  }

  // The stake comes with a later welcome event than the first one, so the server's slot starts without it.
  const auto proposal = GetChallengeProposalPromise();
  zaraRuSlotCommand = GameModeZaraRUSlotCommand::Create(
      this, ravorerGame, {}, std::make_shared<GameModeNoChallengeResponsePromise>(), proposal);
  // The server's slot and the handshake share one `proposal` object. Without a challenge the
  // handshake stays null, which Evaluate and the own slot have to accept.
  if (gameIdentifier.challenge && screen.welcomeEvent) {
    guestChallengeHandshakeCommand = GameModeGuestChallengeHandshakeCommand::Create(
        this, screen.welcomeEvent->gameId, proposal, gameIdentifier.gameType, screen.lobbyPanel);
  }

  guestRemoteHostSlotCommand = GameModeGuestRemoteHostSlotCommand::Create(this, ravorerGame, host, screen.playersPanel);
  // Takes a guest card before CreateGuestSlots hands out the remaining ones, so this player is
  // sure to have a place.
  const auto ownCard = screen.playersPanel->SetGuest();
  ownCard->InitAsGuest(*PlayerLogic::CurrentPlayer());
  selfSlotCommand =
      GameModeSelfSlotCommand::Create(this, ravorerGame, screen.playersPanel, ownCard, guestChallengeHandshakeCommand);
  CreateGuestSlots();

  // The slots must be running before the events stored since entering the room are taken over, or
  // they would miss them. The handshake follows last.
  for (auto* slot : AllSlotsCommand()) slot->Run();
  TakeOver(screen.preLobbyEvents);
  if (guestChallengeHandshakeCommand) guestChallengeHandshakeCommand->Run();
}

// `maxPlayers` comes from the host's name for the game, and may exceed the number of slots.
void GameModeGuestLobbyCommand::CreateGuestSlots() {
  const auto hasCard = [this] { return screen.playersPanel->HasFreeGuestSlot(); };
  const auto add = [&](const std::shared_ptr<RavorerActor>& actor) {
    guestRemoteGuestSlotCommands.push_back(
        GameModeGuestRemoteGuestSlotCommand::Create(this, ravorerGame, actor, screen.playersPanel));
  };
  // Actors already in the room come first, then empty slots fill up the rest. With `maxPlayers` 4
  // and one other guest present there are 3 slots including this player's and the host's, so one
  // is added without an actor. The host's slot must exist by now, as it is compared here.
  for (const auto& actor : ravorerGame->actors) {
    if (IsOtherPlayer(*actor) && actor != guestRemoteHostSlotCommand->Actor() && hasCard()) add(actor);
  }
  while (int(PlayerSlotsCommand().size()) < gameIdentifier.maxPlayers && hasCard()) add(nullptr);
}

ChallengeProposalPromise GameModeGuestLobbyCommand::GetChallengeProposalPromise() const {
  // Games that aren't challenges are treated like types without a stake, so they end at the last
  // return.
  const GameType type = gameIdentifier.challenge ? gameIdentifier.gameType : GameType::None;
  if (type == GameType::Skins) return std::make_shared<GameModeSkinChallengeProposalPromise>();
  if (type == GameType::MatchPlay) return std::make_shared<GameModeMatchplayChallengeProposalPromise>();
  return std::make_shared<GameModeNoChallengeResponsePromise>();
}

GameModePlayersLobbyCommand::State GameModeGuestLobbyCommand::Evaluate() {
  // Tested before everything else, since no other condition matters without a host. The state is
  // returned unchanged and `result` carries the outcome.
  if (guestRemoteHostSlotCommand->IsResultError()) {
    result = Result::HostLeft;
    return state;
  }
  if (guestChallengeHandshakeCommand) {
    using Answer = GameModeGuestChallengeHandshakeCommand::Result;
    if (guestChallengeHandshakeCommand->result == Answer::None) return State::WaitingForChallengeHandshake;
    if (guestChallengeHandshakeCommand->result == Answer::Error) result = Result::Error;
  }
  const int minimum = gameIdentifier.gameType == GameType::AlternateShot ? 3 : 1;  // besides the host
  // CountReady includes the host's slot, so a ready host is subtracted. In alternate shot four
  // ready players give 4 - 1 = 3, which meets the minimum.
  const int readyGuests = CountReady(PlayerSlotsCommand()) - int(guestRemoteHostSlotCommand->IsReadyValid());
  if (readyGuests < minimum) return State::WaitingForMinPlayers;
  if (IsChoosingTeams()) return State::WaitingForTeamSelection;
  if (guestRemoteHostSlotCommand->IsReadyValid()) return State::StartIntoGame;
  // WaitingForReadyValid appears only if other guests already meet the minimum. As the only guest,
  // a player who isn't ready stays in WaitingForMinPlayers.
  return selfSlotCommand->IsReadyValid() ? State::WaitingForHost : State::WaitingForReadyValid;
}

// Needs the host's `gameSetupEvent`, which is dereferenced unchecked. Evaluate asks for the start
// only once the host's slot is ready.
Ref<GameModeStartIntoGameCommand> GameModeGuestLobbyCommand::CreateStart() {
  return GameModeStartIntoGameCommand::CreateForGuest(this, {ravorerGame, gameIdentifier, zaraRuSlotCommand, GameId()},
                                                      guestRemoteHostSlotCommand->gameSetupEvent->data);
}

// Built from the current members at each call, so the loop in CreateGuestSlots sees its own
// additions. The server's slot isn't a player and is left out.
GameModeBaseLobbyCommand::Slots GameModeGuestLobbyCommand::PlayerSlotsCommand() const {
  Slots slots{selfSlotCommand, guestRemoteHostSlotCommand};
  slots.insert(slots.end(), guestRemoteGuestSlotCommands.begin(), guestRemoteGuestSlotCommands.end());
  return slots;
}
