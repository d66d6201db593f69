#pragma once
#include "multiplayer/lobby/slots/GameModePlayerSlotCommand.h"

// The signed-in player's own slot. Once the stake is settled, the player packs the bag and is then reported as ready.
class GameModeSelfSlotCommand final : public GameModePlayerSlotCommand {
 public:
  enum class Result { None, Ready, Kicked, Error };

  static Ref<GameModeSelfSlotCommand> Create(BaseCommand* lobby, const std::shared_ptr<RavorerGame>& game,
                                             const Ref<GameModeLobbyPlayersPanel>& playersPanel,
                                             const Ref<GameModePlayerSlotEntry>& card,
                                             const Ref<BaseCommand>& challengeHandshake = {});

  Result result = Result::None;

  bool IsReadyValid() const override { return result == Result::Ready; }
  bool IsResultError() const override { return result == Result::Kicked || result == Result::Error; }

 private:
  void OnRun() override { StartRoutine(GetReady()); }
  Routine GetReady();
  RoutineOf<bool> Equip();
  bool HandleKickedEvent(const KickedEvent& event) override;
  bool KickSelf() override;

  Ref<BaseCommand> challengeHandshake;
};
