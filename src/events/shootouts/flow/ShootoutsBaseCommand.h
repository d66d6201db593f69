#pragma once
#include <functional>

#include "core/commands/BaseCommand.h"
#include "events/shootouts/flow/ShootoutsCommandResult.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "events/shootouts/model/ShootoutsNavSession.h"

class BasePanel;
class RavorerRequest;

// A flow of the shootouts. First it runs what must have succeeded before, one after the other; each of these says by
// itself whether there is anything to do. All commands under one root share its session. Errors travel up to the root,
// which tells the player and begins anew when asked to.
//   const auto landing = ShootoutsBaseCommand::CreateShootoutsRootCommand<ShootoutsActiveLandingCommand>(this, model);
class ShootoutsBaseCommand : public BaseCommand {
 public:
  ShootoutsCommandResult result;
  Ref<ShootoutsNavSession> shootoutsNavSession;

  // It works on a copy of the model; without one it finds the shootout by itself.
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
  // False: one of them didn't succeed, and `result` says why.
  virtual RoutineOf<bool> GetDependencies();
  virtual void OnAfterDependencies() {}
  virtual Routine RunShootoutsCommand() = 0;  // sets `result`
  virtual void OnRetry();
  virtual void Cleanup() {}  // of what the command made, also before it begins anew

  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void Destroyed() override;

  template <class... T>
  RoutineOf<bool> Need() {
    return RunDependencies({[this] { return Ref<ShootoutsBaseCommand>(CreateShootoutsSubCommand<T>()); }...});
  }
  // Sends a request and answers whether it succeeded. If not, `result` says why.
  RoutineOf<bool> SendRequest(Ref<RavorerRequest> request);
  // Runs a command with the same session; when it doesn't succeed, its result becomes this one's.
  template <class T>
  Routine RunSubCommand() {
    return RunAndTakeResult(Ref<ShootoutsBaseCommand>(CreateShootoutsSubCommand<T>()));
  }
  // These destroy the command. Its screen is out of reach, or out of sight, until it has ended.
  Routine RunAndWaitPrompt(Ref<BaseCommand> command);
  Routine HideRunAndWait(Ref<BasePanel> panel, Ref<BaseCommand> command);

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
