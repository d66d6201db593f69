#include "engine/ui/UiFrame.h"

#include "engine/draw/WorldPass.h"
#include "engine/object/ProcessWide.h"
#include "engine/object/World.h"
#include "engine/ui/DebugPass.h"
#include "engine/ui/PanelDrawing.h"
#include "engine/ui/WorldPanel.h"
#include "engine/ui/layout/Layout.h"
#include "engine/ui/touch/UiInput.h"

static ProcessWide<bool> connected;

void ConnectWidgets() {
  if (std::exchange(*connected, true)) return;
  World& world = World::Now();
  world.onInput.Add(world.Root(), [] {
    if (!DebugPass::TakeInput()) UiInput::Step();
  });
  world.onLayout.Add(world.Root(), [] { Layout::Run(); });
  world.onDraw.Add(world.Root(), [] {
    WorldPanel::PaintAll();
    DrawWorld();
    DrawPanels();
  });
  world.onDraw.Add(world.Root(), [] { DebugPass::Draw(); });
}
