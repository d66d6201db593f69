#include <gmock/gmock.h>

#include "engine/device/ScreenKeyboard.h"
#include "engine/input/PressKey.h"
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
  PressKey(KeyCode::Return);
  EXPECT_TRUE(keyboard->IsDone());
  EXPECT_EQ(keyboard->Text(), "Hello");
}

TEST_F(ScreenKeyboardTest, EscapeCancelsWithoutActingAsTheBackKey) {
  auto keyboard = ScreenKeyboard::Open({});
  PressKey(KeyCode::Escape);
  EXPECT_TRUE(keyboard->WasCancelled());
  EXPECT_FALSE(Input::WasReleased(KeyCode::Escape));
  PressKey(KeyCode::Escape);
  EXPECT_TRUE(Input::WasReleased(KeyCode::Escape));

  keyboard = ScreenKeyboard::Open({});
  keyboard = nullptr;  // closes it
  PressKey(KeyCode::Escape);
  EXPECT_TRUE(Input::WasReleased(KeyCode::Escape));
}
