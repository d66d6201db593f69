#pragma once
#include "core/commands/TypedBaseCommand.h"

class ClickListener;
class HUDCommand;
class InGameMenuPanel;
class PracticePuttingOptionsCommand;
enum class VenueRoomNotification;

// The menu of a round, a child of the HUD. It ends after one choice: with a result for the HUD to act on, or once the
// screen that it opened has closed. Its panel is given by its creator.
class InGameMenuCommand final : public TypedBaseCommand<InGameMenuCommand> {
 public:
  enum class ResultEnum {
    None,
    Lessons,
    Options,
    Restart,
    MainMenu,  // only closes the menu
    EndRound,  // the player wants to give the round up
    Withdraw,
    Quit,
    JoinGame,
    PracticePuttingReset,
    Conceded,
    ConcedeMaximumReached,
    DropGame,
    PickUpBall
  };

  void CloseAndDestroy();

  ResultEnum result = ResultEnum::None;
  Ref<InGameMenuPanel> inGameMenuPanel;

 private:
  Routine RunInternal() override;
  void OnExit() override;

  void Subscribe();
  void OnRoomNotify(VenueRoomNotification notice);

  RoutineOf<ResultEnum> HandleClick(Ref<GameObject> clicked);
  Ref<BaseCommand> CreateOverlay(const GameObject* clicked);  // absent when that isn't the entry of a screen
  Routine ShowOverlay(Ref<BaseCommand> overlay);
  RoutineOf<ResultEnum> ShowInvitations();
  RoutineOf<ResultEnum> ShowPuttingOptions(Ref<PracticePuttingOptionsCommand> options);
  RoutineOf<ResultEnum> ConcedeHole();

  Weak<HUDCommand> hudCommand;
  Ref<ClickListener> clicks;
};
