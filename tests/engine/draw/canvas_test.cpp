#include <gtest/gtest.h>
#include <random>

#include "engine/draw/Graphics.h"
#include "engine/draw/RenderTarget.h"
#include "engine/draw/UiCanvas.h"

namespace {
constexpr Color Red{1, 0, 0, 1}, Green{0, 1, 0, 1}, Blue{0, 0, 1, 1};

// 100 x 100 pixels with (0, 0) in the middle; `At` takes the same coordinates.
struct Canvas : testing::Test {
  static void SetUpTestSuite() { made = std::make_unique<Graphics>(Graphics::Options{"", 100, 100, true}); }
  static void TearDownTestSuite() { made = nullptr; }
  static inline std::unique_ptr<Graphics> made;

  Graphics& graphics = *made;
  UiCanvas canvas;
  Picture shown;

  Canvas() { canvas.Begin(1); }
  void Draw(const Matrix4& place = Matrix4(1), float alpha = 1, const std::optional<UiCanvas::Clip>& clip = {}) {
    graphics.BeginFrame();
    canvas.Draw(place, alpha, clip);
    graphics.EndFrame();
    shown = graphics.Read();
  }
  Color At(int x, int y) const { return shown.At(50 + x, 49 - y); }
  static Rect Square(float half) { return {Vector2(-half), Vector2(half)}; }
};
}  // namespace

TEST_F(Canvas, DrawsBoxesWithFillBorderAndLip) {
  canvas.AddBox(
      Square(20),
      {.fill = Fill(Red, Blue), .corners = 10, .line = 2, .lineColor = Green, .lip = 4, .lipColor = colors::White});
  Draw();
  EXPECT_GT(At(0, 16).r, 0.85f);
  EXPECT_GT(At(0, -17).b, 0.85f);
  EXPECT_EQ(At(0, 19), Green);
  EXPECT_EQ(At(-20, 0), Green);
  EXPECT_EQ(At(-21, 0), colors::Black);
  EXPECT_EQ(At(0, -22), colors::White);
  EXPECT_EQ(At(0, -25), colors::Black);
  EXPECT_EQ(At(-20, 19), colors::Black);  // outside the round corner
  EXPECT_EQ(canvas.DrawCalls(), 1);
}

TEST_F(Canvas, ShadowsFadeAndStayOutsideTransparentBoxes) {
  canvas.AddBox(Square(15), {.fill = colors::White.WithAlpha(0.5f), .shadowBlur = 20, .shadowColor = Red});
  Draw();
  EXPECT_NEAR(At(0, 0).r, 0.5f, 0.01f);
  EXPECT_GT(At(17, 0).r, At(22, 0).r);
  EXPECT_GT(At(22, 0).r, At(28, 0).r);
  EXPECT_GT(At(22, 0).r, 0.02f);
}

TEST_F(Canvas, DrawsOnlyTheGivenShareOfAShape) {
  canvas.AddBox(Square(20), {.fill = Red, .share = {.amount = 0.25f, .direction = Share::Direction::Left}});
  Draw();
  EXPECT_EQ(At(12, 0), Red);
  EXPECT_EQ(At(8, 0), colors::Black);
  canvas.Begin(1);
  canvas.AddEllipse(Square(20), colors::None, 6, Red, {.amount = 0.75f, .direction = Share::Direction::Clockwise});
  Draw();
  EXPECT_EQ(At(12, 12), Red);
  EXPECT_EQ(At(-13, -13), Red);
  EXPECT_EQ(At(-13, 12), colors::Black);
  EXPECT_EQ(At(0, 0), colors::Black);
}

TEST_F(Canvas, ShowsPicturesUprightAndSliced) {
  Picture picture(3, 3, Green);
  picture.Set(0, 0, Red);  // upper left
  const auto texture = New<Texture>(picture);
  texture->SetFilter(Texture::Filter::Point);
  canvas.AddPicture(Square(15), texture);
  Draw();
  EXPECT_EQ(At(-12, 12), Red);
  EXPECT_EQ(At(12, 12), Green);
  EXPECT_EQ(At(-12, -12), Green);

  canvas.Begin(1);
  canvas.AddBox(Square(20), {.fill = Blue});
  canvas.AddPicture(Square(15), texture,
                    {.mode = PictureStyle::Mode::Sliced, .left = 1, .bottom = 1, .right = 1, .top = 1, .scale = 3});
  Draw();
  EXPECT_EQ(At(-14, 13), Red);
  EXPECT_EQ(At(-11, 13), Green);  // the corner kept its size
  texture->Release();
  EXPECT_FALSE(Ref<Texture>(texture));
  Draw();  // a released texture shows nothing
  EXPECT_EQ(At(-14, 13), Blue);
}

TEST_F(Canvas, MovingThePanelDoesNotRebuildShapes) {
  canvas.AddBox(Square(10), {.fill = Red});
  Draw();
  EXPECT_EQ(graphics.counts.rebuilt, 1);
  Draw(glm::translate(Matrix4(1), {20, 0, 0}), 0.5f);
  EXPECT_EQ(graphics.counts.rebuilt, 0);
  EXPECT_EQ(At(-5, 0), colors::Black);
  EXPECT_NEAR(At(25, 0).r, 0.5f, 0.01f);
  Draw(glm::translate(Matrix4(1), {0, 20, 0}), 1, UiCanvas::Clip{{{-5, 10}, {50, 40}}, {0, 0}, {0, 0}});
  EXPECT_EQ(At(-4, 25), colors::Black);
}

