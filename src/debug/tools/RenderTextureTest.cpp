/*
 * Renders a panel template to a texture and shows it, then swaps in a newly generated texture on
 * each frame in which a key or finger is down.
 */
#include "debug/tools/RenderTextureTest.h"

#include "engine/draw/Graphics.h"
#include "engine/draw/RenderTarget.h"
#include "engine/input/Input.h"
#include "ui/PanelTextureGenerator.h"

PANEL(CreateRenderTextureTest, RenderTextureTest, "Tools/RenderTextureTest", BaseWidth)

void RenderTextureTest::Started() { StartRoutine(Begin()); }
Routine RenderTextureTest::Begin() {
  if (!Graphics::Exists()) co_return;
  textureGenerator = PanelTextureGenerator::Create(panelTemplate, 1, 256, 256);
  co_await NextFrame();
  // Update does nothing until this is set, so ShowNew can't run before the generator exists.
  // Without graphics it stays false.
  started = true;
  ShowNew();
}

void RenderTextureTest::ShowNew() {
  if (shown) textureGenerator->RecycleTexture(shown);
  shown = textureGenerator->GenerateTexture();
  texture->SetTexture(shown);
}

void RenderTextureTest::Update() {
  if (!started) return;
  const bool isKeyDown = std::ranges::any_of(AllOf<KeyCode>(), &Input::IsDown);
  if (isKeyDown || !Input::Touches().empty()) ShowNew();
}
