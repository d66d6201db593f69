#include "engine/object/Scenes.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {
struct Loader final : Component {
  std::vector<std::string> lines;
  Routine Go() {
    co_await Scenes::Load("MainMenu");
    lines.push_back("back");
  }
};
}  // namespace

TEST(Scenes, LoadingReplacesTheSceneButKeepsGlobals) {
  World world;
  Scenes::Register("MainMenu", [](GameObject&) { GameObject::Create("Menu Root"); });
  Scenes::Register("InGame", [](GameObject& scene) { GameObject::Create("World Root", &scene); });
  const auto globals = GameObject::Create("_Globals");
  const auto loader = globals->Add<Loader>();
  Scenes::OnLoaded().Add(loader, [&](GameObject& scene, Scenes::Mode mode) {
    loader->lines.push_back(scene.name + (mode == Scenes::Mode::Single ? " single" : " additive"));
  });
  EXPECT_EQ(Scenes::Active(), world.Root());

  loader->StartRoutine(loader->Go());
  EXPECT_EQ(Scenes::Find("MainMenu"), nullptr);
  world.Step();
  EXPECT_THAT(std::exchange(loader->lines, {}), ElementsAre("MainMenu single", "back"));
  const Ref<GameObject> menu(Scenes::Active());
  ASSERT_NE(menu->FindChild("Menu Root"), nullptr);

  const auto kept = GameObject::Create("kept");
  Scenes::KeepForever(kept);
  Scenes::LoadNow("InGame", Scenes::Mode::Additive);
  EXPECT_EQ(Scenes::Active(), static_cast<GameObject*>(menu));
  ASSERT_NE(Scenes::Find("InGame"), nullptr);

  Scenes::LoadNow(Scenes::NameOf(2));
  world.Step();
  EXPECT_FALSE(menu);
  EXPECT_TRUE(globals && kept);
  EXPECT_EQ(Scenes::Active()->name, "InGame");
  EXPECT_EQ(Scenes::Find("MainMenu"), nullptr);
  EXPECT_THAT(loader->lines, ElementsAre("InGame additive", "InGame single"));
  EXPECT_EQ(world.Errors(), 0);
}
