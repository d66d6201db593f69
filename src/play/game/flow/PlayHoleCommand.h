#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "play/hud/HUDCommand.h"

class CountryClubUsePassCommand;
class LoadCoverageCommand;
class MinimapCommand;
class ScoreCardCommand;

// Plays the hole that has been loaded: presents it, runs its shots one after the other, and shows the card after it.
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

  void SetReadyToContinue();  // the next hole has loaded

  double awaitedSince = 0;  // by the server and the others: until the player is ready for the first shot
  Result result = Result::None;
  bool wasEndUnseen = false;      // The player was away for the last stroke, and the others wait for the next hole.
  Event<void()> onShowScorecard;  // the game's hole index has moved on by then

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
  RoutineOf<bool> AskToGoOn();  // though its tournament has ended
  Routine PrepareNextShot();
  RoutineOf<Result> PlaySinglePlayerShot();
  RoutineOf<Result> PlayMultiplayerShot();
  void DestroyHud();
  Routine ShowScorecard();

  // What happens meanwhile
  void OnHudNotification(HUDCommand::Notification notification);
  Commands PlayCommands() const;
  void OnChatActivity(bool wasOpen);

  Ref<HUDCommand> hudCommand;
  bool isHudActive = false;  // it has taken the screen
  Ref<::Run> chatting;       // what locks the HUD meanwhile
  Ref<MinimapCommand> minimapCommand;
  Ref<LoadCoverageCommand> loadCoverageCommand;
  Ref<BaseCommand> playShotCommand;
  Ref<ScoreCardCommand> scoreCardCommand;
  Ref<CountryClubUsePassCommand> countryClubUsePassCommand;
};
