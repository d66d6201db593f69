#pragma once
#include <fstream>
#include <gtest/gtest.h>

#include "Paths.h"
#include "engine/draw/Graphics.h"
#include "engine/object/Workers.h"
#include "engine/object/World.h"
#include "engine/ui/templates/PanelCheck.h"

// Writes a picture of the screen to the build folder, for people to look at. A text that is cut off fails the test,
// unless the panel's file allows that.
inline void Photograph(World& world, Graphics& graphics, const std::string& name, int width = 1334, int height = 750) {
  graphics.SetSize(width, height);
  const Event<void()> drawing = std::exchange(world.onDraw, {});
  for (int frame = 0; frame < 6; ++frame) {
    world.Step(0.001);
    Workers::Finish();  // loads the pictures that have just become visible
  }
  world.onDraw = drawing;
  graphics.BeginFrame();
  world.Step(0.001);
  graphics.EndFrame();
  for (const std::string& text : FindCutTexts(world.Root())) ADD_FAILURE() << name << ": " << text;
  const auto png = graphics.Read().EncodePng(Picture::Alpha::Drop);
  std::filesystem::create_directories(buildFolder / "pictures");
  std::ofstream(buildFolder / "pictures" / (name + ".png"), std::ios::binary)
      .write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
}
