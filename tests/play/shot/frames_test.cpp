#include "engine/draw/Graphics.h"
#include "play/RoundTest.h"
#include "play/shot/PlayShotCommand.h"

namespace {
int DifferenceBeyondRounding(const Picture& one, const Picture& other) {
  constexpr int rounding = 2;
  int sum = 0;
  const auto* bytes = reinterpret_cast<const std::uint8_t*>(one.Data());
  const auto* others = reinterpret_cast<const std::uint8_t*>(other.Data());
  for (std::size_t i = 0; i < std::size_t(one.Width()) * std::size_t(one.Height()) * 4; ++i) {
    sum += std::max(0, std::abs(bytes[i] - others[i]) - rounding);
  }
  return sum;
}
}  // namespace

// A frame redraws only what has changed. The result must look like a complete redraw, from the tee to the next shot.
TEST_F(RoundTest, PartialRedrawsMatchACompleteRedraw) {
  constexpr int rim = 500;  // less than one pixel: the edge of a distant shadow changes slightly when any caster moves
  StartRound();
  ASSERT_FALSE(HasFailure());
  Graphics screen({.title = "", .width = 1334, .height = 750, .headless = true});
  int frames = 0;
  bool isDrawnAnew = false;
  world.onDraw.Add(world.Root(), [&] {
    if (isDrawnAnew) return;
    isDrawnAnew = true;
    const Picture shown = screen.Read();
    screen.ForgetPicture();
    screen.BeginFrame();
    world.onDraw.Raise();
    EXPECT_LE(DifferenceBeyondRounding(shown, screen.Read()), rim) << "frame " << frames;
    isDrawnAnew = false;
    ++frames;
  });
  const auto watch = [&](double seconds) {
    LetServerAnswer();
    screen.BeginFrame();
    world.Step(seconds);
    screen.EndFrame();
  };
  for (int i = 0; i < 5; ++i) watch(0.1);
  server.OrderShot("feet=60");
  Swing(0.8F);
  for (const Ref<PlayShotCommand> shot(Find<PlayShotCommand>()); shot && !HasFailure();) watch(0.2);
  for (int i = 0; i < 5; ++i) watch(0.1);
  EXPECT_GT(frames, 20);
  world.onDraw = {};  // screen is destroyed before world
}
