#include <gtest/gtest.h>

#include "Paths.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Texture.h"
#include "engine/draw/WorldPass.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"
#include "engine/scene/Materials.h"
#include "engine/scene/Shapes.h"
#include "engine/scene/WorldTemplate.h"
#include "engine/ui/Screen.h"

TEST(WorldTemplates, AllOfThemOpenWithoutAFault) {
  World world;
  OnLogLine().Add(world.Root(), [](const LogLine& line) { EXPECT_LT(line.level, LogLevel::Warning) << line.text; });
  const std::filesystem::path resources = sourceFolder / "resources";
  int count = 0;
  for (const std::string folder : {"RenderObjects", "Scenes", "Materials"}) {
    for (const auto& file : std::filesystem::recursive_directory_iterator(resources / folder)) {
      if (file.path().extension() != ".xml") continue;
      const std::string path = file.path().lexically_relative(resources).replace_extension().string();
      EXPECT_TRUE(folder == "Materials" ? bool(Materials::Load(path)) : bool(WorldTemplate::Open(path, nullptr)))
          << path;
      ++count;
    }
  }
  EXPECT_GT(count, 10);
}

// The left half of the view has a tree 20 feet away, the right half is open.
TEST(WorldTemplates, SceneryHidesWhatLiesBehindItAndMovesWithThePan) {
  Graphics graphics({"", 40, 40, true});
  World world;
  Screen::SetSize(40, 40);
  const auto camera = GameObject::Create("camera")->Add<Camera>();
  camera->hasScenery = true;
  Picture depths(2, 1, colors::White);
  depths.Set(0, 0, Color::FromBytes(0, 20 * 1024 / 256, 0));
  const auto scenery = New<Texture>(depths, Texture::Access::CardOnly, Texture::Content::Data);
  scenery->SetFilter(Texture::Filter::Point);
  Material::Shared().SetTexture("jex_BackdropDepth", scenery);

  const auto wall = GameObject::Create("wall")->Add<MeshRenderer>();
  wall->mesh = New<Mesh>(Shapes::Quad());
  wall->materials = {New<Material>()};
  wall->gameObject->transform.SetLocalScale(Vector3(100));
  const auto isSeenOnTheLeft = [&](float distance, float pan) {
    wall->gameObject->transform.SetPosition({0, 0, distance});
    Material::Shared().SetVector("jex_PanZoom", {1, 1, pan, 0});
    graphics.BeginFrame();
    DrawWorld();
    graphics.EndFrame();
    EXPECT_EQ(graphics.Read().At(30, 5), colors::White);
    return graphics.Read().At(15, 5) == colors::White;
  };
  EXPECT_TRUE(isSeenOnTheLeft(19, 0));
  EXPECT_TRUE(isSeenOnTheLeft(20.3f, 0));  // things on the ground may sink into it a little
  EXPECT_FALSE(isSeenOnTheLeft(24, 0));
  EXPECT_TRUE(isSeenOnTheLeft(24, 0.25f));
  camera->clear = Camera::Clear::DepthOnly;  // as without a painted view
  EXPECT_TRUE(isSeenOnTheLeft(24, 0));
}
