/*
 * Checks what queries over entity tables return and when they work their steps out again. The
 * queries are constants shared by the tests, while their results belong to a context, which the
 * fixture creates anew for each test. A counting filter makes the hidden work visible: the number
 * of its calls tells whether a step was run or its earlier result was used.
 */
#include "entitystore/Query.h"

#include <gtest/gtest.h>

#include "engine/object/World.h"

namespace {
enum class Team { Gold, Green };
struct Player {
  int number = 0;
  Team team = Team::Gold;
};
struct Ready {};
struct Partner {
  LobbyEntity entity;
};

// The using declaration makes the base's Create public for the tests.
struct Players : LobbyModelBase {
  using LobbyModelBase::Create;
};

int looks = 0;  // calls of Counting
const auto Number = [](const auto& row) { return row.selectedComponent.number; };
// Lets each row pass, so it changes the count but not the result.
const auto Counting = [](const auto&) { return ++looks > 0; };

// Selects entities rather than rows, because In and NotIn compare entities.
const auto ready = FromComponentTable<Ready>().Select(TheEntity);
const auto players = FromComponentTable<Player>().Where(Counting).Select(Number);
// The filter comes before In on purpose: a change of the Ready table concerns only the later step
// and must not run the filter again.
const auto readyPlayers = FromComponentTable<Player>().Where(Counting).In(ready).Select(Number);
const auto waitingPlayers = FromComponentTable<Player>().NotIn(ready).Select(Number);
// The second type is a parameter that the caller passes to Many, and the filter receives it after
// the row.
const auto team = FromComponentTable<Player, Team>()
                      .Where([](const auto& row, Team team) { return row.selectedComponent.team == team; })
                      .Sort([](const auto& a, const auto& b) { return Number(a) < Number(b); })
                      .Select(Number);
const auto above = FromComponentTable<Player, int>()
                       .Where([](const auto& row, int number) { return row.selectedComponent.number > number; })
                       .Select(Number);
// The function names the entity to look up in ready. Without it, In would test the row's own
// entity instead of the partner.
const auto partners =
    FromComponentTable<Partner>().In(ready, [](const auto& row) { return row.selectedComponent.entity; });

// The order of the members matters: the context needs the model, and the block enters the context.
// They are destroyed in reverse, so the context is left before it and the model go away.
struct EntityQueries : testing::Test {
  World world;
  Players model;
  LobbyDataViewContext context{model};
  LobbyDataViewContextBlock block{context};
  using Numbers = std::vector<int>;
};
}  // namespace

TEST_F(EntityQueries, FilterSortAndCombineEntities) {
  const LobbyEntity three = model.Create(Player{3}), one = model.Create(Player{1, Team::Green}, Ready{});
  model.Create(Player{2}, Ready{});
  // Without a sort, rows come in the order of their creation.
  EXPECT_EQ(players.Many(), (Numbers{3, 1, 2}));
  EXPECT_EQ(readyPlayers.Many(), (Numbers{1, 2}));
  EXPECT_EQ(waitingPlayers.Single(), 3);
  EXPECT_EQ(team.Many(Team::Gold), (Numbers{2, 3}));
  EXPECT_EQ(team.Many(Team::Green), (Numbers{1}));
  EXPECT_EQ(above.Many(1), (Numbers{3, 2}));
  EXPECT_EQ(above.Many(2), (Numbers{3}));
  // Single needs exactly one row. No number is above 9, and the next line fails because there are
  // three players.
  EXPECT_THROW(above.Single(9), std::logic_error);
  EXPECT_THROW(players.Single(), std::logic_error);

  const auto both = FromComponentTable<Player>().Select(Number).Union(waitingPlayers);
  EXPECT_EQ(both.Many(), (Numbers{3, 1, 2, 3})) << "a union should keep duplicates";

  model.Create(Partner{three});
  const LobbyEntity partner = model.Create(Partner{one});
  // The partner three isn't ready, so just the row that points to one remains.
  EXPECT_EQ(partners.Single().lobbyEntity, partner);
}

