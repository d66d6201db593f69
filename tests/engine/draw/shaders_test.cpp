#include <filesystem>
#include <gtest/gtest.h>

#include "Paths.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/MeshShader.h"
#include "engine/draw/UiCanvas.h"
#include "engine/draw/UiShader.h"

TEST(Shaders, AllOfThemBuildForMeshesAndForPanels) {
  const Graphics graphics({"", 10, 10, true});
  const std::filesystem::path folder = sourceFolder / "resources/Shaders";
  int count = 0;
  for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
    if (file.path().extension() != ".glsl") continue;
    const std::string name = (file.path().lexically_relative(folder).parent_path() / file.path().stem()).string();
    EXPECT_NO_THROW(MeshShader(name).Use()) << name;
    EXPECT_NO_THROW(UiShader(UiKind::Other, UiClip::Hard, name).Use()) << name;
    ++count;
  }
  EXPECT_GE(count, 3);
  for (const UiClip clip : {UiClip::Hard, UiClip::Soft}) {
    for (int kind = 0; kind <= int(UiKind::Other); ++kind) EXPECT_NO_THROW(UiShader(UiKind(kind), clip).Use()) << kind;
  }
}

TEST(Shaders, AMaterialIsReadAtEveryFrame) {
  Graphics graphics({"", 20, 20, true});
  const auto material = New<Material>("Transparent");
  UiCanvas canvas;
  canvas.Begin(1);
  canvas.AddPicture({{-10, -10}, {10, 10}}, New<Texture>(Picture(2, 2, colors::White)), {.material = material});
  for (const Color& color : {Color{1, 0, 0, 1}, Color{0, 0, 1, 1}}) {
    const ShownValues before = canvas.Shapes()->batches[0].Values();
    material->SetColor("_Color", color);
    EXPECT_FALSE(canvas.Shapes()->batches[0].Values().IsStill(before));
    graphics.BeginFrame();
    canvas.Draw(Matrix4(1));
    graphics.EndFrame();
    EXPECT_EQ(graphics.Read().At(10, 10), color);
    const ShownValues now = canvas.Shapes()->batches[0].Values();
    EXPECT_TRUE(now.IsStill(now));
  }
}
