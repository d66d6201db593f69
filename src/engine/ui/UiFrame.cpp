/*
 * Hooks input, layout and drawing into the world's frame. To draw, the world and the panels first
 * report their changed areas, and then both are drawn again within each one.
 */
#include "engine/ui/UiFrame.h"

#include "engine/draw/Graphics.h"
#include "engine/draw/Limits.h"
#include "engine/draw/WorldPicture.h"
#include "engine/object/ProcessWide.h"
#include "engine/object/World.h"
#include "engine/ui/DebugPass.h"
#include "engine/ui/PanelDrawing.h"
#include "engine/ui/WorldPanel.h"
#include "engine/ui/layout/Layout.h"
#include "engine/ui/touch/UiInput.h"

static ProcessWide<bool> connected;

// Redraws only the areas that have changed since the last frame.
static void DrawScreen() {
  static ProcessWide<WorldPicture> worldPicture;
  static ProcessWide<PanelsPicture> panelsPicture;
  if (!Graphics::Exists()) return;
  Graphics& graphics = Graphics::Now();
  WorldPanel::PaintAll();
  PixelAreas changed({{0, 0}, {graphics.Width(), graphics.Height()}});
  // Both updates come before the loop, because a change in either picture means drawing both
  // there.
  worldPicture->Update(changed);
  panelsPicture->Update(changed);
  // If the last picture isn't kept, there is nothing to build on and the whole screen is drawn.
  if (!graphics.KeepPicture()) changed.AddAll();
  for (const Rect& area : changed.All()) {
    Limits::Set(area);
    graphics.BeginDrawing();
    // With no world picture, old pixels would remain behind the panels.
    if (worldPicture->IsEmpty()) graphics.Clear(colors::Black);
    worldPicture->Draw(area);
    panelsPicture->Draw();
  }
  // Lifts the limit, which would otherwise confine later drawing to the last area.
  Limits::Set({});
}

void ConnectWidgets() {
  // Only the first call connects; another would add the handlers twice.
  if (std::exchange(*connected, true)) return;
  World& world = World::Now();
  world.onInput.Add(world.Root(), [] {
    if (!DebugPass::TakeInput()) UiInput::Step();
  });
  world.onLayout.Add(world.Root(), [] { Layout::Run(); });
  world.onDraw.Add(world.Root(), [] { DrawScreen(); });
  world.onDraw.Add(world.Root(), [] { DebugPass::Draw(); });
}
