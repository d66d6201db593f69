#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Event.h"
#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"
#include "engine/object/Waits.h"

// Every flow of the client: a screen, a dialog, a server call, a game, a shot. A command sits on an object of its own
// under its parent's and runs one main routine. Operations that its state does not allow log a warning and change
// nothing.
class BaseCommand : public Component {
 public:
  enum class State { Initial, Running, Suspended, Exited, Destroyed };

  Event<void(BaseCommand*)> onComplete;  // once, when it exits; never when it is destroyed instead

  static void Init();  // makes the root of all commands, which outlives every scene
  static GameObject* Root();
  static void KillAll();  // destroys all commands; nobody is told

  State GetState() const { return state; }
  bool IsRunning() const { return state == State::Running; }
  bool IsSuspended() const { return state == State::Suspended; }
  bool IsInputLocked() const { return inputLocks > 0; }
  BaseCommand* Parent() const;  // none for a command directly under the root
  virtual void Reparent(BaseCommand* parent);

  // What a parent rests on until the command has exited or is gone.
  struct Blocker {
    Ref<BaseCommand> command;
    bool KeepWaiting() const { return command && command->state < State::Exited; }
  };

  void Run();  // the first step of the main routine runs inside: a short command has exited when this returns
  virtual Blocker RunAndWait();
  Blocker Wait() { return {Ref<BaseCommand>(this)}; }
  void RunAndDestroy();  // drops the handlers that were added before
  void Suspend();        // holds this command's own routine; its children go on unless `OnSuspend` suspends them
  void Resume();
  void Exit();
  void NotifyComplete() { Exit(); }
  virtual void Destroy();  // its result stays readable for whoever holds it

  // For lists of commands some of which may be absent.
  using Commands = std::vector<BaseCommand*>;
  static void SuspendMany(const Commands& commands);  // those that run
  static void ResumeMany(const Commands& commands);   // those that are suspended

  // What this command is busy with from one handler to another locks `others`, but never for longer than it lives.
  // `lock` belongs to that business:
  //   LockWhile(isPressed, aiming, {hudCommand, minimapCommand});
  // What one routine does holds an `InputLock` of its own.
  void LockWhile(bool isBusy, Ref<::Run>& lock, const Commands& others);

  // Depth first among active objects, by the exact class.
  static BaseCommand* FindCommand(GameObject* start, std::string_view typeName);
  template <class T>
  static T* FindCommand(GameObject* start) {
    return static_cast<T*>(FindCommandOf(start, typeid(T)));
  }

  // Whether commands leave breadcrumbs when they run and exit. The downloaded configuration decides.
  static inline ProcessWide<bool> leaveBreadcrumbDefault{true};

 protected:
  virtual bool LeavesBreadcrumb() const { return *leaveBreadcrumbDefault; }
  virtual std::string BreadcrumbName() const;

  // A command that overrides this one runs without the two wrappers: it ends only by `Exit`, and isn't held by
  // `Suspend`.
  virtual void OnRun();
  virtual Routine RunInternal() { co_return; }  // its end exits the command
  virtual void OnSuspend() {}
  virtual void OnResume() {}
  virtual void OnExit() {}
  virtual void SetLockInputInternal(bool isLocked);  // for its panels, with the first lock on it and after the last

  Routine RunWithSuspend(Routine inner);  // pauses while the command doesn't run
  template <class T>
  RoutineOf<T> RunWithSuspend(RoutineOf<T> inner) {
    const auto answer = inner.answer;
    co_await RunWithSuspend(Routine(std::move(inner)));
    co_return std::move(answer->value());
  }
  Routine RunWithExit(Routine inner);  // exits the command at its end
  Ref<::Run> StartCoroutineWithSuspend(Routine routine) { return StartRoutine(RunWithSuspend(std::move(routine))); }
  void SuspendChildCommands();
  void ResumeChildCommands();

  static Ref<GameObject> CreateObject(const std::string& name, BaseCommand* parent);
  // For bases that several classes share; others derive from `TypedBaseCommand`.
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

// Runs a child command to its end, destroys it and answers it, for its results:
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
