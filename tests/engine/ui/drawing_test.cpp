#include "engine/draw/Graphics.h"
#include "engine/draw/RenderTarget.h"
#include "engine/draw/UiCanvas.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/UiTest.h"

class Drawing : public UiTest {
 protected:
  Graphics graphics{{"", 1334, 750, true}};
  int DrawCalls() {
    graphics.BeginFrame();
    world.Step();
    graphics.EndFrame();
    return graphics.counts.drawCalls;
  }
};

TEST_F(Drawing, AStillScreenIsNotDrawnAgain) {
  const auto panel =
      Open(R"(<panel><label name="text">One</label><texture name="picture" width="50" height="50"/></panel>)");
  const auto texture = New<Texture>(Picture(4, 4, colors::White));
  panel->FindByName("picture")->Find<TextureWidget>()->SetTexture(texture);
  EXPECT_GT(DrawCalls(), 0);
  const Picture first = graphics.Read();
  EXPECT_EQ(DrawCalls(), 0);
  EXPECT_EQ(graphics.Read(), first);

  panel->FindByName("text")->Find<Label>()->SetText("Two");
  EXPECT_GT(DrawCalls(), 0);
  EXPECT_EQ(DrawCalls(), 0);
  texture->SetPixels(Picture(4, 4, colors::Black));
  EXPECT_GT(DrawCalls(), 0);
  EXPECT_EQ(DrawCalls(), 0);
  panel->transform.SetLocalPosition({5, 0, 0});
  EXPECT_GT(DrawCalls(), 0);
  panel->Destroy();
  DrawCalls();
  EXPECT_EQ(DrawCalls(), 0);
  EXPECT_NE(graphics.Read(), first);
}

TEST_F(Drawing, RenderTargetIsRedrawnOnlyAfterAChange) {
  const auto panel = Open(R"(<panel><texture name="picture" width="50" height="50"/></panel>)");
  const auto target = New<RenderTarget>(8, 8);
  panel->FindByName("picture")->Find<TextureWidget>()->SetTexture(target);
  EXPECT_GT(DrawCalls(), 0);
  EXPECT_EQ(DrawCalls(), 0);
  graphics.SetTarget(target);
  graphics.Clear(colors::White);
  graphics.SetTarget(nullptr);
  EXPECT_GT(DrawCalls(), 0);
  EXPECT_EQ(DrawCalls(), 0);
}
