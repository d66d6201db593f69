#include "core/settings/KeyBindingManager.h"

#include "engine/files/Settings.h"

namespace KeyBindingManager {
static constexpr KeyCode defaults[] = {
    KeyCode::Escape, KeyCode::F,      KeyCode::V,      KeyCode::Tab,    KeyCode::LeftShift, KeyCode::Space, KeyCode::T,
    KeyCode::Alpha1, KeyCode::Alpha2, KeyCode::Alpha3, KeyCode::Alpha4, KeyCode::Alpha5,    KeyCode::Alpha6};

const std::vector<KeyCode>& AllKeys() {
  static const std::vector<KeyCode> keys = [] {
    std::vector<KeyCode> all = AllOf<KeyCode>();
    std::erase_if(all, [](KeyCode key) { return key >= KeyCode::Mouse0; });
    return all;
  }();
  return keys;
}

KeyCode GetKeyCode(Actions action) {
  const KeyCode usual = defaults[int(action)];
  const std::string name = Settings::Text(NameOf(action));
  if (name.empty()) return usual;
  return FindEnum<KeyCode>(name).value_or(usual);
}
std::string GetKeyCodeString(Actions action) { return NameOf(GetKeyCode(action)); }
bool IsKeyCodeInUse(KeyCode key) {
  const auto actions = AllOf<Actions>();
  return std::any_of(actions.begin(), actions.end(), [&](Actions action) { return GetKeyCode(action) == key; });
}
void BindKeyCode(Actions action, KeyCode key) {
  if (key == defaults[int(action)]) {
    Settings::Remove(NameOf(action));
  } else {
    Settings::SetText(NameOf(action), NameOf(key));
  }
}
void ResetKeyBindings() {
  for (const Actions action : AllOf<Actions>()) Settings::Remove(NameOf(action));
}

std::string GetPrintableString(KeyCode key) {
  if (key == KeyCode::None) return {};
  const std::string name(NameOf(key));
  if (key >= KeyCode::Alpha0 && key <= KeyCode::Alpha9) return name.substr(5);
  if (key >= KeyCode::Keypad0 && key <= KeyCode::KeypadEquals) return "Num " + name.substr(6);
  if (key == KeyCode::LeftParen || key == KeyCode::RightParen) return name;
  for (const std::string_view first : {"Left", "Right", "Back", "Up", "Down", "Page"}) {
    const bool isSplit = name.starts_with(first) && name.size() > first.size() && std::isupper(name[first.size()]);
    if (isSplit) return std::string(first) + " " + name.substr(first.size());
  }
  return name;
}
}  // namespace KeyBindingManager