TEST_F(EntityQueries, WorkOutOnlyWhatHasChanged) {
  const LobbyEntity one = model.Create(Player{1}), two = model.Create(Player{2});
  // Counts the filter calls of a single evaluation.
  const auto looksOf = [](const auto& query) {
    looks = 0;
    query.Many();
    return looks;
  };
  EXPECT_EQ(looksOf(readyPlayers), 2);
  EXPECT_EQ(looksOf(readyPlayers), 0);
  // Kept to check at the end that a new evaluation fills the same list, so references to it stay
  // valid.
  const auto* list = &readyPlayers.Many();

  two.SetComponent(Partner{});
  EXPECT_EQ(looksOf(readyPlayers), 0) << "a change in another table should not run the filter again";
  EXPECT_EQ(readyPlayers.GetVersion(context), 1u);
  two.SetComponent(Ready{});
  EXPECT_EQ(looksOf(readyPlayers), 0) << "a change in a later step should not run the earlier filter again";
  EXPECT_EQ(readyPlayers.Many(), Numbers{2});
  // The version counts changes of the result: it was empty at version 1 and is {2} now.
  EXPECT_EQ(readyPlayers.GetVersion(context), 2u);
  one.SetComponent(Player{1});
  EXPECT_EQ(looksOf(readyPlayers), 2) << "setting an equal value should run the filter again";
  EXPECT_EQ(&readyPlayers.Many(), list);

  LobbyDataViewContext other(model);
  looks = 0;
  players.Many(other);
  EXPECT_EQ(looks, 2) << "each context should have its own results";
  // Nothing has evaluated this query in the context yet, so there is no version to return.
  EXPECT_THROW(team.GetVersion(context, Team::Gold), std::logic_error);
}

// Another reader evaluates the inner query between two changes. The outer query must notice both changes.
TEST_F(EntityQueries, NoticeChangesAfterAnInnerQueryWasRead) {
  model.Create(Player{1});
  const LobbyEntity two = model.Create(Player{2});
  EXPECT_EQ(readyPlayers.Many(), Numbers{});
  two.SetComponent(Ready{});
  // This read brings the inner result up to date. The outer query must still see that it is older
  // than that result.
  EXPECT_EQ(ready.Many().size(), 1u);
  EXPECT_EQ(readyPlayers.Many(), Numbers{2});
  two.RemoveComponent<Ready>();
  EXPECT_EQ(waitingPlayers.Many(), (Numbers{1, 2}));
  EXPECT_EQ(readyPlayers.Many(), Numbers{});
}

TEST_F(EntityQueries, RecomputeAfterAnException) {
  bool isBroken = true;
  const auto fragile = FromComponentTable<Player>().Select([&](const auto& row) {
    if (isBroken && row.selectedComponent.number == 2) throw std::runtime_error("no");
    return row.selectedComponent.number;
  });
  // No entity is Ready, so the first half stays empty and the union shows just what fragile
  // returns.
  const auto both = FromComponentTable<Ready>().Select([](const auto&) { return 0; }).Union(fragile);
  model.Create(Player{1});
  EXPECT_EQ(both.Many(), (Numbers{1}));
  model.Create(Player{2});
  EXPECT_THROW(fragile.Many(), std::runtime_error);
  isBroken = false;
  // No table has changed since the exception. The failed attempt must therefore not count as a
  // valid result.
  EXPECT_EQ(fragile.Many(), (Numbers{1, 2}));
  EXPECT_EQ(both.Many(), (Numbers{1, 2})) << "an outer query should notice the new result";
}

TEST_F(EntityQueries, EvaluateExternalConditionsEveryTime) {
  bool isOpen = false;
  // WhereNow is for conditions that depend on more than the tables. Setting isOpen changes no
  // table, so a stored result would stay empty.
  const auto open = FromComponentTable<Player>().WhereNow([&](const auto&) { return isOpen; }).Select(TheEntity);
  const auto inside = FromComponentTable<Player>().In(open).Select(Number);
  model.Create(Player{7});
  EXPECT_EQ(inside.Many(), Numbers{});
  isOpen = true;
  EXPECT_EQ(inside.Many(), Numbers{7});

  Players other;
  LobbyDataViewContext contextOfOther(other);
  // Only the other model has a ready entity. If the condition asked the entered context, it would
  // find none, and the result would be empty.
  other.Create(Player{8}, Ready{});
  const auto onceReady =
      FromComponentTable<Player>().WhereNow([](const auto&) { return !ready.Many().empty(); }).Select(Number);
  EXPECT_EQ(onceReady.Many(contextOfOther), Numbers{8}) << "a condition's own query should run in the given context";
}
