/*
 * Exercises the life of commands: running, waiting for children, suspending, exiting and being
 * destroyed, along with the input locks and panels that depend on them. Small commands defined
 * here stand for the typical cases, such as one that ends at once, one that takes several frames
 * and one that throws. The fixture collects warnings and breadcrumbs from the log. Routines go on
 * when the world is stepped, and destroyed objects are gone only after a step, so most checks
 * follow one.
 */
#include <gmock/gmock.h>

#include "core/commands/InputLock.h"
#include "core/commands/TypedBaseCommand.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"
#include "engine/ui/UiPanel.h"
#include "ui/BasePanel.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

namespace {
struct Commands : testing::Test {
  World world;
  std::vector<std::string> warnings, breadcrumbs;

  Commands() {
    OnLogLine().Add(world.Root(), [this](const LogLine& line) {
      if (line.level == LogLevel::Warning) warnings.push_back(line.text);
      if (line.category == "breadcrumb") breadcrumbs.push_back(line.text);
    });
    BaseCommand::Init();
  }
  // The body runs before the world is destroyed, so the error count can still be read. An
  // unexpected error in the log thus fails whichever test caused it.
  ~Commands() override { EXPECT_EQ(world.Errors(), expectedErrors); }
  int expectedErrors = 0;
};

// Has no co_await, so it completes inside the call that runs it.
struct ShortCommand final : TypedBaseCommand<ShortCommand> {
  int result = 0;
  Routine RunInternal() override {
    result = 7;
    co_return;
  }
};

// With the default of 3, the first step happens inside Run, two more follow in the next two
// frames, and the third frame ends the loop.
struct StepsCommand final : TypedBaseCommand<StepsCommand> {
  int steps = 0, last = 3;
  Routine RunInternal() override {
    while (steps < last) {
      ++steps;
      co_await NextFrame();
    }
  }
};

// Waits for a child that ends at once and then for one that takes frames. The second is kept in a
// field so that tests can end, suspend or inspect it from outside.
struct ParentCommand final : TypedBaseCommand<ParentCommand> {
  Ref<StepsCommand> child;
  int result = 0;
  bool goesOn = false;
  Routine RunInternal() override {
    result = (co_await Call(ShortCommand::Create(this)))->result;
    child = StepsCommand::Create(this);
    co_await child->RunAndWait();
    goesOn = true;
  }
};

struct ScreenCommand final : TypedBaseCommand<ScreenCommand> {
  Ref<BasePanel> panel;
  void OnRun() override { panel = OwnPanel(this, GameObject::Create("Screen")->Add<BasePanel>()); }
};

// Records each change of the lock that it is told about, so that repeated or missing notices show
// up.
struct LockedCommand final : TypedBaseCommand<LockedCommand> {
  std::vector<bool> told;
  void OnRun() override {}
  void SetLockInputInternal(bool isLocked) override { told.push_back(isLocked); }
};

struct FailingCommand final : TypedBaseCommand<FailingCommand> {
  Routine RunInternal() override {
    co_await NextFrame();
    throw std::runtime_error("no answer");
  }
};
}  // namespace

TEST_F(Commands, ExitInsideRunWhenTheFirstStepIsTheLast) {
  const auto command = ShortCommand::Create(nullptr);
  int completed = 0;
  command->onComplete.Add(world.Root(), [&](BaseCommand*) { ++completed; });
  EXPECT_FALSE(command->RunAndWait().KeepWaiting());
  EXPECT_EQ(completed, 1);
  EXPECT_EQ(command->GetState(), BaseCommand::State::Exited);
  EXPECT_EQ(command->Parent(), nullptr);
  EXPECT_EQ(breadcrumbs, (std::vector<std::string>{"Running command: ShortCommand", "Exiting command: ShortCommand"}));

  // Exit in a wrong state only warns and names that state, while a second Destroy is silently
  // accepted. Neither reports completion again.
  command->Exit();
  command->Destroy();
  command->Destroy();
  command->Exit();
  EXPECT_EQ(completed, 1);
  EXPECT_EQ(warnings, (std::vector<std::string>{"ShortCommand: invalid operation: Exit in state Exited",
                                                "ShortCommand: invalid operation: Exit in state Destroyed"}));
  world.Step();
  // The reference counts as empty once the command is destroyed, yet its fields can still be read
  // through it.
  EXPECT_FALSE(command);
  EXPECT_EQ(command->result, 7);
}

