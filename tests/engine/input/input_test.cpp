/*
 * Checks how injected input is spread over frames. The Inject functions only queue what happens;
 * World::Step() brings in what belongs to the next frame, and the queries then describe that frame
 * until the next step. Presses, releases, wheel and text last one frame, while held keys and
 * touches stay. Input that one frame couldn't show without losing an event or its order waits for
 * a later frame.
 */
#include "engine/input/Input.h"

#include <gmock/gmock.h>

#include "engine/object/World.h"

using Phase = Touch::Phase;

TEST(Input, KeyPressesTakeEffectInTheNextFrame) {
  World world;
  Input::InjectKey(KeyCode::Escape, true);
  EXPECT_FALSE(Input::WasPressed(KeyCode::Escape));
  world.Step();
  EXPECT_TRUE(Input::WasPressed(KeyCode::Escape) && Input::IsDown(KeyCode::Escape));
  world.Step();
  EXPECT_FALSE(Input::WasPressed(KeyCode::Escape));
  EXPECT_TRUE(Input::IsDown(KeyCode::Escape));
  Input::InjectKey(KeyCode::Escape, false);
  Input::InjectKey(KeyCode::A, true);
  Input::InjectKey(KeyCode::A, false);  // shorter than a frame
  Input::InjectWheel(1);
  Input::InjectWheel(0.5f);
  Input::InjectText("\xC3\xA9");
  world.Step();
  // Both the press and the release of a short key press show in one frame, though the key is no
  // longer down.
  EXPECT_TRUE(Input::WasReleased(KeyCode::Escape) && Input::WasPressed(KeyCode::A) && Input::WasReleased(KeyCode::A));
  EXPECT_FALSE(Input::IsDown(KeyCode::Escape) || Input::IsDown(KeyCode::A));
  // Wheel movements within a frame add up: 1 + 0.5.
  EXPECT_EQ(Input::Wheel(), 1.5f);
  EXPECT_EQ(Input::TypedText(), "\xC3\xA9");
  world.Step();
  EXPECT_FALSE(Input::WasReleased(KeyCode::Escape));
  EXPECT_EQ(Input::Wheel(), 0);
  EXPECT_EQ(Input::TypedText(), "");
}

TEST(Input, FollowsTouches) {
  World world;
  Input::InjectTouch(0, Phase::Began, {10, 10});
  Input::InjectTouch(1, Phase::Began, {50, 50});
  Input::InjectTouch(1, Phase::Ended, {52, 50});  // a tap shorter than a frame
  Input::InjectTouch(1, Phase::Began, {60, 60});
  world.Step();
  ASSERT_EQ(Input::Touches().size(), 2u);
  // The tap has already ended, but its beginning gets a frame of its own. The end follows in the
  // next frame and the second tap in the one after that.
  EXPECT_EQ(Input::Touches()[1].phase, Phase::Began);

  Input::InjectTouch(0, Phase::Moved, {13, 10});
  Input::InjectTouch(0, Phase::Moved, {15, 10});
  world.Step();
  const Touch moved = Input::Touches()[0];
  EXPECT_EQ(moved.phase, Phase::Moved);
  // Two moves in one frame become one, from x = 10 by way of 13 to 15.
  EXPECT_EQ(moved.movement, Vector2(5, 0));
  EXPECT_EQ(Input::Touches()[1].phase, Phase::Ended);

  Input::InjectTouch(0, Phase::Moved, {15, 14});
  world.Step();
  EXPECT_EQ(Input::Touches()[0].movement, Vector2(0, 4));
  // Measured from where the touch began: (15, 14) less (10, 10).
  EXPECT_EQ(Input::Touches()[0].sincePress, Vector2(5, 4));
  EXPECT_EQ(Input::Touches()[1].phase, Phase::Began);  // the second tap
  EXPECT_EQ(Input::Touches()[1].position, Vector2(60, 60));

  world.Step();
  EXPECT_EQ(Input::Touches()[0].phase, Phase::Stationary);
  // Touches still held are reported as canceled for one frame and are gone in the next.
  Input::ReleaseAll();
  world.Step();
  EXPECT_EQ(Input::Touches()[0].phase, Phase::Canceled);
  world.Step();
  EXPECT_TRUE(Input::Touches().empty());
}

TEST(Input, KeepsTheOrderOfWhatIsTypedAndTouched) {
  World world;
  Input::InjectText("a");
  Input::InjectKey(KeyCode::Backspace, true);
  Input::InjectKey(KeyCode::Backspace, false);
  Input::InjectText("b");
  Input::InjectTouch(0, Phase::Began, {10, 10});
  Input::InjectTouch(0, Phase::Ended, {10, 10});
  Input::InjectText("c");
  std::string seen;
  // Each round notes touches, then text, then the key. "b(" can therefore only come out if the
  // touch waits for a frame after that of the "b" typed before it.
  for (int frame = 0; frame < 6; ++frame) {
    world.Step();
    // Within a frame, touches come before text.
    if (!Input::Touches().empty()) seen += Input::Touches()[0].phase == Phase::Began ? '(' : ')';
    seen += Input::TypedText();
    if (Input::WasPressed(KeyCode::Backspace)) seen += '<';
  }
  EXPECT_EQ(seen, "a<b(c)");
}

TEST(Input, KeepsKeysTypedFasterThanTheFrameRate) {
  World world;
  // A frame can report only one press of a key, so the second press has to wait for the next
  // frame, and the text typed after it must not overtake it.
  for (int press = 0; press < 2; ++press) {
    Input::InjectKey(KeyCode::Backspace, true);
    Input::InjectKey(KeyCode::Backspace, false);
  }
  Input::InjectText("a");
  std::string seen;
  for (int frame = 0; frame < 4; ++frame) {
    world.Step();
    if (Input::WasPressed(KeyCode::Backspace)) seen += '<';
    seen += Input::TypedText();
  }
  EXPECT_EQ(seen, "<<a");
  EXPECT_FALSE(Input::IsDown(KeyCode::Backspace));
}
