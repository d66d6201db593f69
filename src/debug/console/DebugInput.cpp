#include "debug/console/DebugInput.h"

#include <imgui/imgui.h>

#include "engine/input/Input.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/DebugPass.h"
#include "engine/ui/controls/TextInput.h"

namespace DebugInput {
static bool IsTypingIntoWindow() {
  return DebugPass::OnDraw() && ImGui::GetCurrentContext() && ImGui::GetIO().WantTextInput;
}
static ProcessWide<bool> isForConsole;
void ReserveKeysForConsole(bool on) { *isForConsole = on; }
bool IsTypingIntoTools() { return *isForConsole || IsTypingIntoWindow(); }
bool IsTyping() { return TextInput::Selected() || IsTypingIntoTools(); }
bool WasPressed(KeyCode key) { return Input::WasPressed(key) && !IsTyping(); }
}  // namespace DebugInput
