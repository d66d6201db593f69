#include <gtest/gtest.h>

#include "core/events/ApplicationEventManager.h"
#include "data/MultiLoader.h"
#include "engine/object/World.h"
#include "engine/ui/UiPanel.h"
#include "ui/PanelFactory.h"
#include "ui/dialogs/ProgressPanel.h"

// Dialogs hide the overlay, which returns when all of them have closed.
TEST(MultiLoader, ReappearsWhenAllDialogsHaveClosed) {
  World world;
  GameObject::Create("Roots")->Add<PanelFactory>();
  const auto shows = [&] {
    for (int frame = 0; frame < 3; ++frame) world.Step(0.5);
    const auto* panel = world.Root()->FindInChildren<ProgressPanel>();
    if (!panel) return false;
    return panel->gameObject->Find<UiPanel>()->Alpha() == 1 &&
           FindFields(panel->gameObject, "content").front()->IsActiveInTree();
  };
  std::optional<MultiLoader::Hidden> notice(std::in_place), question(std::in_place);
  const auto loader = MultiLoader::Create();
  loader->Show(1);
  notice.reset();
  EXPECT_FALSE(shows());
  question.reset();
  EXPECT_TRUE(shows());
  notice.emplace();
  EXPECT_FALSE(shows());
  loader->Destroy();
  notice.reset();
  EXPECT_FALSE(shows());
}

TEST(MultiLoader, HandlesTheBackKeyOnlyWhileVisible) {
  World world;
  GameObject::Create("Roots")->Add<PanelFactory>();
  const auto pressBack = [&] {
    for (int frame = 0; frame < 3; ++frame) world.Step(0.5);
    return ApplicationEventManager::PressBackKey();
  };
  const auto owner = New<Object>();
  int cancelled = 0;
  const auto loader = MultiLoader::Create();
  loader->SetOnClick(owner, [&] { ++cancelled; });
  loader->Show(2);
  EXPECT_FALSE(pressBack()) << "the overlay should ignore the back key until it appears";
  loader->SetOnClick(owner, nullptr);
  world.Step(2);
  EXPECT_TRUE(pressBack()) << "the visible overlay should keep the back key from the screen below";
  loader->SetOnClick(owner, [&] { ++cancelled; });
  EXPECT_TRUE(pressBack());
  EXPECT_EQ(cancelled, 1);
  {
    const MultiLoader::Hidden notice;
    EXPECT_FALSE(pressBack());
  }
  loader->Destroy();
  loader->Show(60);
  EXPECT_FALSE(pressBack());
  EXPECT_EQ(cancelled, 1);
}
