#include "debug/console/DebugGui.h"

#include "engine/draw/Graphics.h"

namespace DebugGui {
Vector2 ScreenSize() { return {Graphics::Now().Width(), Graphics::Now().Height()}; }

void PushFont(bool isBig) {
  const auto& fonts = ImGui::GetIO().Fonts->Fonts;
  ImGui::PushFont(fonts[isBig ? fonts.Size - 1 : 0]);
}

static float WidthOf(const char* label) { return ImGui::CalcTextSize(label, nullptr, true).x; }
float WidthOfButton(const char* label) {
  return ImGui::GetStyle().ItemSpacing.x + WidthOf(label) + 2 * ImGui::GetStyle().FramePadding.x;
}

void StartRow() { ImGui::Dummy({0, 0}); }
static void NextInRow(float width) {
  const bool isFirst = ImGui::GetItemRectSize().x == 0;
  const float end = ImGui::GetItemRectMax().x + ImGui::GetStyle().ItemSpacing.x + width;
  if (isFirst) return ImGui::SameLine(0, 0);
  if (end <= ImGui::GetWindowPos().x + ImGui::GetWindowContentRegionMax().x) ImGui::SameLine();
}

bool Button(const char* label, float height) {
  NextInRow(WidthOf(label) + 2 * ImGui::GetStyle().FramePadding.x);
  return ImGui::Button(label, {0, height});
}
bool Toggle(const char* label, bool& value, float height) {
  const ImGuiStyle& style = ImGui::GetStyle();
  const float padding = std::max((height - ImGui::GetFontSize()) / 2, style.FramePadding.y);
  ImGui::PushStyleVar(ImGuiStyleVar_FramePadding, {style.FramePadding.x, padding});
  NextInRow(ImGui::GetFrameHeight() + style.ItemInnerSpacing.x + WidthOf(label));
  const bool isChanged = ImGui::Checkbox(label, &value);
  ImGui::PopStyleVar();
  return isChanged;
}

static int Resize(ImGuiInputTextCallbackData* data) {
  if (data->EventFlag == ImGuiInputTextFlags_CallbackCharFilter) return data->EventChar == '`';  // closes the console
  auto& text = *static_cast<std::string*>(data->UserData);
  text.resize(std::size_t(data->BufTextLen));
  data->Buf = text.data();
  return 0;
}
bool TextField(const char* label, std::string& text, const char* hint) {
  constexpr auto flags = ImGuiInputTextFlags_EnterReturnsTrue | ImGuiInputTextFlags_CallbackResize |
                         ImGuiInputTextFlags_CallbackCharFilter;
  return ImGui::InputTextWithHint(label, hint, text.data(), text.capacity() + 1, flags, Resize, &text);
}
}  // namespace DebugGui
