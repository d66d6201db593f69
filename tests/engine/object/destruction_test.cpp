/*
 * Checks when objects and components end and what other code may still do with them. Destroy()
 * only marks an object, and the step ends it with everything below it; DestroyNow() does so at
 * once. During the hooks all references still hold, and afterwards they read as empty, although a
 * Ref keeps the memory of its component. Most tests put code into the hooks of a Part that
 * destroys, creates or removes something at an awkward moment.
 */
#include <gmock/gmock.h>

#include "engine/object/World.h"

using testing::ElementsAre;

namespace {
// Runs whatever a test has put into its hooks. Empty ones are skipped, because calling an empty
// std::function throws.
struct Part : Component {
  std::function<void()> onUpdate, onDisabled, onDestroyed;
  // Too long to be stored inside the string object, so reading it after the destructor has run
  // would touch freed memory.
  std::string result = "kept longer than its object, on the heap";
  void Update() override {
    if (onUpdate) onUpdate();
  }
  void Disabled() override {
    if (onDisabled) onDisabled();
  }
  void Destroyed() override {
    if (onDestroyed) onDestroyed();
  }
};
}  // namespace

TEST(Destruction, RemovesTheSubtreeAtTheEndOfTheFrame) {
  World world;
  const auto top = GameObject::Create("top");
  const auto child = GameObject::Create("child", top);
  const auto part = child->Add<Part>();
  const Weak<Part> seen = part;
  int hooks = 0;
  part->onDestroyed = [&] {
    ++hooks;
    EXPECT_TRUE(top && child && part);  // all references are still valid in the hooks
  };
  top->Destroy();
  // Marking an object twice, or a child below a marked parent, must not run the hooks again.
  top->Destroy();
  child->Destroy();
  EXPECT_TRUE(top && child && part && seen);
  EXPECT_TRUE(child->IsMarked());
  world.Step();
  EXPECT_FALSE(top || child || part || seen);
  EXPECT_EQ(hooks, 1);
  // The Ref reads as empty but still owns the memory, so the field can be read.
  EXPECT_EQ(part->result, "kept longer than its object, on the heap");
  const Part* const absent = part;
  EXPECT_EQ(absent, nullptr);
  // Calls through references to ended objects do nothing.
  child->Destroy();
  child->DestroyNow();
  world.Step();
  EXPECT_EQ(hooks, 1);
  EXPECT_TRUE(world.Root()->Children().empty());
}

TEST(Destruction, IncludesObjectsDestroyedByHooks) {
  World world;
  const auto first = GameObject::Create("first"), second = GameObject::Create("second"),
             third = GameObject::Create("third");
  first->Add<Part>()->onDestroyed = [&] { second->Destroy(); };
  // third is no child of second but is owned by its component, so it ends along with it. One step
  // has to follow the whole chain from first to third.
  second->Add<Part>()->Own(third);
  first->Destroy();
  world.Step();
  EXPECT_FALSE(first || second || third);
}

TEST(Destruction, IncludesObjectsCreatedByHooks) {
  // The hook creates an object below a parent that is already ending, once in a step and once
  // while the world itself ends. The new object must get its own Destroyed() call in both cases.
  for (const bool withWorld : {false, true}) {
    // Declared outside the world's block, so that they can be looked at after the world is gone.
    Ref<GameObject> top;
    Ref<Part> late;
    bool hasEnded = false;
    {
      World world;
      top = GameObject::Create("top");
      GameObject::Create("child", top)->Add<Part>()->onDestroyed = [&] {
        late = GameObject::Create("late", top)->Add<Part>();
        late->onDestroyed = [&] { hasEnded = true; };
      };
      if (!withWorld) top->Destroy(), world.Step();
    }
    EXPECT_TRUE(hasEnded);
    EXPECT_FALSE(late);
  }
}

TEST(Destruction, LetsNothingBeSwitchedOnAgain) {
  World world;
  const auto panel = GameObject::Create("panel");
  const auto ended = panel->Add<Part>();
  int updates = 0;
  ended->onUpdate = [&] { ++updates; };
  // Tries to switch its neighbour on again while the panel is being destroyed.
  panel->Add<Part>()->onDestroyed = [&] { ended->SetEnabled(true); };
  panel->Destroy();
  world.Step();
  EXPECT_FALSE(ended->IsActiveAndEnabled());
  // Forgets updates from the step that destroyed the panel, as only later ones would be wrong.
  updates = 0;
  world.Step();
  EXPECT_EQ(updates, 0);
}

