#include <gtest/gtest.h>

#include "core/app/JexSceneManager.h"
#include "engine/object/Log.h"

namespace {
struct Loader : Component {
  Routine Load() {
    co_await JexSceneManager::LoadAndWaitForScene("MainMenu", "Test");
    loadedIn = Clock::Frame();
  }
  std::int64_t loadedIn = 0;
};
}  // namespace

TEST(JexSceneManager, LoadsOnlyOneSceneAtATime) {
  World world;
  std::vector<std::string> breadcrumbs;
  OnLogLine().Add(world.Root(), [&](const LogLine& line) {
    if (line.category == "breadcrumb") breadcrumbs.push_back(line.text);
  });
  Scenes::Register("MainMenu", [](GameObject&) {});
  JexSceneManager::Init();
  const auto loader = GameObject::Create("loader", world.Root())->Add<Loader>();
  const auto from = Clock::Frame();
  loader->StartRoutine(loader->Load());
  EXPECT_TRUE(JexSceneManager::IsLevelLoading());
  EXPECT_THROW(JexSceneManager::LoadSceneAsync("MainMenu", Scenes::Mode::Single),
               JexSceneManager::JexSceneManagerException);
  world.Step();
  EXPECT_FALSE(JexSceneManager::IsLevelLoading());
  EXPECT_EQ(JexSceneManager::GetActiveScene()->name, "MainMenu");
  EXPECT_EQ(loader->loadedIn, 0) << "the caller should resume one frame after the scene has loaded";
  world.Step();
  EXPECT_EQ(loader->loadedIn, from + 2);
  EXPECT_EQ(breadcrumbs,
            (std::vector<std::string>{"Test--JexSceneManager.LoadAndWaitForScene(name = MainMenu) - Started",
                                      "Test--JexSceneManager.LoadAndWaitForScene(name=MainMenu) - Ended"}));
}
