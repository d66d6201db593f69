#pragma once
#include "core/commands/TypedBaseCommand.h"

class ClickListener;
class HUDCommand;
class InGameMenuPanel;
class PracticePuttingOptionsCommand;
enum class VenueRoomNotification;

// The menu during a round, a child of the HUD. Ends after one choice: with a result for the HUD to act on, or when the
// opened screen has closed. The creator sets `inGameMenuPanel`.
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
  Ref<BaseCommand> CreateOverlay(const GameObject* clicked);  // null if `clicked` doesn't open a screen
  Routine ShowOverlay(Ref<BaseCommand> overlay);
  RoutineOf<ResultEnum> ShowInvitations();
  RoutineOf<ResultEnum> ShowPuttingOptions(Ref<PracticePuttingOptionsCommand> options);
  RoutineOf<ResultEnum> ConcedeHole();

  Weak<HUDCommand> hudCommand;
  Ref<ClickListener> clicks;
};
