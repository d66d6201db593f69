#pragma once
#include <functional>

#include "core/commands/BaseCommand.h"
#include "events/shootouts/flow/ShootoutsCommandResult.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "events/shootouts/model/ShootoutsNavSession.h"

class BasePanel;
class RavorerRequest;

// Base class of the commands for shootouts. Dependencies run first, one after the other; `ShouldRun` tells whether they
// have anything to do. All commands under one root share its session. Errors go up to the root, which shows them and
// offers to try again.
//   const auto landing = ShootoutsBaseCommand::CreateShootoutsRootCommand<ShootoutsActiveLandingCommand>(this, model);
class ShootoutsBaseCommand : public BaseCommand {
 public:
  ShootoutsCommandResult result;
  Ref<ShootoutsNavSession> shootoutsNavSession;

  // The command gets a copy of `model`, or finds the shootout itself if there is none.
  template <class T>
  static Ref<T> CreateShootoutsRootCommand(BaseCommand* parent, const ShootoutsModelPtr& model = nullptr) {
    return CreateShootoutsCommand<T>(parent, New<ShootoutsNavSession>(model ? *model : ShootoutsModel()), true);
  }
  template <class T>
  static Ref<T> CreateShootoutsRootCommand(BaseCommand* parent, const std::string& activeShootoutId) {
    ShootoutsModel model;
    model.activeShootoutId = activeShootoutId;
    return CreateShootoutsCommand<T>(parent, New<ShootoutsNavSession>(model), true);
  }
  template <class T>
  Ref<T> CreateShootoutsSubCommand() {
    return CreateShootoutsCommand<T>(this, shootoutsNavSession, false);
  }

  ShootoutsModelPtr GetShootoutsModel() const { return shootoutsNavSession->model; }
  virtual bool ShouldRun() { return true; }

 protected:
  // Returns false if a dependency has failed; `result` has the reason.
  virtual RoutineOf<bool> GetDependencies();
  virtual void OnAfterDependencies() {}
  virtual Routine RunShootoutsCommand() = 0;  // sets `result`
  virtual void OnRetry();
  virtual void Cleanup() {}  // called at the end, and before each new try

  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void Destroyed() override;

  template <class... T>
  RoutineOf<bool> Need() {
    return RunDependencies({[this] { return Ref<ShootoutsBaseCommand>(CreateShootoutsSubCommand<T>()); }...});
  }
  // Sends a request and returns whether it succeeded. If not, the reason is in `result`.
  RoutineOf<bool> SendRequest(Ref<RavorerRequest> request);
  // Runs a command with the same session. If that command fails, its result is taken over.
  template <class T>
  Routine RunSubCommand() {
    return RunAndTakeResult(Ref<ShootoutsBaseCommand>(CreateShootoutsSubCommand<T>()));
  }
  // Run a command and destroy it. Until then, this screen takes no clicks, or `panel` is hidden.
  Routine RunAndWaitPrompt(Ref<BaseCommand> command);
  Routine HideRunAndWait(Ref<BasePanel> panel, Ref<BaseCommand> command);
  RoutineOf<bool> IsMultiplayerOpen();  // tells the player if it isn't

 private:
  template <class T>
  static Ref<T> CreateShootoutsCommand(BaseCommand* parent, const Ref<ShootoutsNavSession>& session, bool isRoot) {
    auto command = CreateAs<T>(parent);
    command->shootoutsNavSession = session;
    command->isRoot = isRoot;
    return command;
  }

  Routine RunInternal() final;
  using Make = std::function<Ref<ShootoutsBaseCommand>()>;
  RoutineOf<bool> RunDependencies(std::vector<Make> makers);
  Routine RunAndTakeResult(Ref<ShootoutsBaseCommand> command);
  RoutineOf<bool> AskToRetry();
  void ReportError() const;

  bool isRoot = false;
};
