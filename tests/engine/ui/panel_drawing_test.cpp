/*
 * Draws real frames of UI panels and compares the pixels read back with expected colours. Most
 * tests change a widget, panel, root or camera and then call PixelAt, which steps the world
 * between BeginFrame and EndFrame, so a change shows up in the very next reading. Other checks use
 * the counters in graphics to see that a still screen causes no work, or compare whole pictures.
 */
#include "UiTest.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/RenderTarget.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/scrolling/ScrollView.h"

namespace {
// Reads pixels of the panels. The root is twice as wide as the picture.
class PanelDrawing_ : public UiTest {
 protected:
  PanelDrawing_() { graphics.SetSize(667, 375); }
  // Draws a new frame on every call, then maps units from the centre with y upwards to pixels from
  // the top left. For example, {80, 80} reads pixel (373, 147).
  Color PixelAt(const Vector2& units) {
    graphics.BeginFrame();
    world.Step();
    graphics.EndFrame();
    return graphics.Read().At(int(units.x / 2 + 333), int(187 - units.y / 2));
  }
  // Sums the differences of the three channels, which leaves room for rounding in blended colours.
  // Alpha is ignored.
  static bool IsNear(const Color& one, const Color& other) {
    return std::abs(one.r - other.r) + std::abs(one.g - other.g) + std::abs(one.b - other.b) < 0.05f;
  }
  Graphics graphics{{"", 667, 375, true}};
};
const Color red{1, 0, 0}, green{0, 1, 0}, blue{0, 0, 1};
}  // namespace