TEST_F(Commands, ParentsGoOnWhenAChildHasExitedOrIsGone) {
  for (const bool destroyed : {false, true}) {
    const auto parent = ParentCommand::Create(nullptr);
    parent->Run();
    EXPECT_EQ(parent->result, 7);
    EXPECT_EQ(parent->child->Parent(), &*parent);
    if (destroyed) {
      parent->child->Destroy();
    } else {
      parent->child->NotifyComplete();
    }
    EXPECT_FALSE(parent->goesOn) << "a parent should resume only in the next frame";
    world.Step();
    EXPECT_TRUE(parent->goesOn);
    // The child took its first step inside Run and none after it was ended, although the world has
    // moved on by a frame.
    EXPECT_EQ(parent->child->steps, 1);
    EXPECT_EQ(parent->GetState(), BaseCommand::State::Exited);
  }
}

TEST_F(Commands, SuspendPausesACommandButNotItsChildren) {
  const auto parent = ParentCommand::Create(nullptr);
  parent->Run();
  parent->Suspend();
  // Suspending twice and passing null are both allowed without a warning, and the single Resume
  // below undoes both calls.
  BaseCommand::SuspendMany({parent, nullptr});
  for (int i = 0; i < 5; ++i) world.Step();
  EXPECT_EQ(parent->child->GetState(), BaseCommand::State::Exited);
  EXPECT_FALSE(parent->goesOn);
  parent->Resume();
  world.Step();
  EXPECT_TRUE(parent->goesOn);
  EXPECT_TRUE(warnings.empty());
  // Nothing is suspended any more, so this call is the one that warns.
  parent->Resume();
  EXPECT_EQ(warnings.size(), 1u);
}

TEST_F(Commands, DestroyDoesNotReportCompletion) {
  const auto parent = ParentCommand::Create(nullptr);
  parent->Run();
  bool completed = false;
  parent->child->onComplete.Add(world.Root(), [&](BaseCommand*) { completed = true; });
  parent->child->Suspend();
  parent->Destroy();
  world.Step();
  EXPECT_FALSE(parent->child);
  // The child goes with its parent but keeps the state it had, rather than passing through Exited,
  // which would call the handler.
  EXPECT_EQ(parent->child->GetState(), BaseCommand::State::Suspended);
  EXPECT_FALSE(completed);
}

TEST_F(Commands, RunAndDestroyDropsEarlierHandlers) {
  const auto command = StepsCommand::Create(nullptr);
  bool told = false;
  command->onComplete.Add(world.Root(), [&](BaseCommand*) { told = true; });
  command->RunAndDestroy();
  // Three frames finish the steps; the others leave room for the destruction.
  for (int i = 0; i < 5; ++i) world.Step();
  EXPECT_FALSE(command);
  EXPECT_FALSE(told);
}

TEST_F(Commands, AreNotExitedByAnException) {
  const auto command = FailingCommand::Create(nullptr);
  command->Run();
  world.Step();
  // The exception is logged as one error, which the fixture would otherwise count as a failure.
  expectedErrors = 1;
  EXPECT_TRUE(command->IsRunning()) << "a failed command should not count as completed";
}