TEST_F(Canvas, ShowsEachOfManyPicturesOfAllSizes) {
  const auto colorOf = [](int i) { return Color::FromRgb(0x0a0a0a * i + 0x30); };
  for (int i = 0; i < 20; ++i) {
    const auto picture = New<Texture>(Picture(i % 4 + 1, i % 3 + 2, colorOf(i)));
    for (const int y : {-30, 30}) canvas.AddPicture(Rect::Around({5 * i - 48, y}, {4, 4}), picture);
  }
  Draw();
  for (int i = 0; i < 20; ++i) {
    EXPECT_EQ(At(5 * i - 48, -30), colorOf(i)) << i;
    EXPECT_EQ(At(5 * i - 48, 30), colorOf(i)) << i;
  }
  EXPECT_EQ(canvas.DrawCalls(), 20);  // one for each picture
}

TEST_F(Canvas, BatchesSimilarShapesButKeepsOverlapsInOrder) {
  const auto picture = New<Texture>(Picture(4, 4, Green));
  for (const int x : {-30, 0, 30}) {
    canvas.AddBox(Square(6).Moved({x, 0}), {.fill = Red, .corners = 2});
    canvas.AddPicture(Square(4).Moved({x, 0}), picture);
  }
  EXPECT_EQ(canvas.DrawCalls(), 2);
  canvas.AddBox(Square(2), {.fill = Blue});  // over one of the pictures
  EXPECT_EQ(canvas.DrawCalls(), 3);
  Draw();
  EXPECT_EQ(At(30, 0), Green);
  EXPECT_EQ(At(35, 0), Red);
  EXPECT_EQ(At(0, 0), Blue);
  EXPECT_EQ(At(3, 0), Green);
}

TEST_F(Canvas, SideBySideStacksShareDrawCalls) {
  const auto picture = New<Texture>(Picture(4, 4, Green));
  for (const int x : {-30, 0, 30}) {
    if (x < 0) {
      canvas.AddBox(Square(9).Moved({x, 0}), {.fill = Red});
    } else {
      canvas.AddEllipse(Square(9).Moved({x, 0}), Red);
    }
    canvas.AddPicture(Square(4).Moved({x, 0}), picture);
    canvas.AddBox(Square(2).Moved({x, 0}), {.fill = Blue});
  }
  EXPECT_EQ(canvas.DrawCalls(), 4);  // boxes and ellipses below, pictures, and the boxes on them
}

TEST_F(Canvas, BatchedShapesLookLikeSeparatelyDrawnShapes) {
  const auto picture = New<Texture>(Picture(4, 4, Green.WithAlpha(0.7f)));
  std::mt19937 chance{1};
  const auto below = [&](int end) { return int(chance() % unsigned(end)); };
  std::vector<UiCanvas> alone(200);
  for (UiCanvas& one : alone) {
    one.Begin(1);
    const Rect area = Square(float(2 + below(9))).Moved({below(90) - 45, below(90) - 45});
    const Color color(float(below(5)) / 4, float(below(5)) / 4, float(below(5)) / 4, 0.6f);
    for (const int kind = below(4); UiCanvas * into : {&one, &canvas}) {
      if (kind == 0) into->AddBox(area, {.fill = color, .corners = 2});
      if (kind == 1) into->AddBox(area, {.fill = color, .shadowBlur = 4, .shadowColor = colors::Black});
      if (kind == 2) into->AddEllipse(area, color);
      if (kind == 3) into->AddPicture(area, picture);
    }
  }
  EXPECT_LT(canvas.DrawCalls(), 100);
  Draw();
  const Picture together = shown;
  graphics.BeginFrame();
  for (UiCanvas& one : alone) one.Draw(Matrix4(1));
  graphics.EndFrame();
  shown = graphics.Read();
  int different = 0;
  for (int y = 0; y < 100; ++y) {
    for (int x = 0; x < 100; ++x) different += together.At(x, y) != shown.At(x, y);
  }
  EXPECT_EQ(different, 0);
}

TEST_F(Canvas, UnchangedFrameReusesTheLastPicture) {
  canvas.AddBox(Square(10), {.fill = Red});
  Draw();
  graphics.BeginFrame();
  EXPECT_TRUE(graphics.KeepPicture());
  graphics.EndFrame();
  EXPECT_EQ(graphics.Read(), shown);
  graphics.BeginFrame(Green);  // nothing drawn, nothing kept
  graphics.EndFrame();
  EXPECT_EQ(graphics.Read().At(50, 50), Green);
  graphics.SetSize(120, 100);
  graphics.BeginFrame();
  EXPECT_FALSE(graphics.KeepPicture());
  graphics.EndFrame();
  graphics.SetSize(100, 100);
}

TEST_F(Canvas, ShowsWhatWasDrawnIntoATarget) {
  const auto target = New<RenderTarget>(40, 40);
  canvas.AddBox({{-20, 0}, {0, 20}}, {.fill = Red});  // the target's upper left quarter
  graphics.SetTarget(target);
  canvas.Draw(Matrix4(1));
  graphics.SetTarget(nullptr);
  EXPECT_EQ(target->Read().At(5, 5), Red);
  EXPECT_EQ(target->Read().At(5, 35), colors::None);

  canvas.Begin(1);
  canvas.AddPicture(Square(20), target);
  Draw();
  EXPECT_EQ(At(-10, 10), Red);
  EXPECT_EQ(At(-10, -10), colors::Black);
  EXPECT_EQ(At(10, 10), colors::Black);
}