TEST_F(PanelDrawing_, DepthOrdersPanelsAndTheirWidgets) {
  const auto front = Open(R"(<panel depth="5"><box width="100" height="100" fill="#00FF00"/></panel>)");
  const auto back = Open(
      R"(<panel><box name="Red" width="300" height="300" fill="#FF0000"/><box width="200" height="200" fill="#0000FF" depth="-1"/></panel>)");
  EXPECT_TRUE(IsNear(PixelAt({0, 0}), green));
  // This point lies outside the green box, which ends at 50, but inside both others. Blue is under
  // red because of its depth of -1.
  EXPECT_TRUE(IsNear(PixelAt({80, 80}), red));
  WidgetOf(back, "Red").SetDepth(-2);
  EXPECT_TRUE(IsNear(PixelAt({80, 80}), blue));
  back->Find<UiPanel>()->SetDepth(6);
  // Panel depth outranks widget depth: blue at -1 in a panel at 6 covers green in a panel at 5.
  EXPECT_TRUE(IsNear(PixelAt({0, 0}), blue));
  back->Find<UiPanel>()->SetEnabled(false);
  EXPECT_TRUE(IsNear(PixelAt({0, 0}), green));
  EXPECT_TRUE(IsNear(PixelAt({80, 80}), colors::Black));
}

TEST_F(PanelDrawing_, RebuildsOnlyWhenSomethingChanges) {
  const auto panel =
      Open(R"(<panel><group name="Group"><box name="Box" width="100" height="100" fill="#FF0000"/></group></panel>)");
  EXPECT_TRUE(IsNear(PixelAt({0, 0}), red));
  // Only the drawing matters here: nothing changed since the previous frame, so this one must
  // rebuild nothing.
  PixelAt({0, 0});
  EXPECT_EQ(graphics.counts.rebuilt, 0);
  WidgetOf(panel, "Box").SetColor(green);
  EXPECT_TRUE(IsNear(PixelAt({0, 0}), green));
  // Moves the parent and not the box, so the change has to reach the child's drawn geometry. The
  // same goes for the alpha below.
  panel->FindByName("Group")->transform.SetLocalPosition({300, 0, 0});
  EXPECT_TRUE(IsNear(PixelAt({0, 0}), colors::Black));
  EXPECT_TRUE(IsNear(PixelAt({300, 0}), green));
  WidgetOf(panel, "Group").SetAlpha(0.5f);
  EXPECT_TRUE(IsNear(PixelAt({300, 0}), {0, 0.5f, 0}));
  panel->FindByName("Box")->SetActive(false);
  EXPECT_TRUE(IsNear(PixelAt({300, 0}), colors::Black));
}

TEST_F(PanelDrawing_, AListShowsOnlyWhatLiesInItsView) {
  const auto panel = Open(R"(<panel><scroll width="200" height="100" name="List">
      <column><box width="200" height="100" fill="#FF0000"/><box width="200" height="400" fill="#00FF00"/></column>
    </scroll></panel>)");
  EXPECT_TRUE(IsNear(PixelAt({0, 0}), red));
  // The view ends at -50, so the green box that continues below it is clipped here.
  EXPECT_TRUE(IsNear(PixelAt({0, -80}), colors::Black));
  panel->FindByName("List")->Find<ScrollView>()->SetDragAmount(0, 1);
  EXPECT_TRUE(IsNear(PixelAt({0, 0}), green));
  // Scrolled to the end, the green box reaches from -50 up to 350, yet nothing may show above the
  // view's edge at 50.
  EXPECT_TRUE(IsNear(PixelAt({0, 80}), colors::Black));
}

TEST_F(PanelDrawing_, RowThatMovesIntoViewIsDrawn) {
  const auto panel = Open(R"(<panel><scroll width="200" height="100">
      <box name="Row" width="200" height="100" fill="#FF0000" x="2000"/>
    </scroll></panel>)");
  EXPECT_TRUE(IsNear(PixelAt({0, 0}), colors::Black));
  // The row starts far outside the view, so a decision to skip it must not outlast the move.
  panel->FindByName("Row")->transform.SetLocalPosition({0, 0, 0});
  EXPECT_TRUE(IsNear(PixelAt({0, 0}), red));
}

TEST_F(PanelDrawing_, FullSizeBoxCoversTheWholeScreen) {
  Open(R"(<panel><box width="fill" height="fill" fill="#FF0000"/></panel>)");
  for (const auto& [width, height] : {std::pair(2340, 1080), {2436, 1125}, {1024, 768}, {1179, 2556}, {1333, 749}}) {
    for (const auto scaling : {UiRoot::Scaling::FixedWidth, UiRoot::Scaling::FixedHeight}) {
      root->scaling = scaling;
      graphics.SetSize(width, height);
      // Called only to draw a frame at the new size; the colour is dropped and the corners are
      // read from the picture.
      PixelAt({0, 0});
      const Picture picture = graphics.Read();
      // Opposite corners reveal a gap on any side, such as one left by rounding at odd sizes like
      // 1333x749.
      for (const auto& [x, y] : {std::pair(0, 0), {width - 1, height - 1}}) {
        EXPECT_TRUE(IsNear(picture.At(x, y), red)) << width << "x" << height << " at " << x;
      }
    }
  }
}

TEST_F(PanelDrawing_, PrivateRootRendersIntoATarget) {
  auto* const hidden = UiRoot::Create("Private", UiRoot::Scaling::FixedHeight, 64, 9);
  // With its camera off, this root stays out of the normal frames, as the last check confirms, and
  // is drawn only by the explicit Render call.
  hidden->Camera()->SetEnabled(false);
  const auto panel = GameObject::Create("Panel", hidden->gameObject);
  panel->Add<UiPanel>();
  const auto sprite = panel->Add<Sprite>();
  sprite->SetBox({.fill = blue});
  sprite->SetSize(40, 40);
  const auto target = New<RenderTarget>(64, 64);
  hidden->Camera()->Render(*target);
  EXPECT_TRUE(IsNear(target->Read().At(32, 32), blue));
  // Pixels the sprite does not cover stay transparent.
  EXPECT_EQ(target->Read().At(2, 2).a, 0);
  EXPECT_TRUE(IsNear(PixelAt({0, 0}), colors::Black));
}

TEST_F(PanelDrawing_, ACameraFillsItsShareOfTheScreen) {
  Open(R"(<panel><box width="fill" height="fill" fill="#FF0000"/></panel>)");
  // The left half of the screen, about 333 of 667 pixels. The box fills that half, and the rest
  // stays black.
  root->Camera()->viewport = {{0, 0}, {0.5f, 1}};
  EXPECT_TRUE(IsNear(PixelAt({-300, 0}), red));
  EXPECT_TRUE(IsNear(PixelAt({300, 0}), colors::Black));
}

// After any change, a partly redrawn frame looks the same as a full redraw.
TEST_F(PanelDrawing_, PartialRedrawLooksLikeAFullRedraw) {
  const auto panel = Open(R"(<panel><box width="fill" height="fill" fill="#0E2F3D"/>
      <row gap="20" at="top" top="40"><label name="Score">12</label><label name="Name">Robin</label></row>
      <box name="Card" width="300" height="120" look="card"><label>Fairway</label></box></panel>)");
  // The dot is half transparent, so painting it again over its old pixels without restoring what
  // lies behind would make it visibly redder.
  const auto small =
      Open(R"(<panel depth="3"><box name="Dot" width="40" height="40" corners="20" fill="#FF000080"/></panel>)");
  const auto frame = [&] {
    graphics.BeginFrame();
    world.Step();
    graphics.EndFrame();
    return graphics.Read();
  };
  // Forgetting the picture forces everything to be drawn again. The step of 0 keeps time still, so
  // the result can be compared with the frame before.
  const auto whole = [&] {
    graphics.ForgetPicture();
    graphics.BeginFrame();
    world.Step(0);
    graphics.EndFrame();
    return graphics.Read();
  };
  frame();
  frame();
  EXPECT_EQ(graphics.counts.drawCalls, 0);  // a still screen costs nothing
  // The changes build on each other and their order matters: the dot comes back at the end still
  // moved and with half alpha.
  const std::function<void()> changes[] = {
      [&] { panel->FindByName("Score")->Find<Label>()->SetText("13 of 18"); },
      [&] { panel->FindByName("Name")->Find<Label>()->SetText("Al"); },
      [&] { small->transform.SetLocalPosition({130, 20, 0}); },
      [&] { panel->FindByName("Card")->transform.SetLocalPosition({-200.5f, -60, 0}); },
      [&] { small->Find<UiPanel>()->SetAlpha(0.5f); },
      [&] { panel->FindByName("Card")->transform.SetLocalScale(Vector3(0.9f)); },
      [&] { small->SetActive(false); },
      [&] { panel->FindByName("Card")->SetActive(false); },
      [&] { small->SetActive(true); },
  };
  for (std::size_t i = 0; i < std::size(changes); ++i) {
    changes[i]();
    const Picture parts = frame();
    // Has to be read before whole() runs, since that draws a frame of its own.
    EXPECT_GT(graphics.counts.drawCalls, 0) << i;
    // Compares the pictures exactly, without the tolerance of IsNear.
    EXPECT_EQ(parts, whole()) << i;
  }
}
