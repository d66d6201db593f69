#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Event.h"
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"
#include "engine/object/Waits.h"

// Base of every flow in the client: a screen, a dialog, a server call, a game, a shot. A command has its own object
// below its parent's object and runs one main routine. Operations that its state doesn't allow log a warning and do
// nothing.
class BaseCommand : public Component {
 public:
  enum class State { Initial, Running, Suspended, Exited, Destroyed };

  Event<void(BaseCommand*)> onComplete;  // raised once on exit, but not if the command is destroyed before

  static void Init();  // creates the root of all commands, which outlives every scene
  static GameObject* Root();
  static void KillAll();  // destroys all commands without raising onComplete

  State GetState() const { return state; }
  bool IsRunning() const { return state == State::Running; }
  bool IsSuspended() const { return state == State::Suspended; }
  bool IsInputLocked() const { return inputLocks > 0; }
  BaseCommand* Parent() const;  // null for a command directly under the root
  virtual void Reparent(BaseCommand* parent);

  // Lets a parent wait until the command has exited or been destroyed.
  struct Blocker {
    Ref<BaseCommand> command;
    bool KeepWaiting() const { return command && command->state < State::Exited; }
  };

  void Run();  // runs the main routine up to its first wait, so a short command has already exited on return
  virtual Blocker RunAndWait();
  Blocker Wait() { return {Ref<BaseCommand>(this)}; }
  void RunAndDestroy();  // removes the onComplete handlers added before
  void Suspend();        // pauses this command's routine; its children continue unless `OnSuspend` suspends them
  void Resume();
  void Exit();
  void NotifyComplete() { Exit(); }
  virtual void Destroy();  // the command's fields stay readable while a Ref exists

  // For lists of commands, which may contain null.
  using Commands = std::vector<BaseCommand*>;
  static void SuspendMany(const Commands& commands);  // only running commands
  static void ResumeMany(const Commands& commands);   // only suspended commands

  // Locks the input of `others` from a call with `isBusy` true to one with false, at the latest until this command is
  // destroyed. `lock` is a member that keeps the state between the calls:
  //   LockWhile(isPressed, aiming, {hudCommand, minimapCommand});
  // Within a single routine, use a local `InputLock` instead.
  void LockWhile(bool isBusy, Ref<::Run>& lock, const Commands& others);

  // Searches active objects depth first, by exact class.
  static BaseCommand* FindCommand(GameObject* start, std::string_view typeName);
  template <class T>
  static T* FindCommand(GameObject* start) {
    return static_cast<T*>(FindCommandOf(start, typeid(T)));
  }

  // Whether commands leave breadcrumbs when they run and exit. Set by the downloaded configuration.
  static inline ProcessWide<bool> leaveBreadcrumbDefault{true};

 protected:
  virtual bool LeavesBreadcrumb() const { return *leaveBreadcrumbDefault; }
  virtual std::string BreadcrumbName() const;

  // Runs `RunInternal` with the two wrappers below. An override only ends by `Exit` and isn't paused by `Suspend`.
  virtual void OnRun();
  virtual Routine RunInternal() { co_return; }  // the main routine, whose end exits the command
  virtual void OnSuspend() {}
  virtual void OnResume() {}
  virtual void OnExit() {}
  virtual void SetLockInputInternal(bool isLocked);  // for its panels: on the first lock and after the last one

  Routine RunWithSuspend(Routine inner);  // advances only while the command is running
  template <class T>
  RoutineOf<T> RunWithSuspend(RoutineOf<T> inner) {
    const auto answer = inner.answer;
    co_await RunWithSuspend(Routine(std::move(inner)));
    co_return std::move(answer->value());
  }
  Routine RunWithExit(Routine inner);  // exits the command when `inner` ends
  Ref<::Run> StartCoroutineWithSuspend(Routine routine) { return StartRoutine(RunWithSuspend(std::move(routine))); }
  void SuspendChildCommands();
  void ResumeChildCommands();

  static Ref<GameObject> CreateObject(const std::string& name, BaseCommand* parent);
  // For base classes of several commands; others derive from `TypedBaseCommand`.
  template <class T>
  static Ref<T> CreateAs(BaseCommand* parent) {
    const Ref<GameObject> object = CreateObject("", parent);
    return object->AddPrepared<T>([&](T& command) { object->name = ClassName(command); });
  }

 private:
  friend class InputLock;
  void ChangeInputLocks(int by);
  bool IsAllowed(bool isAllowed, const char* operation) const;
  Commands ChildCommands() const;
  static BaseCommand* FindCommandOf(GameObject* start, const std::type_info& type);

  State state = State::Initial;
  int inputLocks = 0;
};

// Runs a child command to its end, destroys it, and returns it for its results:
//   const auto login = co_await Call(LoginCommand::Create(this));
template <class T>
class Call {
 public:
  explicit Call(Ref<T> child) : command(std::move(child)) { command->Run(); }
  bool KeepWaiting() const { return command->Wait().KeepWaiting(); }
  Ref<T> Result() {
    command->Destroy();
    return command;
  }

 private:
  Ref<T> command;
};
