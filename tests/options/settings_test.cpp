#include "engine/files/Settings.h"

#include <gtest/gtest.h>

#include "core/events/ApplicationEventManager.h"
#include "core/settings/KeyBindingManager.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "engine/input/PressKey.h"
#include "engine/object/World.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/touch/UiInput.h"
#include "options/selectors/OptionSelectorKeybinding.h"

TEST(PlayerPrefs, KeepTheirEncodings) {
  World world;
  Settings::RemoveAll();
  Settings::SetInt("two", 2);
  EXPECT_FALSE(PlayerPrefsHelper::GetBool("two"));
  EXPECT_TRUE(PlayerPrefsHelper::GetBool("absent", true));
  EXPECT_TRUE(PlayerPrefsHelper::HasValue("two"));

  PlayerPrefsHelper::SetLong("long", -42);
  EXPECT_EQ(Settings::Text("long"), "-42");
  EXPECT_EQ(PlayerPrefsHelper::GetLong("long"), -42);
  Settings::SetText("long", "4.2");
  EXPECT_EQ(PlayerPrefsHelper::GetLong("long", 7), 7);

  const DateTime newYear(2020, 1, 1, 0, 0, 0, DateTime::Kind::Utc);
  PlayerPrefsHelper::SetDateTime("date", newYear);
  EXPECT_EQ(Settings::Text("date"), "48D78E4D8B7C0000");
  EXPECT_EQ(PlayerPrefsHelper::GetDateTime("date"), newYear);
  Settings::SetText("dates", "48D78E4D8B7C0000,what");
  EXPECT_EQ(PlayerPrefsHelper::GetDateTimeArray("dates"), std::vector{newYear});
  EXPECT_EQ(PlayerPrefsHelper::GetDateTime("absent"), std::nullopt);

  using PlayerPrefsHelper::DecodeLongHex, PlayerPrefsHelper::EncodeLongHex;
  EXPECT_EQ(DecodeLongHex(" ff "), 255);
  EXPECT_EQ(DecodeLongHex("0xff"), std::nullopt);
  EXPECT_EQ(DecodeLongHex(EncodeLongHex(-2)), -2);
  EXPECT_EQ(EncodeLongHex(10), "A");

  Settings::SetText("list", "a,,b,");
  EXPECT_EQ(PlayerPrefsHelper::GetStringList("list"), (std::vector<std::string>{"a", "b"}));
  PlayerPrefsHelper::SetStringList("list", {"a", "b"});
  EXPECT_EQ(Settings::Text("list"), "a,b");
}

TEST(KeyBindings, KeepOnlyWhatDiffersFromTheDefault) {
  using namespace KeyBindingManager;
  World world;
  Settings::RemoveAll();
  EXPECT_EQ(GetKeyCode(Actions::OpenMiniMap), KeyCode::Space);
  BindKeyCode(Actions::ToggleShotType, KeyCode::RightShift);
  EXPECT_EQ(Settings::Text("ToggleShotType"), "RightShift");
  EXPECT_TRUE(IsKeyCodeInUse(KeyCode::RightShift));
  BindKeyCode(Actions::ToggleShotType, KeyCode::LeftShift);
  EXPECT_FALSE(Settings::Has("ToggleShotType"));
  BindKeyCode(Actions::OpenChat, KeyCode::None);
  EXPECT_EQ(GetKeyCode(Actions::OpenChat), KeyCode::None);
  ResetKeyBindings();
  EXPECT_EQ(GetKeyCode(Actions::OpenChat), KeyCode::T);

  const std::pair<KeyCode, const char*> texts[] = {
      {KeyCode::None, ""},
      {KeyCode::Alpha9, "9"},
      {KeyCode::Keypad7, "Num 7"},
      {KeyCode::F1, "F1"},
      {KeyCode::LeftShift, "Left Shift"},
      {KeyCode::BackQuote, "Back Quote"},
      {KeyCode::Space, "Space"},
      {KeyCode::PageUp, "Page Up"},
      {KeyCode::Backspace, "Backspace"},
  };
  for (const auto& [key, text] : texts) EXPECT_EQ(GetPrintableString(key), text);
}

TEST(KeyBindings, TakeTheNextKeyThatIsLetGo) {
  World world;
  int backPresses = 0;
  world.Root()->Add<ApplicationEventManager>();
  ApplicationEventManager::onDeviceBack->Add(world.Root(), [&] {
    ++backPresses;
    return ApplicationEventManager::DeviceKeyEvent::Handled;
  });
  const auto addRow = [&](const char* name, KeyCode key) {
    const auto row = Instantiate<OptionSelectorKeybinding>("Options/OptionSelectorKeybinding", world.Root());
    row->Init(name, key);
    return row;
  };
  const auto chat = addRow("Chat", KeyCode::T), map = addRow("Map", KeyCode::Space);
  chat->clearDuplicates.Add(chat, [&](KeyCode key) {
    if (map->Value() == key) map->ClearValue();
  });
  const auto press = [&](KeyCode key) {
    PressKey(key);
    world.Step();
  };
  press(KeyCode::F);
  EXPECT_EQ(chat->Value(), KeyCode::T) << "without a click nothing is bound";
  UiInput::Click(chat->gameObject->FindByName("rebindButton"));
  press(KeyCode::Mouse1);
  press(KeyCode::Space);
  EXPECT_EQ(chat->Value(), KeyCode::Space);
  EXPECT_EQ(map->Value(), KeyCode::None);
  EXPECT_FALSE(Settings::Has("OpenChat")) << "the row should not save the key itself";

  for (const bool takesEscape : {false, true}) {
    chat->takesEscape = takesEscape;
    for (int click = 0; click < 2; ++click) UiInput::Click(chat->gameObject->FindByName("rebindButton"));
    press(KeyCode::Escape);
    EXPECT_EQ(chat->Value(), takesEscape ? KeyCode::Escape : KeyCode::Space);
    EXPECT_EQ(backPresses, 0);
  }
  press(KeyCode::Escape);
  EXPECT_EQ(backPresses, 1);
}
