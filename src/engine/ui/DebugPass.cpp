#ifndef NDEBUG
#include "engine/ui/DebugPass.h"

#include <imgui/backends/imgui_impl_opengl3.h>
#include <imgui/imgui_internal.h>

#include "engine/device/Device.h"
#include "engine/draw/FontFace.h"
#include "engine/draw/Graphics.h"
#include "engine/input/Input.h"
#include "engine/object/Clock.h"
#include "engine/object/ProcessWide.h"

namespace {
#if IMGUI_VERSION_NUM < 18900
constexpr ImGuiKey ImGuiKey_KeypadEnter = ImGuiKey_KeyPadEnter;
#endif
constexpr std::pair<ImGuiKey, KeyCode> keys[] = {
    {ImGuiKey_Tab, KeyCode::Tab},
    {ImGuiKey_LeftArrow, KeyCode::LeftArrow},
    {ImGuiKey_RightArrow, KeyCode::RightArrow},
    {ImGuiKey_UpArrow, KeyCode::UpArrow},
    {ImGuiKey_DownArrow, KeyCode::DownArrow},
    {ImGuiKey_PageUp, KeyCode::PageUp},
    {ImGuiKey_PageDown, KeyCode::PageDown},
    {ImGuiKey_Home, KeyCode::Home},
    {ImGuiKey_End, KeyCode::End},
    {ImGuiKey_Insert, KeyCode::Insert},
    {ImGuiKey_Delete, KeyCode::Delete},
    {ImGuiKey_Backspace, KeyCode::Backspace},
    {ImGuiKey_Space, KeyCode::Space},
    {ImGuiKey_Enter, KeyCode::Return},
    {ImGuiKey_KeypadEnter, KeyCode::KeypadEnter},
    {ImGuiKey_Escape, KeyCode::Escape},
    {ImGuiKey_A, KeyCode::A},
    {ImGuiKey_C, KeyCode::C},
    {ImGuiKey_V, KeyCode::V},
    {ImGuiKey_X, KeyCode::X},
    {ImGuiKey_Y, KeyCode::Y},
    {ImGuiKey_Z, KeyCode::Z},
};

class Windows final {
 public:
  Windows() {
    ImGui::CreateContext();
    ImGuiIO& io = ImGui::GetIO();
    io.IniFilename = nullptr;
    io.SetClipboardTextFn = [](void*, const char* text) { Device::SetClipboard(text); };
    io.GetClipboardTextFn = [](void* into) {
      auto& pasted = static_cast<Windows*>(into)->pasted;
      pasted = Device::Clipboard();
      return pasted.c_str();
    };
    io.ClipboardUserData = this;
    const std::string font = FindFontFile("opentype/inter/Inter-Medium.otf");
    for (const float size : {17.0F, 40.0F}) {  // for a desk, and for a handset's dense screen
      if (!font.empty()) io.Fonts->AddFontFromFileTTF(font.c_str(), size);
    }
    ImGui_ImplOpenGL3_Init("#version 330 core");
  }
  ~Windows() {
    ImGui_ImplOpenGL3_Shutdown();
    ImGui::DestroyContext();
  }
  Windows(const Windows&) = delete;
  Windows& operator=(const Windows&) = delete;

  bool inFrame = false;
  std::string drawn;  // in the last frame

