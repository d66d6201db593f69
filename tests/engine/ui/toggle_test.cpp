/*
 * Checks how toggles with the same group number switch each other off, whom they tell about it and
 * in which order, and how far a group reaches. Groups are kept apart by screen, so equal numbers
 * on two screens don't meet.
 */
#include "engine/ui/controls/Toggle.h"

#include <gtest/gtest.h>

#include "engine/object/World.h"
#include "engine/ui/UiPanel.h"

TEST(Toggle, OnlyOneToggleOfAGroupIsOn) {
  World world;
  std::vector<std::string> told;
  const auto add = [&](const char* name) {
    const auto toggle = GameObject::Create(name)->Add<Toggle>();
    toggle->group = 7;
    // While the listeners run, Reporting names the toggle that has changed; afterwards it is null
    // again.
    toggle->onChange.Add(world.Root(), [&](Toggle* changed) {
      EXPECT_EQ(Toggle::Reporting(), changed);
      told.push_back(changed->gameObject->name + (changed->Value() ? " on" : " off"));
    });
    return toggle;
  };
  const auto one = add("one"), other = add("other");

  one->Set(true);
  // Setting the same value again tells nobody.
  one->Set(true);
  other->Set(true);
  // The toggle that gives way reports before the one that takes over.
  EXPECT_EQ(told, (std::vector<std::string>{"one on", "one off", "other on"}));
  EXPECT_FALSE(one->Value());
  // Changes the value without a call to the listeners, so the count stays at 3.
  other->Set(false, Toggle::Notify::No);
  EXPECT_EQ(told.size(), 3u);
  EXPECT_EQ(Toggle::Reporting(), nullptr);
}

TEST(Toggle, LeavesTheGroupsOfOtherScreensAlone) {
  World world;
  const auto addScreen = [] {
    const auto screen = GameObject::Create("Screen");
    screen->Add<UiPanel>();
    return screen;
  };
  const auto addTab = [](GameObject* parent) {
    const auto tab = GameObject::Create("Tab", parent)->Add<Toggle>();
    tab->group = 7;
    return tab;
  };
  const auto below = addScreen(), above = addScreen(), list = GameObject::Create("List", above);
  // The list is a panel inside a screen. Its toggle still counts to the outer panel's group and so
  // turns tabAbove off.
  list->Add<UiPanel>();
  const auto tabBelow = addTab(below), tabAbove = addTab(above), tabInList = addTab(list);
  tabBelow->Click();
  tabAbove->Click();
  EXPECT_TRUE(tabBelow->Value());
  EXPECT_TRUE(tabAbove->Value());
  tabInList->Click();
  EXPECT_FALSE(tabAbove->Value()) << "a toggle in a nested panel should belong to the screen's group";
}
