/*
 * Fills in the hooks of GameModePlayersLobbyCommand for the player who hosts. Create() hands over
 * the screen, and InitRestart() supplies a game and its event queue for a rematch. Slots for
 * guests and slots for joins that found no place are kept in two separate lists.
 */
#pragma once
#include "multiplayer/lobby/GameModePlayersLobbyCommand.h"
#include "multiplayer/lobby/handshake/ChallengePromises.h"

class GameModeHostGuestSlotCommand;
class GameModeHostUnhandledJoinEventSlotCommand;
class GameModePlayerSlotEntry;

// The host's lobby: fills the slots, and tees off once all invited players are ready.
class GameModeHostLobbyCommand final : public GameModePlayersLobbyCommand {
 public:
  // Without a game, the lobby waits for the rematch's game from InitRestart().
  static Ref<GameModeHostLobbyCommand> Create(BaseCommand* parent, Screen screen) {
    return CreateOn<GameModeHostLobbyCommand>(parent, std::move(screen));
  }
  void InitRestart(const std::shared_ptr<RavorerGame>& game, const Ref<LobbyEventQueue>& events);

 private:
  Routine SetUp() override;
  State Evaluate() override;
  Ref<GameModeStartIntoGameCommand> CreateStart() override;
  Slots AllSlotsCommand() const override;
  Slots PlayerSlotsCommand() const override;
  int DefaultSort(const GameModeBaseSlotCommand& x, const GameModeBaseSlotCommand& y) const override;
  bool HandleJoinEvent(const JoinEvent& event, bool handled) override;

  using Cards = std::vector<Ref<GameModePlayerSlotEntry>>;
  Cards CreateGuestCards() const;
  ChallengeResponsePromise CreateChallengePromise() const;
  RoutineOf<bool> HandleChallengeSet();
  void CreateGuestSlots(const Cards& cards);
  void ActivateNextSlot();
  bool CanTeeOff() const;
  bool IsUserActiveInGame(const std::string& userId) const;

  ChallengeResponsePromise challengeResponsePromise;
  std::vector<Ref<GameModeHostGuestSlotCommand>> hostGuestSlotCommands;
  // IsReadyValid() is false for these slots whatever happens to them, so a check that waits for
  // every slot to be ready must leave this list out.
  std::vector<Ref<GameModeHostUnhandledJoinEventSlotCommand>> hostUnhandledJoinEventSlotCommands;
};