 private:
  std::string pasted;
};
ProcessWide<std::shared_ptr<Windows>> windows;
ProcessWide<Event<void()>> onDraw;

// Equal for two frames that look the same.
std::string ContentOf(const ImDrawData& data) {
  std::string content;
  const auto add = [&](const auto* first, int count) {
    content.append(reinterpret_cast<const char*>(first), std::size_t(count) * sizeof(*first));
  };
  for (int i = 0; i < data.CmdListsCount; ++i) {
    const ImDrawList& list = *data.CmdLists[i];
    add(list.VtxBuffer.Data, list.VtxBuffer.Size);
    add(list.IdxBuffer.Data, list.IdxBuffer.Size);
    for (const ImDrawCmd& command : list.CmdBuffer) add(&command.ClipRect, 1);
  }
  return content;
}

bool IsDown(KeyCode key) { return Input::IsDown(key) || Input::WasPressed(key); }

// Debian 12's version of the library reads keys from a table, later versions take events.
void ForwardKeys(ImGuiIO& io) {
  const bool isControlDown = IsDown(KeyCode::LeftControl) || IsDown(KeyCode::RightControl);
  const bool isShiftDown = IsDown(KeyCode::LeftShift) || IsDown(KeyCode::RightShift);
#if IMGUI_VERSION_NUM < 18900
  for (const auto& [theirs, ours] : keys) {
    io.KeyMap[theirs] = theirs;
    io.KeysDown[theirs] = IsDown(ours);
  }
  io.KeyCtrl = isControlDown;
  io.KeyShift = isShiftDown;
#else
  for (const auto& [theirs, ours] : keys) io.AddKeyEvent(theirs, IsDown(ours));
  io.AddKeyEvent(ImGuiMod_Ctrl, isControlDown);
  io.AddKeyEvent(ImGuiMod_Shift, isShiftDown);
#endif
}

void ForwardInput(ImGuiIO& io) {
  const Graphics& graphics = Graphics::Now();
  io.DisplaySize = {float(graphics.Width()), float(graphics.Height())};
  io.DeltaTime = std::max(float(Clock::UnscaledDeltaTime()), 0.0001f);  // must not be 0
  const Vector2 pointer = Input::Pointer();
  io.MousePos = {pointer.x, io.DisplaySize.y - pointer.y};
  const auto holds = [](const Touch& touch) { return touch.phase < Touch::Phase::Ended; };
  io.MouseDown[0] = std::ranges::any_of(Input::Touches(), holds);
  io.MouseDown[1] = IsDown(KeyCode::Mouse1);
  io.MouseWheel = Input::Wheel();
  io.AddInputCharactersUTF8(Input::TypedText().c_str());  // before the keys, as Enter may come in the same frame
  ForwardKeys(io);
}

// Closes windows that a handler left open when it threw.
void CloseWindows() {
#if IMGUI_VERSION_NUM < 19150
  ImGui::ErrorCheckEndFrameRecover(nullptr);
#else
  ImGui::GetIO().ConfigErrorRecoveryEnableAssert = false;  // this version closes them itself
#endif
}

// Keeps the game from reacting to typed keys, except the one that opens and closes the console.
void HideTypedKeys() {
  for (const KeyCode key : AllOf<KeyCode>()) {
    if (key != KeyCode::BackQuote) Input::Take(key);
  }
}
}  // namespace

namespace DebugPass {
Event<void()>& OnDraw() { return *onDraw; }

bool TakeInput() {
  if (!*onDraw || !Graphics::Exists()) return false;
  if (!*windows) *windows = std::make_shared<Windows>();
  ImGuiIO& io = ImGui::GetIO();
  if ((*windows)->inFrame) ImGui::EndFrame();  // the last frame wasn't drawn, and its input is outdated
  ForwardInput(io);
  ImGui_ImplOpenGL3_NewFrame();
  ImGui::NewFrame();
  (*windows)->inFrame = true;
  if (io.WantTextInput) HideTypedKeys();
  return io.WantCaptureMouse || io.WantTextInput;
}

void Draw() {
  if (!*windows || !std::exchange((*windows)->inFrame, false)) return;
  onDraw->Raise();
  CloseWindows();
  ImGui::Render();
  std::string content = ContentOf(*ImGui::GetDrawData());
  const bool isSame = content == (*windows)->drawn;
  (*windows)->drawn = std::move(content);
  if (isSame && Graphics::Now().KeepOverlay()) return;
  Graphics::Now().BeginOverlay();
  ImGui_ImplOpenGL3_RenderDrawData(ImGui::GetDrawData());
}
}  // namespace DebugPass
#endif
