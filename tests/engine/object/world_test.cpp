#include "engine/object/World.h"

#include <gmock/gmock.h>

#include "engine/object/Log.h"
#include "engine/object/Waits.h"

using testing::ElementsAre;

namespace {
using Lines = std::vector<std::string>;

// Records each call of a hook as "name hook".
struct Recorder : Component {
  Recorder(std::string name, Lines& lines) : name(std::move(name)), lines(lines) {}
  void Created() override { Write("created"); }
  void Enabled() override { Write("enabled"); }
  void Started() override { Write("started"); }
  void Update() override { Write("update"); }
  void LateUpdate() override { Write("late"); }
  void Disabled() override { Write("disabled"); }
  void Destroyed() override { Write("destroyed"); }
  void Write(const char* hook) { lines.push_back(name + " " + hook); }

  Routine Flow() {
    Write("first step");
    co_await NextFrame();
    Write("second step");
    co_await EndOfFrame();
    Write("end of frame");
  }

  const std::string name;
  Lines& lines;
};
struct LateRecorder : Recorder {
  using Recorder::Recorder;
  int LateUpdateOrder() const override { return 1; }
};

Lines Take(Lines& lines) { return std::exchange(lines, {}); }
}  // namespace

TEST(World, RunsAFrameInItsOrder) {
  Lines lines;
  World world;
  const auto listener = GameObject::Create("listener")->Add<Component>();
  world.onTransfers.Add(listener, [&] { lines.push_back("transfers"); });
  world.onInput.Add(listener, [&] { lines.push_back("input"); });
  world.onLayout.Add(listener, [&] { lines.push_back("layout"); });
  world.onDraw.Add(listener, [&] { lines.push_back("draw"); });

  const auto object = GameObject::Create("object");
  object->Add<LateRecorder>("a", lines);
  const auto b = object->Add<Recorder>("b", lines);
  b->StartRoutine(b->Flow());
  EXPECT_THAT(Take(lines), ElementsAre("a created", "a enabled", "b created", "b enabled", "b first step"));

  world.Step();
  EXPECT_THAT(Take(lines), ElementsAre("transfers", "input", "a started", "b started", "a update", "b update",
                                       "b second step", "b late", "a late", "layout", "draw", "b end of frame"));
  object->Destroy();
  EXPECT_TRUE(object);
  world.Step();
  EXPECT_FALSE(object);
  EXPECT_THAT(Take(lines), ElementsAre("transfers", "input", "a update", "b update", "b late", "a late", "layout",
                                       "draw", "a disabled", "a destroyed", "b disabled", "b destroyed"));
  EXPECT_EQ(world.Errors(), 0);
}

TEST(World, CallsHooksOnlyWhileEnabledAndActive) {
  Lines lines;
  World world;
  const auto parent = GameObject::Create("parent");
  const auto object = GameObject::Create("object", parent);
  parent->SetActive(false);
  const auto part = object->Add<Recorder>("part", lines);
  EXPECT_THAT(Take(lines), ElementsAre("part created"));
  world.Step();
  EXPECT_THAT(Take(lines), ElementsAre());

  parent->SetActive(true);
  parent->SetActive(true);
  EXPECT_THAT(Take(lines), ElementsAre("part enabled"));
  part->SetEnabled(false);
  world.Step();
  EXPECT_THAT(Take(lines), ElementsAre("part disabled"));
  part->SetEnabled(true);
  world.Step();
  EXPECT_THAT(Take(lines), ElementsAre("part enabled", "part started", "part update", "part late"));

  object->SetActive(false);
  parent->SetActive(false);
  EXPECT_THAT(Take(lines), ElementsAre("part disabled"));
  parent->SetActive(true);
  world.Step();
  EXPECT_THAT(Take(lines), ElementsAre());
  object->SetActive(true);
  world.Step();
  EXPECT_THAT(Take(lines), ElementsAre("part enabled", "part update", "part late"));
}

namespace {
struct Maker final : Component {  // makes a panel in a routine, and fills it a line later
  explicit Maker(Lines& lines) : lines(lines) {}
  Routine Make() {
    co_await NextFrame();
    GameObject::Create("panel")->Add<Recorder>("panel", lines);
    lines.push_back("filled");
  }
  Lines& lines;
};
}  // namespace

TEST(World, StartsNewComponentsBeforeTheyAreDrawn) {
  Lines lines;
  World world;
  const auto maker = GameObject::Create("maker")->Add<Maker>(lines);
  maker->StartRoutine(maker->Make());
  world.onDraw.Add(maker, [&] { lines.push_back("draw"); });
  world.Step();
  EXPECT_THAT(lines, ElementsAre("panel created", "panel enabled", "filled", "panel started", "panel late", "draw"));
}

namespace {
struct Thrower final : Component {
  void Started() override { throw std::runtime_error("started"); }
  void Update() override { throw std::runtime_error("update"); }
  Routine Flow() {
    co_await NextFrame();
    throw std::runtime_error("routine");
  }
};
}  // namespace

TEST(World, GoesOnAfterAnException) {
  World world;
  const auto thrower = GameObject::Create("bad", GameObject::Create("parent"))->Add<Thrower>();
  int updates = 0;
  struct Counter final : Component {
    explicit Counter(int& updates) : updates(updates) {}
    void Update() override { ++updates; }
    int& updates;
  };
  const auto counter = GameObject::Create("good")->Add<Counter>(updates);
  Lines lines;
  OnLogLine().Add(counter, [&](const LogLine& line) { lines.push_back(line.text + " | " + line.stack); });
  const auto run = thrower->StartRoutine(thrower->Flow());
  world.onInput.Add(thrower, [] { throw std::runtime_error("handler"); });
  world.onInput.Add(counter, [&] { ++updates; });
  world.Step();
  const std::string where = " | Thrower of //parent/bad\n";
  EXPECT_THAT(lines, ElementsAre("Thrower: handler" + where, "Thrower: started" + where, "Thrower: update" + where,
                                 "Thrower: routine" + where));
  EXPECT_TRUE(run->HasEnded());
  EXPECT_EQ(updates, 2);
  EXPECT_EQ(world.Errors(), 4);
}
