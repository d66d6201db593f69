/*
 * Checks the tree of objects: searches for components and names, the order of children, class
 * names, messages and the notice of changed children. Each test builds a small tree in a World of
 * its own. Searches for one component return a plain pointer, so the references they are compared
 * with are cast.
 */
#include <gmock/gmock.h>

#include "engine/object/World.h"

using testing::ElementsAre;

namespace {
struct Base : Component {};
struct Derived final : Base {};
// A template, to check that its class name is given without the arguments.
template <class T>
struct Typed : Component {};
struct Concrete final : Typed<Concrete> {
  std::vector<std::string> messages;
  void OnMessage(std::string_view message, const std::any& argument) override {
    // Given a pointer, any_cast returns null for another type or an empty argument instead of
    // throwing, so such messages are recorded by name alone.
    const bool* on = std::any_cast<bool>(&argument);
    messages.push_back(std::string(message) + (on ? *on ? " true" : " false" : ""));
  }
};
}  // namespace

TEST(GameObject, FindsDepthFirst) {
  World world;
  const auto top = GameObject::Create("top");
  // Two branches, a and b, each with a child called "x".
  const auto a = GameObject::Create("a", top), below = GameObject::Create("x", a), b = GameObject::Create("b", top);
  const auto far = GameObject::Create("x", b);
  const auto first = below->Add<Derived>();
  const auto second = b->Add<Base>();
  const auto own = first->gameObject->Add<Concrete>();

  // Depth first: all of a's branch comes before b, so the deeper component is found first.
  EXPECT_EQ(top->FindInChildren<Base>(), static_cast<Base*>(first));
  // The search upwards starts at the object itself. It doesn't look at children, so a finds
  // nothing.
  EXPECT_EQ(below->FindInParents<Base>(), static_cast<Base*>(first));
  EXPECT_EQ(a->FindInParents<Base>(), nullptr);
  EXPECT_THAT(top->FindAllInChildren<Base>(), ElementsAre(first, second));
  // An inactive object hides everything below it from a search, unless Search::All is given.
  a->SetActive(false);
  EXPECT_THAT(top->FindAllInChildren<Base>(), ElementsAre(second));
  EXPECT_THAT(top->FindAllInChildren<Base>(GameObject::Search::All), ElementsAre(first, second));

  // FindByName() searches all levels and meets a's "x" first. FindChild() follows a path from the
  // direct children, so a bare "x" isn't found.
  EXPECT_EQ(top->FindByName("x"), static_cast<GameObject*>(below));
  EXPECT_EQ(top->FindChild("b/x"), static_cast<GameObject*>(far));
  EXPECT_EQ(top->FindChild("x"), nullptr);
  EXPECT_EQ(top->FindChild("b/nothing"), nullptr);
}

TEST(GameObject, ChildrenCanBeReordered) {
  World world;
  const auto top = GameObject::Create("top");
  for (const char* name : {"a", "b", "c"}) GameObject::Create(name, top);
  const auto names = [&] {
    std::string all;
    for (const auto& child : top->Children()) all += child->name;
    return all;
  };
  const auto b = top->Children()[1];
  // An index beyond the end means the last place.
  b->SetSiblingIndex(99);
  EXPECT_EQ(names(), "acb");
  b->SetSiblingIndex(0);
  EXPECT_EQ(names(), "bac");
  EXPECT_EQ(b->SiblingIndex(), 0);
  // Adding an object that is already a child moves it to the end.
  top->AddChild(b);
  EXPECT_EQ(names(), "acb");
}

TEST(GameObject, KnowsTheNamesOfItsClasses) {
  World world;
  const auto object = GameObject::Create("object");
  EXPECT_THAT(ClassNames(*object->Add<Derived>()), ElementsAre("Derived", "Base", "Component", "Object"));
  EXPECT_THAT(ClassNames(*object->Add<Concrete>()), ElementsAre("Concrete", "Typed", "Component", "Object"));
}

TEST(GameObject, PassesMessagesToAllComponents) {
  World world;
  const auto top = GameObject::Create("top"), child = GameObject::Create("child", top);
  const auto one = top->Add<Concrete>(), other = child->Add<Concrete>();
  // A component that doesn't handle messages must not get in the way of those that do.
  top->Add<Base>();
  // SendMessage() reaches the components of this object only, BroadcastMessage() those of its
  // children as well.
  top->SendMessage("OnPress", true);
  top->BroadcastMessage("OnLocalize");
  GameObject::Create("nobody")->SendMessage("OnClick");
  EXPECT_THAT(one->messages, ElementsAre("OnPress true", "OnLocalize"));
  EXPECT_THAT(other->messages, ElementsAre("OnLocalize"));
}

TEST(GameObject, TellsItsComponentsWhenItsChildrenChange) {
  struct Counter : Component {
    int changes = 0;
    void ChildrenChanged() override { ++changes; }
  };
  World world;
  const auto one = GameObject::Create("one"), other = GameObject::Create("other");
  const auto inOne = one->Add<Counter>(), inOther = other->Add<Counter>();
  const auto child = GameObject::Create("child", one);
  EXPECT_EQ(inOne->changes, 1);
  // Both parents are told: the old one goes from 1 to 2 changes, the new one from 0 to 1.
  child->SetParent(other);
  EXPECT_EQ(inOne->changes, 2);
  EXPECT_EQ(inOther->changes, 1);
}
