#include <gtest/gtest.h>

#include "engine/device/MemoryInUse.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/RenderTarget.h"

TEST(MemoryInUse, CountsExistingPicturesAndMeshes) {
  Graphics graphics({"", 16, 16, true});
  graphics.BeginFrame();  // creates the screen's own picture
  const auto pictures = [before = MemoryInUse(MemoryFor::Pictures)] {
    return MemoryInUse(MemoryFor::Pictures) - before;
  };
  auto texture = New<Texture>(Picture(30, 10));
  EXPECT_EQ(pictures(), 1200u);
  texture->Use();  // now only on the graphics card, with its mipmaps
  EXPECT_EQ(pictures(), 1600u);
  texture->SetPixels(Picture(3, 1));
  texture->Use();
  EXPECT_EQ(pictures(), 16u);
  texture->Release();
  EXPECT_EQ(pictures(), 0u);
  auto target = New<RenderTarget>(10, 10);
  target->Use();
  EXPECT_EQ(pictures(), 400u);
  target = nullptr;
  EXPECT_EQ(pictures(), 0u);

  const std::uint64_t before = MemoryInUse(MemoryFor::Meshes);
  auto mesh = New<Mesh>(MeshData{.positions = {{0, 0, 0}, {1, 0, 0}, {0, 1, 0}}, .parts = {{{0, 1, 2}}}});
  EXPECT_EQ(MemoryInUse(MemoryFor::Meshes) - before, 3 * 12u + 3 * 4u);
  mesh = nullptr;
  EXPECT_EQ(MemoryInUse(MemoryFor::Meshes), before);
  EXPECT_GT(MemoryInUse(), 1'000'000u);
}
