/*
 * Moves a command through its states and ties its routine to them. Run() starts RunInternal()
 * inside two wrappers: the inner one calls Exit() when the routine ends, the outer one advances it
 * only while the state is Running. Exit() raises onComplete, Destroy() doesn't. The tree of
 * commands is the tree of game objects below one root, so Init() must come before the first
 * command is created. Input locks are counted independently of the state.
 */
#include "core/commands/BaseCommand.h"

#include "core/commands/HoldWhile.h"
#include "core/commands/InputLock.h"
#include "core/logging/DebugUtils.h"
#include "engine/object/World.h"
#include "services/ErrorTrackingManager.h"
#include "ui/OwnPanel.h"

static ProcessWide<Weak<GameObject>> commandRoot;

void BaseCommand::Init() { *commandRoot = GameObject::Create("Command Root", World::Now().Root()); }
GameObject* BaseCommand::Root() { return *commandRoot; }
void BaseCommand::KillAll() {
  for (const auto& object : Root()->Children()) object->Destroy();
}

Ref<GameObject> BaseCommand::CreateObject(const std::string& name, BaseCommand* parent) {
  return GameObject::Create(name, parent ? parent->gameObject : Root());
}
BaseCommand* BaseCommand::Parent() const {
  const GameObject* above = gameObject ? gameObject->Parent() : nullptr;
  return above ? above->Find<BaseCommand>() : nullptr;
}
void BaseCommand::Reparent(BaseCommand* parent) { gameObject->SetParent(parent ? parent->gameObject : Root()); }

std::string BaseCommand::BreadcrumbName() const { return gameObject ? gameObject->name : "Null Object"; }

bool BaseCommand::IsAllowed(bool isAllowed, const char* operation) const {
  // In the order of State, whose value is the index.
  static constexpr const char* names[] = {"Initial", "Running", "Suspended", "Exited", "Destroyed"};
  if (!isAllowed) {
    DebugUtils::LogWarning(ClassName(*this) + ": invalid operation: " + operation + " in state " + names[int(state)]);
  }
  return isAllowed;
}

void BaseCommand::Run() {
  if (!IsAllowed(state == State::Initial, "Run")) return;
  if (LeavesBreadcrumb()) ErrorTrackingManager::LeaveBreadcrumb("Running command: " + BreadcrumbName());
  // Set before OnRun(), since RunWithSuspend() would otherwise spend its first step waiting for
  // the next frame.
  state = State::Running;
  OnRun();
}
void BaseCommand::OnRun() { StartRoutine(RunWithSuspend(RunWithExit(RunInternal()))); }

BaseCommand::Blocker BaseCommand::RunAndWait() {
  Run();
  return Wait();
}
void BaseCommand::RunAndDestroy() {
  onComplete.Clear();
  // Added before Run(), because a short command exits and raises onComplete inside it.
  onComplete.Add(this, [](BaseCommand* command) { command->Destroy(); });
  Run();
}

Routine BaseCommand::RunWithSuspend(Routine inner) {
  for (;;) {
    // Checks again each frame and leaves `inner` where it stopped. A routine that is unfinished
    // when its command exits doesn't advance any more either.
    if (!IsRunning()) {
      co_await NextFrame();
    } else if (inner.Advance()) {
      // A wait that has begun goes on during a suspension; only the code after it is held back
      // until Resume().
      co_await inner.Rest();
    } else {
      co_return;
    }
  }
}
Routine BaseCommand::RunWithExit(Routine inner) {
  while (inner.Advance()) co_await inner.Rest();
  Exit();
}

void BaseCommand::Suspend() {
  if (!IsAllowed(state == State::Running, "Suspend")) return;
  state = State::Suspended;
  SuspendedPanels::Hide(this, true);
  OnSuspend();
}
void BaseCommand::Resume() {
  if (!IsAllowed(state == State::Suspended, "Resume")) return;
  state = State::Running;
  SuspendedPanels::Hide(this, false);
  OnResume();
}
void BaseCommand::Exit() {
  if (!IsAllowed(state == State::Running || state == State::Suspended, "Exit")) return;
  if (LeavesBreadcrumb()) ErrorTrackingManager::LeaveBreadcrumb("Exiting command: " + BreadcrumbName());
  // Set before the calls below, so that another Exit() from OnExit() or a handler is refused and
  // onComplete is raised just once.
  state = State::Exited;
  OnExit();
  onComplete.Raise(this);
}
void BaseCommand::Destroy() {
  if (state == State::Destroyed) return;
  // Also ends the wait of a Blocker, since Destroyed comes after Exited.
  state = State::Destroyed;
  if (gameObject) gameObject->Destroy();
}

// Tells the panels only about changes between locked and unlocked. With two locks the count goes
// 0, 1, 2, 1, 0, and SetLockInputInternal() is called at the first step with true and at the last
// with false.
void BaseCommand::ChangeInputLocks(int by) {
  const bool wasLocked = IsInputLocked();
  inputLocks += by;
  if (IsInputLocked() != wasLocked) SetLockInputInternal(IsInputLocked());
}
void BaseCommand::LockWhile(bool isBusy, Ref<::Run>& lock, const Commands& others) {
  if (isBusy) {
    // The new lock is taken before BeginHold() stops the old one, so a command in both goes from 1
    // to 2 to 1 and isn't unlocked in between.
    BeginHold(this, lock, InputLock(others));
  } else {
    EndHold(lock);
  }
}
void BaseCommand::SetLockInputInternal(bool) {
  DebugUtils::LogWarning("Locking not implemented for class " + ClassName(*this));
}

void BaseCommand::SuspendMany(const Commands& commands) {
  for (BaseCommand* command : commands) {
    if (command && command->IsRunning()) command->Suspend();
  }
}
void BaseCommand::ResumeMany(const Commands& commands) {
  for (BaseCommand* command : commands) {
    if (command && command->IsSuspended()) command->Resume();
  }
}

// Holds null for a child object without a command; SuspendMany() and ResumeMany() skip these.
BaseCommand::Commands BaseCommand::ChildCommands() const {
  Commands found;
  for (const auto& child : gameObject->Children()) found.push_back(child->Find<BaseCommand>());
  return found;
}
void BaseCommand::SuspendChildCommands() { SuspendMany(ChildCommands()); }
void BaseCommand::ResumeChildCommands() { ResumeMany(ChildCommands()); }

template <class Matches>
static BaseCommand* FindFirst(GameObject* start, const Matches& matches) {
  if (!start) return nullptr;
  const auto commands = start->FindAllInChildren<BaseCommand>();
  const auto found = std::find_if(commands.begin(), commands.end(), matches);
  return found == commands.end() ? nullptr : *found;
}
BaseCommand* BaseCommand::FindCommand(GameObject* start, std::string_view typeName) {
  return FindFirst(start, [&](const BaseCommand* command) { return ClassName(*command) == typeName; });
}
// Compares exact types, so an object of a subclass isn't found and the cast in the header's
// FindCommand() is valid.
BaseCommand* BaseCommand::FindCommandOf(GameObject* start, const std::type_info& type) {
  return FindFirst(start, [&](const BaseCommand* command) { return typeid(*command) == type; });
}
