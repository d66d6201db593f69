#pragma once
#include "core/commands/BaseCommand.h"
#include "play/world/CoverageDef.h"
#include "tutorial/state/FTEStatusManager.h"

class FTEMarbrookPanel;
class FTETitlePanel;
class GameSetupRequest;
class MinimapCommand;
class ResolveShotCommand;
class SetupShotCommand;
struct GameSession;

// A guided training: a practice game on one hole, which a coach leads from lesson to lesson. The player can leave it at
// its title and, from the first lesson on, with the coach's button.
class FTEFlowCommand : public BaseCommand {
 public:
  enum class State { Initial, UnableToLoad, GameLoaded, PlayingFTE, CompletedFTE, EarlyExit, Continue };
  State currentState = State::Initial;
  Event<void()> onLoadComplete;

  template <class Flow>
  static Ref<Flow> Create(BaseCommand* parent) {
    return CreateAs<Flow>(parent);
  }

 protected:
  // The differences between the trainings
  struct Plan {
    const char *courseId, *holes;
    FTEStatusManager::FTEMode mode;
    FTEStatusManager::Training training;
    const char *header, *title, *body;  // string keys for the title panel
    const char *step, *leftEvent;       // for the analytics
  };
  explicit FTEFlowCommand(const Plan& plan) : plan(plan) {}

  virtual Routine OnTitleShown() = 0;
  virtual void OnTitleAnswered() {}
  virtual Routine OnBegin() = 0;  // not called if the player skips the training
  virtual void OnLoaded(bool /*isLoaded*/) {}
  virtual void PrepareMap() = 0;
  virtual void PrepareShot() {}      // between the shot's defaults and its display
  virtual void OnShotDisplayed() {}  // before the player can do anything
  virtual Routine Teach() = 0;

  Routine SetupShot();
  RoutineOf<bool> ResolveShot();  // false: the shot that was set up hasn't been played
  void EndShotSetup();

  // Runs a lesson to its end
  template <class Lesson>
  RoutineOf<Ref<Lesson>> Give(Ref<Lesson> lesson) {
    activeCommand = lesson;
    co_await lesson->RunAndWait();
    std::exchange(activeCommand, nullptr)->Destroy();
    co_return lesson;
  }

  Ref<MinimapCommand> minimapCommand;
  Ref<SetupShotCommand> setupShotCommand;
  Ref<FTEMarbrookPanel> marbrookPanel;
  Ref<BaseCommand> activeCommand;  // the current lesson, or null

 private:
  Routine RunInternal() override;
  void Destroyed() override;
  Ref<GameSetupRequest> Game() const;
  Routine LoadGame();
  RoutineOf<bool> Welcome();  // false: the player skips the training
  Routine EnterFTE();
  Routine ListenForExitClick();
  RoutineOf<bool> AskToLeave(bool doesClosingLeave);
  void EndGame();
  Routine LeaveEarly();

  const Plan plan;
  std::shared_ptr<GameSession> game;
  Ref<FTETitlePanel> fteTitlePanel;
  Ref<ResolveShotCommand> resolveShotCommand;
  CoverageDef avatarCoverageDef;  // the view that shows the golfer
};
