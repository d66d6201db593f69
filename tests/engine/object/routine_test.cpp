/*
 * Checks how routines start, wait, fail and end. A routine started on a component runs at once up
 * to its first wait and is then continued by World::Step(). The routines of Flows write lines, so
 * that a test can see what ran and in which order, and the Run returned by StartRoutine() tells
 * whether one has ended. The fixture compares the world's count of errors with its own at the end,
 * so a test that provokes an error has to set errors.
 */
#include <gmock/gmock.h>

#include "engine/object/Log.h"
#include "engine/object/Waits.h"
#include "engine/object/World.h"

using testing::ElementsAre;

namespace {
struct Door final : Object {  // KeepWaiting() is called at once, and then once a frame
  int asked = 0;
  bool isOpen = false;
  bool KeepWaiting() {
    ++asked;
    return !isOpen;
  }
};

struct Flows final : Component {
  std::vector<std::string> lines;
  void Say(std::string line) { lines.push_back(std::move(line)); }

  Routine Through(Ref<Door> door) {
    co_await door;
    Say("through");
  }
  Routine Sleep(double seconds) { co_await Seconds(seconds); }
  Routine SleepReal(double seconds) { co_await RealSeconds(seconds); }
  Routine Frames(int count) {
    for (int i = 0; i < count; ++i) co_await NextFrame();
    Say("frames over");
  }
  Routine Outer() {
    // The inner routine runs as part of this one and costs no frame of its own: both are over
    // after two steps.
    co_await Frames(2);
    Say("outer goes on");
  }
  Routine After(Ref<Run> other) {
    co_await other;
    Say("after the other");
  }
  Routine Wrapped(Routine inner) {  // as commands do, to suspend a routine
    // Advance() runs the inner routine up to its next wait and returns false once it has ended.
    // Rest() passes that wait on, so the wrapper sleeps just as long. For two frames this gives
    // "wrapper" twice, then "frames over" and "wrapper over".
    while (inner.Advance()) {
      Say("wrapper");
      co_await inner.Rest();
    }
    Say("wrapper over");
  }
  Routine Fails() {
    co_await NextFrame();
    throw std::runtime_error("inner");
  }
  Routine Catches() {
    try {
      co_await Fails();
    } catch (const std::exception& error) {
      Say(std::string("caught ") + error.what());
    }
  }
  Routine StopsItself() {
    const std::string local = "long enough to live on the heap, so that a freed frame shows";
    co_await NextFrame();
    // The routine stops itself while it is running, so its locals must stay valid up to the next
    // wait. It then never continues.
    StopRoutines();
    Say(local.substr(0, 4));
    co_await NextFrame();
    Say("never");
  }
};

struct RoutineTest : testing::Test {
  // The world must come first, as the objects below are created in it, and members are made in the
  // order of their declaration.
  World world;
  Ref<GameObject> object = GameObject::Create("object");
  Ref<Flows> flows = object->Add<Flows>();
  int errors = 0;

  // Written as ::Run because testing::Test has a member of the same name.
  int StepsUntilEnd(const Ref<::Run>& run, double seconds = 1 / 60.0) {
    int steps = 0;
    // The limit makes a routine that never ends fail the test instead of hanging it.
    for (; !run->HasEnded() && steps < 1000; ++steps) world.Step(seconds);
    return steps;
  }
  ~RoutineTest() override { EXPECT_EQ(world.Errors(), errors); }
};
}  // namespace

TEST_F(RoutineTest, ChecksItsConditionAtOnceAndEveryFrame) {
  const auto door = New<Door>();
  const auto run = flows->StartRoutine(flows->Through(door));
  // Asked once at the start, then once in each of the two steps, which makes 3.
  EXPECT_EQ(door->asked, 1);
  world.Step();
  world.Step();
  EXPECT_EQ(door->asked, 3);
  door->isOpen = true;
  EXPECT_EQ(StepsUntilEnd(run), 1);

  EXPECT_TRUE(flows->StartRoutine(flows->Through(door))->HasEnded());  // without waiting for a frame
  EXPECT_THAT(flows->lines, ElementsAre("through", "through"));
}

TEST_F(RoutineTest, StartedDuringAFrameContinuesInTheNextFrame) {
  const auto door = New<Door>();
  struct Starter final : Component {
    Ref<Flows> flows;
    Ref<Door> door;
    void Update() override {
      // Starts the routine only once, since starting it already asks the door. A second question
      // in the same frame would make asked 2 after the first step.
      if (door->asked == 0) flows->StartRoutine(flows->Through(door));
    }
  };
  const auto starter = object->Add<Starter>();
  starter->flows = flows;
  starter->door = door;
  world.Step();
  EXPECT_EQ(door->asked, 1);
  world.Step();
  EXPECT_EQ(door->asked, 2);
}