TEST_F(Commands, AcceptInputAgainWhenAllLocksAreGone) {
  const auto hud = LockedCommand::Create(nullptr), shot = LockedCommand::Create(nullptr);
  const auto ofShot = LockedCommand::Create(shot);
  shot->Run();
  Ref<::Run> aiming;
  // The lock lasts as long as shot or the awaited run needs it, and null entries in the list are
  // skipped.
  shot->LockWhile(true, aiming, {hud, ofShot, nullptr});
  {
    // A second, shorter lock on the same command. Its end must not unlock hud, which shot still
    // holds even while suspended.
    const InputLock news({hud});
    shot->LockWhile(true, aiming, {hud, ofShot});  // as when a touch is reported twice
    shot->Suspend();
    world.Step();
  }
  EXPECT_TRUE(hud->IsInputLocked());
  shot->Destroy();  // as when the shot's time is up
  world.Step();
  EXPECT_FALSE(hud->IsInputLocked());
  // Three overlapping requests lead to just one notice when the first lock begins and one when the
  // last ends.
  EXPECT_THAT(hud->told, testing::ElementsAre(true, false));
  EXPECT_THAT(ofShot->told, testing::ElementsAre(true))
      << "a command that is destroyed with its parent should stay locked";

  {
    // Here the lock outlives the command it holds, so its release has to cope with a target that
    // is gone.
    const InputLock late({hud});
    hud->Destroy();
    world.Step();
  }
  EXPECT_EQ(FlowGuard::Alive(), 0);
}

TEST_F(Commands, AreFoundByTheirExactClass) {
  const auto parent = ParentCommand::Create(nullptr);
  parent->Run();
  EXPECT_EQ(BaseCommand::FindCommand(BaseCommand::Root(), "StepsCommand"), &*parent->child);
  EXPECT_EQ(BaseCommand::FindCommand<StepsCommand>(parent->gameObject), &*parent->child);
  // Subclasses do not match: a StepsCommand is there, but asking for BaseCommand finds nothing.
  EXPECT_EQ(BaseCommand::FindCommand<BaseCommand>(parent->gameObject), nullptr);
  EXPECT_EQ(BaseCommand::FindCommand(nullptr, "StepsCommand"), nullptr);
  BaseCommand::KillAll();
  world.Step();
  EXPECT_TRUE(BaseCommand::Root()->Children().empty());
}

TEST_F(Commands, PanelsAreSeenAgainWhenNothingHidesThemAnyMore) {
  const auto command = ScreenCommand::Create(nullptr);
  command->Run();
  BasePanel& panel = *command->panel;
  const auto screen = panel.gameObject->Add<UiPanel>();
  const auto inner = GameObject::Create("Inner", panel.gameObject)->Add<BasePanel>();
  const auto list = inner->gameObject->Add<UiPanel>();
  // Hidden on its own account, to show at the end that revealing the outer panel leaves it alone.
  inner->Hide(true);

  // Suspension and Hide are separate reasons to be invisible. Each is lifted once while the other
  // still holds, and the panel may return only when none is left.
  command->Suspend();
  EXPECT_EQ(screen->Alpha(), 0);
  panel.Hide(true);  // a profile opens over it
  command->Resume();
  EXPECT_EQ(screen->Alpha(), 0) << "the panel should stay hidden behind the profile";
  command->Suspend();
  panel.Hide(false);
  EXPECT_EQ(screen->Alpha(), 0) << "the panel should stay hidden behind an urgent message";
  {
    const Covered below{&panel, nullptr};
    command->Resume();
    // The routine owns this second cover, so stopping it releases the cover. The one in the
    // surrounding scope still hides the panel until the block ends.
    const auto second = command->StartRoutine(Hold(Covered{&panel}));
    second->Stop();
    EXPECT_EQ(screen->Alpha(), 0) << "the panel should stay hidden until both screens in front have closed";
  }
  EXPECT_EQ(screen->Alpha(), 1);
  EXPECT_EQ(list->Alpha(), 0) << "a part that was hidden separately should stay hidden";

  command->Destroy();
  world.Step();
  // OwnPanel tied the panel to the command, so it is destroyed along with it.
  EXPECT_FALSE(command->panel);
}
