#pragma once
#include "multiplayer/lobby/GameModeBaseSlotCommand.h"

class GameModePlayerSlotEntry;

// Lets the player pack the bag. After ten seconds a guest's bag counts as packed, the host's at once. The other clients
// follow the state in the actor's properties.
class GameModeEquippingCommand final : public GameModeBaseSlotCommand {
 public:
  enum class Result { None, Success, Error };
  static constexpr double secondsForGuests = 10;

  static Ref<GameModeEquippingCommand> Create(BaseCommand* parent, const std::shared_ptr<RavorerGame>& game,
                                              const std::shared_ptr<RavorerActor>& actor,
                                              const Ref<GameModePlayerSlotEntry>& playerSlot);

  Result result = Result::None;

  bool IsReadyValid() const override { return result == Result::Success; }
  bool IsResultError() const override { return result == Result::Error; }

 private:
  Routine RunInternal() override;
  RoutineOf<bool> PackBag();
  RoutineOf<bool> OpenWindow(bool isHost);
  Routine ListenToCard();

  Ref<GameModePlayerSlotEntry> playerSlot;
  bool userIsEditing = false, userIsDone = false;
};