TEST(Destruction, MayHappenInsideTheObjectsOwnCode) {
  World world;
  int raised = 0;
  Event<void()> event;
  const auto destroyed = GameObject::Create("by event");
  Part* part = destroyed->Add<Part>();
  // Captures a plain pointer, so the handler itself does nothing to keep the part in memory.
  event.Add(part, [&, part] {
    ++raised;
    part->gameObject->DestroyNow();
    EXPECT_FALSE(part->result.empty());  // still in memory
  });
  event.Add(part, [&] { ++raised; });  // not called: the owner is gone by then
  event.Raise();
  EXPECT_EQ(raised, 1);
  EXPECT_FALSE(destroyed);

  for (const char* hook : {"update", "disabled", "removed"}) {
    SCOPED_TRACE(hook);
    // A weak reference doesn't keep the object alive, so it can't hide that the object was freed
    // too early.
    const Weak<GameObject> object = GameObject::Create(hook);
    Part* own = object->Add<Part>();
    const std::string_view name = hook;
    own->onUpdate = [=] {
      if (name == "update") own->gameObject->DestroyNow();
      if (name == "disabled") own->SetEnabled(false);
      if (name == "removed") own->Remove();
      EXPECT_FALSE(own->result.empty());
    };
    // Goes one level deeper: the update disables the component, and its Disabled() hook destroys
    // the object while both calls are still running.
    if (name == "disabled") own->onDisabled = [=] { own->gameObject->DestroyNow(); };
    world.Step();
    // Only Remove() leaves the object in place, as it takes away just the component.
    EXPECT_EQ(object == nullptr, name != "removed");
  }
  EXPECT_EQ(world.Errors(), 0);
}

TEST(Destruction, RemovingAComponentKeepsItsObject) {
  World world;
  const auto object = GameObject::Create("object");
  const auto one = object->Add<Part>(), other = object->Add<Part>();
  int hooks = 0;
  one->onDestroyed = [&] { ++hooks; };
  one->Remove();
  one->Remove();
  EXPECT_FALSE(one);
  EXPECT_EQ(hooks, 1);
  // Both components have the same type, and the search must pass over the removed one.
  EXPECT_EQ(object->Find<Part>(), static_cast<Part*>(other));
  EXPECT_EQ(one->gameObject, nullptr);

  // A component that is destroyed with its object may remove another one.
  const auto third = object->Add<Part>();
  // Here third is removed in the middle of its object's destruction. hooks goes from 1 to 2, so
  // its hook runs exactly once.
  other->onDestroyed = [&] { third->Remove(); };
  third->onDestroyed = [&] { ++hooks; };
  object->DestroyNow();
  EXPECT_EQ(hooks, 2);
}

TEST(Destruction, ObjectsMarkedForDestructionAreNotFound) {
  World world;
  const auto list = GameObject::Create("list");
  // The marked row is still there until the end of the frame, but a new row of the same name must
  // be found at once.
  GameObject::Create("row", list)->Destroy();
  EXPECT_EQ(list->FindChild("row"), nullptr);
  const auto row = GameObject::Create("row", list);
  EXPECT_EQ(list->FindChild("row"), static_cast<GameObject*>(row));
  EXPECT_EQ(world.Root()->FindByName("row"), static_cast<GameObject*>(row));
}

TEST(Destruction, DestructorCanRaiseAnEventToItsObject) {
  struct Telling final : Object {
    explicit Telling(Event<void()>& event, int& told) : event(event), told(told) { event.Add(this, &Telling::Hear); }
    ~Telling() override { event.Raise(); }
    void Hear() { ++told; }
    Event<void()>& event;
    int& told;
  };
  Event<void()> event;
  int told = 0;
  // Nothing holds the new object, so it ends with this statement. Its destructor raises the event
  // while its own handler can still be called; after that the handler is gone.
  New<Telling>(event, told);
  EXPECT_EQ(told, 1);
  event.Raise();
  EXPECT_EQ(told, 1);
}

TEST(Destruction, WorldDestroysItsObjectsAndResetsGlobals) {
  static ProcessWide<int> count(1);
  int hooks = 0;
  Ref<Part> kept;
  {
    World world;
    *count = 5;
    kept = GameObject::Create("object")->Add<Part>();
    kept->onDestroyed = [&] {
      ++hooks;
      // Globals are reset only after the hooks have run, so these still see the 5.
      EXPECT_EQ(*count, 5);
    };
  }
  EXPECT_EQ(hooks, 1);
  EXPECT_EQ(*count, 1);
  EXPECT_FALSE(kept);
}
