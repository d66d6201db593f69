#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "play/hud/HUDCommand.h"

class CountryClubUsePassCommand;
class LoadCoverageCommand;
class MinimapCommand;
class ScoreCardCommand;

// Plays the loaded hole: introduces it, runs its shots one after the other, and then shows the scorecard.
class PlayHoleCommand final : public TypedBaseCommand<PlayHoleCommand> {
 public:
  enum class Result {
    None,
    HoleComplete,
    GameResumable,  // the game is left, and the server keeps it
    GameEnded,
    ExitMainMenu,
    ExitRestart,
    JoinGame,
    Disqualified,
    PracticeShotTaken,
    PracticePuttingReset
  };

  void SetReadyToContinue();  // call when the next hole has loaded

  double awaitedSince = 0;  // real time at which the server and the other players began to wait for this player
  Result result = Result::None;
  bool wasEndUnseen = false;      // The player was away for the last stroke, and the others wait for the next hole.
  Event<void()> onShowScorecard;  // raised after the game's hole index has changed

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void Exit(Result how);

  // Before the first shot
  double SecondsToAnswer() const;
  RoutineOf<bool> ShowFirstView();
  RoutineOf<bool> ShowCoverageErrorDialog();
  Routine OfferSponsor();
  RoutineOf<bool> OfferClubPass();
  Routine ShowMultiplayerMessages();
  void CreateHud();

  // The shots
  RoutineOf<Result> PlayShotsOnHole();
  Routine ShowUrgentMessages();
  RoutineOf<bool> AskToContinue();  // asks whether to finish a round whose tournament has ended
  Routine PrepareNextShot();
  RoutineOf<Result> PlaySinglePlayerShot();
  RoutineOf<Result> PlayMultiplayerShot();
  void DestroyHud();
  Routine ShowScorecard();

  // Events during the hole
  void OnHudNotification(HUDCommand::Notification notification);
  Commands PlayCommands() const;
  void OnChatActivity(bool wasOpen);

  Ref<HUDCommand> hudCommand;
  bool isHudActive = false;  // a HUD screen is open and play is paused
  Ref<::Run> chatting;       // locks the HUD while the chat is open
  Ref<MinimapCommand> minimapCommand;
  Ref<LoadCoverageCommand> loadCoverageCommand;
  Ref<BaseCommand> playShotCommand;
  Ref<ScoreCardCommand> scoreCardCommand;
  Ref<CountryClubUsePassCommand> countryClubUsePassCommand;
};
