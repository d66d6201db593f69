/*
 * Runs the lobby of a matched game, in which the host can change while players wait. SetUp() waits
 * for the welcome, creates the player's own slot and fills the rest with joined players or free
 * slots. Evaluate() derives the lobby state from those slots and the game's current host, and
 * CreateStart() uses the same host lookup to start as guest or as host. Each remote slot runs
 * Follow() as its own routine, which searches while the slot is free and loads the profile once it
 * is taken.
 */
#include "multiplayer/lobby/matched/GameModeAutoLobbyCommand.h"

#include "multiplayer/invite/GameModeLobbyPlayersPanel.h"
#include "multiplayer/lobby/GameModeStartIntoGameCommand.h"
#include "multiplayer/lobby/slots/GameModeSelfSlotCommand.h"
#include "multiplayer/lobby/slots/GameModeZaraRUSlotCommand.h"
#include "multiplayer/settings/IGameModeData.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"
#include "state/player/PlayerLogic.h"

Ref<GameModeAutoSlotCommand> GameModeAutoSlotCommand::Create(BaseCommand* lobby,
                                                             const std::shared_ptr<RavorerGame>& game,
                                                             const std::shared_ptr<RavorerActor>& actor,
                                                             const Ref<GameModeLobbyPlayersPanel>& playersPanel) {
  const auto slot = CreateAs<GameModeAutoSlotCommand>(lobby);
  const auto card = playersPanel->SetGuest();
  card->MakeAuto();
  card->InitDeactivatedCard();
  slot->Init(game, actor, playersPanel, card);
  return slot;
}

bool GameModeAutoSlotCommand::IsHost() const {
  return ravorerActor && ravorerActor->actorNum == RavorerLogic::GetHostActorNum(*ravorerGame);
}

Routine GameModeAutoSlotCommand::Follow() {
  bool isSearching = false;
  for (;;) {
    // Starts the search once per vacancy: isSearching stays true until a player takes the slot,
    // and is false again by the time that player leaves.
    if (!ravorerActor && !isSearching) playerSlot->SearchForPlayer();
    isSearching = !ravorerActor;
    if (ravorerActor && !HasProfile()) co_await LoadProfile();
    co_await NextFrame();
  }
}

Routine GameModeAutoLobbyCommand::SetUp() {
  ReadGameIdentifier();
  const bool canBeChallenge = screen.gameModeData->GetGameType() == GameType::MatchPlay ||
                              screen.gameModeData->GetGameType() == GameType::Skins;
  if (canBeChallenge && screen.gameModeData->IsChallenge()) {
    result = Result::Kicked;  // nobody in a matched game can settle the stake
    co_return;
  }

  const auto ownCard = screen.playersPanel->SetHost();
  ownCard->MakeAuto();
  ownCard->InitAsGuest(*PlayerLogic::CurrentPlayer());
  co_await WaitForWelcome();
  if (result != Result::None) co_return;

  // The slot calls Fulfill() on both promises without a null check, so one object that stands for
  // no challenge is passed for each.
  const auto noChallenge = std::make_shared<GameModeNoChallengeResponsePromise>();
  zaraRuSlotCommand =
      GameModeZaraRUSlotCommand::Create(this, ravorerGame, screen.welcomeEvent, noChallenge, noChallenge);
  selfSlotCommand = GameModeSelfSlotCommand::Create(this, ravorerGame, screen.playersPanel, ownCard);
  zaraRuSlotCommand->Run();
  selfSlotCommand->Run();
  // A null actor makes a free slot. With MaxPlayers() at 4 and one other player present, the loop
  // below adds two.
  const auto add = [&](const std::shared_ptr<RavorerActor>& actor) {
    autoSlotCommands.push_back(GameModeAutoSlotCommand::Create(this, ravorerGame, actor, screen.playersPanel));
    autoSlotCommands.back()->Run();
  };
  for (const auto& actor : ravorerGame->actors) {
    if (IsOtherPlayer(*actor) && screen.playersPanel->HasFreeGuestSlot()) add(actor);
  }
  while (int(PlayerSlotsCommand().size()) < screen.gameModeData->MaxPlayers()) add(nullptr);
  TakeOver(screen.preLobbyEvents);
}

GameModePlayersLobbyCommand::State GameModeAutoLobbyCommand::Evaluate() {
  const std::int32_t host = RavorerLogic::GetHostActorNum(*ravorerGame);
  // exchange() stores the new host and yields the old one, so the event is raised here only when
  // the host changes, even if the state doesn't.
  if (host != std::exchange(hostActorNum, host)) onStateChange.Raise(state);  // the screen's buttons depend on the host
  const auto* hostSlot = HostSlot();
  if (!hostSlot && !IsHost()) result = Result::HostLeft;  // a running game keeps the actor of a host who left

  // Counts the others, not this player: alternate shot needs 3 besides the player, so 4 in all.
  const int minimum = gameIdentifier.gameType == GameType::AlternateShot ? 3 : 1;
  // The host starts only after the guests are ready, so waiting here for the host's own readiness
  // would block both sides.
  const auto countsAsReady = [](const auto& slot) { return slot->IsHost() || slot->IsReadyValid(); };
  if (std::ranges::count_if(autoSlotCommands, countsAsReady) < minimum) return State::WaitingForMinPlayers;
  if (IsChoosingTeams()) return State::WaitingForTeamSelection;

  const auto isWaitedFor = [&](const auto& slot) { return slot->Actor() && !countsAsReady(slot); };
  if (!selfSlotCommand->IsReadyValid() || std::ranges::any_of(autoSlotCommands, isWaitedFor)) {
    return State::WaitingForReadyValid;
  }
  // A host slot is ready only once both start events have arrived, which CreateStart() relies on
  // when it reads gameSetupEvent.
  if (hostSlot) return hostSlot->IsReadyValid() ? State::StartIntoGame : State::WaitingForHost;
  return hasTeeOff ? State::StartIntoGame : State::WaitingForTeeOff;
}

bool GameModeAutoLobbyCommand::IsHost() const {
  return RavorerLogic::IsHost(*ravorerGame, ClientSession::Instance().userId);
}
GameModeAutoSlotCommand* GameModeAutoLobbyCommand::HostSlot() const {
  const auto found = std::ranges::find_if(autoSlotCommands, [](const auto& slot) { return slot->IsHost(); });
  return found == autoSlotCommands.end() ? nullptr : static_cast<GameModeAutoSlotCommand*>(*found);
}

Ref<GameModeStartIntoGameCommand> GameModeAutoLobbyCommand::CreateStart() {
  GameModeStartIntoGameCommand::Lobby lobby{ravorerGame, gameIdentifier, zaraRuSlotCommand, GameId()};
  const auto* hostSlot = HostSlot();
  return hostSlot ? GameModeStartIntoGameCommand::CreateForGuest(this, lobby, hostSlot->gameSetupEvent->data)
                  : GameModeStartIntoGameCommand::CreateForHost(this, lobby, screen.gameModeData);
}

GameModeBaseLobbyCommand::Slots GameModeAutoLobbyCommand::PlayerSlotsCommand() const {
  Slots slots{selfSlotCommand};
  slots.insert(slots.end(), autoSlotCommands.begin(), autoSlotCommands.end());
  return slots;
}
