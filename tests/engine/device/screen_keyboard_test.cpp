#include <gmock/gmock.h>

#include "engine/device/ScreenKeyboard.h"
#include "engine/input/Input.h"
#include "engine/object/World.h"
#include "engine/ui/UiFrame.h"
#include "engine/ui/UiRoot.h"

namespace {
struct ScreenKeyboardTest : testing::Test {
  World world;
  ScreenKeyboardTest() {
    ConnectWidgets();
    UiRoot::Create("UI Root", UiRoot::Scaling::FixedWidth, 1334, 5);
  }
  void Press(KeyCode key) {
    Input::InjectKey(key, true);
    world.Step();
    Input::InjectKey(key, false);
    world.Step();
  }
};
}  // namespace

TEST_F(ScreenKeyboardTest, IsDoneWithEnter) {
  const auto keyboard = ScreenKeyboard::Open({.text = "Hi ", .placeholder = "Say something", .limit = 5});
  world.Step();
  Input::InjectText("there");
  world.Step();
  EXPECT_TRUE(keyboard->IsActive());
  EXPECT_EQ(keyboard->Text(), "Hi th");
  keyboard->SetText("Hello");
  Press(KeyCode::Return);
  EXPECT_TRUE(keyboard->IsDone());
  EXPECT_EQ(keyboard->Text(), "Hello");
}

TEST_F(ScreenKeyboardTest, IsCancelledWithEscapeWhichIsNoBackKeyThen) {
  auto keyboard = ScreenKeyboard::Open({});
  Press(KeyCode::Escape);
  EXPECT_TRUE(keyboard->WasCancelled());
  EXPECT_FALSE(Input::WasReleased(KeyCode::Escape));
  Press(KeyCode::Escape);
  EXPECT_TRUE(Input::WasReleased(KeyCode::Escape));

  keyboard = ScreenKeyboard::Open({});
  keyboard = nullptr;  // closes it
  Press(KeyCode::Escape);
  EXPECT_TRUE(Input::WasReleased(KeyCode::Escape));
}
