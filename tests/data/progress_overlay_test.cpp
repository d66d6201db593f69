#include <gtest/gtest.h>

#include "data/MultiLoader.h"
#include "engine/object/World.h"
#include "engine/ui/UiPanel.h"
#include "ui/PanelFactory.h"
#include "ui/dialogs/ProgressPanel.h"

// What must not be covered comes first: the overlay shows when that is over.
TEST(MultiLoader, ComesBackWhenAllWhoHideItAreDone) {
  World world;
  GameObject::Create("Roots")->Add<PanelFactory>();
  const auto shows = [&] {
    for (int frame = 0; frame < 3; ++frame) world.Step(0.5);
    const auto* panel = world.Root()->FindInChildren<ProgressPanel>();
    if (!panel) return false;
    return panel->gameObject->Find<UiPanel>()->Alpha() == 1 &&
           FindFields(panel->gameObject, "content").front()->IsActiveInTree();
  };
  MultiLoader::HideAll();
  MultiLoader::HideAll();
  const auto loader = MultiLoader::Create();
  loader->Show(1);
  MultiLoader::ShowAll();
  EXPECT_FALSE(shows());
  MultiLoader::ShowAll();
  EXPECT_TRUE(shows());
  MultiLoader::HideAll();
  EXPECT_FALSE(shows());
  loader->Destroy();
  MultiLoader::ShowAll();
  EXPECT_FALSE(shows());
}

TEST(MultiLoader, LetsTheBackKeyCancelWhileItIsSeen) {
  World world;
  GameObject::Create("Roots")->Add<PanelFactory>();
  const auto pressBack = [&] {
    for (int frame = 0; frame < 3; ++frame) world.Step(0.5);
    return ApplicationEventManager::PressBackKey();
  };
  const auto owner = New<Object>();
  int cancelled = 0;
  const auto loader = MultiLoader::Create();
  loader->Show();
  loader->SetOnClick(owner, [&] { ++cancelled; });
  EXPECT_FALSE(pressBack()) << "whoever is below may take it";
  loader->SetTakesBackKey();
  EXPECT_TRUE(pressBack());
  EXPECT_EQ(cancelled, 1);
  MultiLoader::HideAll();
  EXPECT_FALSE(pressBack());
  MultiLoader::ShowAll();
  loader->Destroy();
  loader->Show(60);
  EXPECT_FALSE(pressBack());
  EXPECT_EQ(cancelled, 1);
}