TEST_F(RoutineTest, WaitsInGameTimeAndRealTime) {
  Clock::SetByHand(0);
  // Four steps of 0.25 make a second. At half speed, game time needs eight, while real time still
  // needs four.
  EXPECT_EQ(StepsUntilEnd(flows->StartRoutine(flows->Sleep(1)), 0.25), 4);
  Clock::SetTimeScale(0.5);
  EXPECT_EQ(StepsUntilEnd(flows->StartRoutine(flows->Sleep(1)), 0.25), 8);
  EXPECT_EQ(StepsUntilEnd(flows->StartRoutine(flows->SleepReal(1)), 0.25), 4);
  Clock::SetTimeScale(0);
  // Game time stands still, so even this short wait doesn't end. Back at full speed, one step of
  // 1/60 second is longer than 0.01 and ends it.
  const auto stopped = flows->StartRoutine(flows->Sleep(0.01));
  for (int i = 0; i < 10; ++i) world.Step();
  EXPECT_FALSE(stopped->HasEnded());
  Clock::SetTimeScale(1);
  EXPECT_EQ(StepsUntilEnd(stopped), 1);
}

TEST_F(RoutineTest, ContinuesInTheFrameInWhichAnAwaitedRunEnds) {
  const auto frames = flows->StartRoutine(flows->Frames(2));
  const auto after = flows->StartRoutine(flows->After(frames));
  EXPECT_EQ(StepsUntilEnd(after), 2);
  EXPECT_EQ(StepsUntilEnd(flows->StartRoutine(flows->Outer())), 2);
  EXPECT_THAT(flows->lines, ElementsAre("frames over", "after the other", "frames over", "outer goes on"));

  // also when the waiting one comes first in the frame
  const auto door = New<Door>();
  const auto late = GameObject::Create("late")->Add<Flows>();
  const auto first = flows->StartRoutine(flows->Frames(1));
  const auto through = late->StartRoutine(late->Through(door));
  // This waits for a run on an object created later, and must still end in the same step as that
  // run.
  const auto waiting = flows->StartRoutine(flows->After(through));
  StepsUntilEnd(first);
  door->isOpen = true;
  world.Step();
  EXPECT_TRUE(waiting->HasEnded());
}

TEST_F(RoutineTest, CanBeAdvancedByHand) {
  const auto run = flows->StartRoutine(flows->Wrapped(flows->Frames(2)));
  EXPECT_EQ(StepsUntilEnd(run), 2);
  EXPECT_THAT(flows->lines, ElementsAre("wrapper", "wrapper", "frames over", "wrapper over"));
}

TEST_F(RoutineTest, PassesExceptionsToTheAwaitingRoutine) {
  // The exception is thrown one frame later and comes out of the co_await, where an ordinary catch
  // takes it.
  EXPECT_EQ(StepsUntilEnd(flows->StartRoutine(flows->Catches())), 1);
  EXPECT_THAT(flows->lines, ElementsAre("caught inner"));
  // Nobody catches this one, so the run ends and the world counts one error.
  EXPECT_EQ(StepsUntilEnd(flows->StartRoutine(flows->Fails())), 1);
  errors = 1;
}

TEST_F(RoutineTest, StopsByHandleByComponentAndByItself) {
  const auto one = flows->StartRoutine(flows->Frames(5)), other = flows->StartRoutine(flows->Frames(5));
  // Waits for a run that is stopped before it finishes. Stopping counts as ending, so this routine
  // goes on, while "frames over" is never written.
  const auto after = flows->StartRoutine(flows->After(one));
  one->Stop();
  world.Step();
  EXPECT_TRUE(one->HasEnded() && after->HasEnded());
  EXPECT_FALSE(other->HasEnded());
  flows->StopRoutines();
  EXPECT_TRUE(other->HasEnded());
  EXPECT_THAT(flows->lines, ElementsAre("after the other"));

  const auto own = flows->StartRoutine(flows->StopsItself());
  world.Step();
  EXPECT_TRUE(own->HasEnded());
  // "long" is the start of the local text, read after the routine had stopped itself.
  EXPECT_THAT(flows->lines, ElementsAre("after the other", "long"));
}

TEST_F(RoutineTest, EndsWhenItsObjectIsSwitchedOff) {
  const auto run = flows->StartRoutine(flows->Frames(2));
  flows->SetEnabled(false);  // disabling the component alone doesn't stop its routines
  world.Step();
  EXPECT_FALSE(run->HasEnded());
  // Switching the object off ends its routines at once, without waiting for a step.
  object->SetActive(false);
  EXPECT_TRUE(run->HasEnded());

  std::string logged;
  OnLogLine().Add(flows, [&](const LogLine& line) { logged = line.text; });
  // The caller still gets a run, but one that has already ended.
  EXPECT_TRUE(flows->StartRoutine(flows->Frames(2))->HasEnded());
  EXPECT_EQ(logged, "A routine was started on an inactive object: Flows");
  object->SetActive(true);
  // The first run had one of its two frames left, so it would write its line in this step if
  // switching the object on had revived it.
  world.Step();
  EXPECT_TRUE(flows->lines.empty());
}
