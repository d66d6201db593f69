/*
 * Checks the store beneath the queries: entity handles, the component tables with their version
 * counters, and handler groups that pass request components to functions by key. Misuse is
 * reported by a logic_error, whose message the tests compare.
 */
#include <gtest/gtest.h>

#include "engine/object/World.h"
#include "entitystore/LobbyController.h"

namespace {
struct Score {
  int points = 0;
};
struct Name {
  std::string text;
};
struct Model : LobbyModelBase {
  using LobbyModelBase::Create;
};

// The message of the logic_error that the operation throws, or "none".
template <class Operation>
std::string FailureOf(Operation operation) {
  // Exceptions of other types are not caught and fail the test.
  try {
    operation();
  } catch (const std::logic_error& error) {
    return error.what();
  }
  return "none";
}

struct EntityStore : testing::Test {
  World world;
  Model model;
};
}  // namespace

TEST_F(EntityStore, HandlesOfDestroyedEntitiesBecomeInvalid) {
  const LobbyEntity first = model.CreateLobbyEntity(), second = model.CreateLobbyEntity();
  // The component is there to show that the next entity in this slot doesn't inherit it.
  first.SetComponent(Score{1});
  first.Destroy();
  const LobbyEntity third = model.CreateLobbyEntity();
  // Both handles have the same index, so the index alone can't decide whether an entity exists.
  EXPECT_EQ(third.Handle().index, first.Handle().index) << "free slots are used again";
  EXPECT_TRUE(!first.Exist() && second.Exist() && third.Exist());
  EXPECT_FALSE(third.HasComponent<Score>());
  EXPECT_EQ(FailureOf([&] { first.SetComponent(Score{}); }), "Invalid entity handle.");
  EXPECT_EQ(FailureOf([&] { third.GetComponent<Score>(); }), "Component does not exist.");
  EXPECT_FALSE(LobbyEntity().Exist());

  // Created on the heap so that it can be destroyed while a handle to its entity is still around.
  auto other = std::make_unique<Model>();
  const LobbyEntity foreign = other->Create(Score{5});
  other.reset();
  EXPECT_FALSE(foreign.Exist()) << "an entity should not outlive its model";
}

TEST_F(EntityStore, TablesStayDenseAndCountTheirChanges) {
  const LobbyEntity a = model.Create(Name{"a"}), b = model.Create(Name{"b"}), c = model.Create(Name{"c"});
  const auto& table = model.Table<Name>();
  const auto names = [&] {
    std::string all;
    for (const auto& row : table.Rows()) all += row.selectedComponent.text;
    return all;
  };
  EXPECT_EQ(table.Version(), 3u);
  // Raises the version to 4. The row of c moves to the place of a, so the order of rows isn't the
  // order of creation after a removal. Setting b below makes it 5.
  a.Destroy();
  EXPECT_EQ(names(), "cb") << "the last row should fill the gap";
  b.SetComponent(Name{"B"});
  EXPECT_EQ(names(), "cB");
  EXPECT_EQ(table.Version(), 5u);

  const auto before = model.Version();
  // c has no Score, so nothing is removed and the table of names keeps its version.
  c.RemoveComponent<Score>();
  EXPECT_EQ(table.Version(), 5u);
  EXPECT_EQ(model.Version(), before + 1) << "every call should raise the model's version, even without a change";
  c.RemoveComponent<Name>();
  EXPECT_EQ(names(), "B");
  EXPECT_EQ(c.Components().size(), 0u);
}

TEST_F(EntityStore, ComponentsCanBeHandledWithoutTheirTypes) {
  const LobbyEntity entity = model.CreateLobbyEntity();
  entity.SetComponent(std::vector<ILobbyComponent>{Name{"Robin"}, Score{4}});
  const auto components = entity.Components();
  ASSERT_EQ(components.size(), 2u);
  EXPECT_EQ(components[0].As<Name>()->text, "Robin")
      << "components should be listed in the order in which their types were first used";
  EXPECT_EQ(entity.GetComponent<Score>().points, 4);
  EXPECT_EQ(model.Components().size(), 2u);
}

TEST_F(EntityStore, HandlerGroupsDispatchRequestsByKeyAndRemoveThem) {
  LobbyDataViewContext context(model);
  std::vector<int> handled;
  LobbyHandlerGroup<Score, int> group(FromComponentTable<Score>(), [](const Score& score) { return score.points; });
  group.AddHandler(1, [&](const Score& score) {
    handled.push_back(score.points);
    model.Create(Score{1});  // too late for this run, but removed with the other requests
  });
  // The refused handler doesn't replace the first one, which still does the work below.
  EXPECT_EQ(FailureOf([&] { group.AddHandler(1, {}); }), "The key has a handler already.");
  model.Create(Score{1});
  model.Create(Score{2});
  model.Create(Score{1});
  // With false the requests stay. The run handles the two with key 1, and each adds another, so
  // four of them wait for the next run.
  group.Run(context, false);
  EXPECT_EQ(handled, (std::vector{1, 1}));
  // Handles those four, which makes six in all. With true the table is emptied, including the
  // request with key 2, for which there is no handler.
  group.Run(context, true);
  EXPECT_EQ(handled.size(), 6u);
  EXPECT_TRUE(model.Table<Score>().Rows().empty());
  // The context above was passed to Run directly but never entered by a block.
  EXPECT_EQ(FailureOf([&] { group.Run(false); }), "No view context has been entered.");
}
