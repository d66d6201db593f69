#include "debug/console/LogPanelGui.h"

#include "core/commands/CommandHook.h"
#include "core/events/ApplicationEventManager.h"
#include "core/logging/DebugUtils.h"
#include "debug/console/DebugGui.h"
#include "debug/console/DebugInput.h"
#include "debug/console/LogPanel.h"
#include "engine/data/Format.h"
#include "engine/device/Device.h"
#include "engine/ui/DebugPass.h"
#include "ui/device/DeviceLogic.h"

namespace {
constexpr float controlHeight = 50;

struct LogTab {
  LogLevel level;
  const char* name;
};
constexpr LogTab logTabs[] = {{LogLevel::Info, "Info"},
                              {LogLevel::Warning, "Warning"},
                              {LogLevel::Error, "Error"},
                              {LogLevel::Exception, "Exception"}};

// A button that grows with its message.
bool MessageButton(const std::string& body) {
  const ImVec2 padding = ImGui::GetStyle().FramePadding;
  const float width = ImGui::GetContentRegionAvail().x;
  const ImVec2 text = ImGui::CalcTextSize(body.c_str(), nullptr, false, width - 2 * padding.x);
  const ImVec2 corner = ImGui::GetCursorScreenPos();
  const bool isPressed = ImGui::Button("##message", {width, text.y + 2 * padding.y});
  ImGui::GetWindowDrawList()->AddText(ImGui::GetFont(), ImGui::GetFontSize(),
                                      {corner.x + padding.x, corner.y + padding.y}, ImGui::GetColorU32(ImGuiCol_Text),
                                      body.c_str(), nullptr, width - 2 * padding.x);
  return isPressed;
}

void ScrollingText(const std::string& text) {
  ImGui::BeginChild("tree", {0, 0}, true, ImGuiWindowFlags_HorizontalScrollbar);
  ImGui::TextUnformatted(text.c_str(), text.c_str() + text.size());
  ImGui::EndChild();
}
}  // namespace

void LogPanelGui::ApplyBandAid() {
  guiEnableCapture = guiEnableStackTrace = guiEnableOpenOnError = guiBigFont = DeviceLogic::IsMobileBuild();
}

void LogPanelGui::Enabled() {
  wantsKeyboard = hasKeyboard;
  DebugPass::OnDraw().Add(this, &LogPanelGui::Draw);
  // While the window is open, keys are meant for the console, not for the game or other tools.
  DebugInput::ReserveKeysForConsole(true);
  ApplicationEventManager::processKeys->Add(this, [](const std::string&) { return true; });
  ApplicationEventManager::onDeviceBack->Add(this, [this] {
    SetEnabled(false);
    return ApplicationEventManager::DeviceKeyEvent::Handled;
  });
}
void LogPanelGui::Disabled() {
  DebugPass::OnDraw().RemoveAll(this);
  DebugInput::ReserveKeysForConsole(false);
  ApplicationEventManager::processKeys->RemoveAll(this);
  ApplicationEventManager::onDeviceBack->RemoveAll(this);
  keyboard = nullptr;
}

void LogPanelGui::HandleCommand(const std::string& line) { CommandHook::Dispatch(line); }

void LogPanelGui::Update() {
  if (!keyboard || keyboard->IsActive()) return;
  const Ref<ScreenKeyboard> used = std::exchange(keyboard, nullptr);
  if (used->IsDone()) HandleCommand(used->Text());
}

void LogPanelGui::Draw() {
  if (keyboard) return;  // the window would cover the keyboard's text field
  const Vector2 screen = DebugGui::ScreenSize();
  ImGui::SetNextWindowPos({0.1F * screen.x, 0.2F * screen.y});
  ImGui::SetNextWindowSize({0.8F * screen.x, 0.6F * screen.y});
  ImGui::SetNextWindowBgAlpha(1);
  ImGui::Begin("Log", nullptr, ImGuiWindowFlags_NoMove | ImGuiWindowFlags_NoResize | ImGuiWindowFlags_NoCollapse);
  DebugGui::PushFont(guiBigFont);
  if (guiEnableCommandTree) {
    DrawCommandTree();
  } else if (guiEnableUITree) {
    DrawUITree();
  } else {
    DrawMain();
  }
  ImGui::PopFont();
  ImGui::End();
  // `onDeviceBack` isn't raised while the command line has the focus.
  if (ImGui::IsKeyReleased(ImGuiKey_Escape)) SetEnabled(false);
}

void LogPanelGui::DrawCommandTree() {
  DebugGui::StartRow();
  if (DebugGui::Button("Close", controlHeight)) guiEnableCommandTree = false;
  ScrollingText(ScreenTree::CommandTree());
}

void LogPanelGui::DrawUITree() {
  DebugGui::StartRow();
  if (DebugGui::Button("Labels", controlHeight)) guiUITreeShow.labels = !guiUITreeShow.labels;
  if (DebugGui::Button("Sprites", controlHeight)) guiUITreeShow.sprites = !guiUITreeShow.sprites;
  if (DebugGui::Button("Textures", controlHeight)) guiUITreeShow.textures = !guiUITreeShow.textures;
  if (DebugGui::Button("Close", controlHeight)) guiEnableUITree = false;
  ScrollingText(ScreenTree::UITree(guiUITreeShow));
}

void LogPanelGui::DrawMain() {
  DrawCommandLine();
  DebugGui::StartRow();
  for (int i = 0; i < int(std::size(logTabs)); ++i) {
    const auto look = i == guiLogLevel ? ImGuiCol_ButtonActive : ImGuiCol_Button;
    ImGui::PushStyleColor(ImGuiCol_Button, ImGui::GetStyleColorVec4(look));
    if (DebugGui::Button(logTabs[i].name, controlHeight)) guiLogLevel = i;
    ImGui::PopStyleColor();
  }
  DrawToggles();
  DrawMessages();
}

void LogPanelGui::DrawCommandLine() {
  DebugGui::StartRow();
  if (hasKeyboard) {
    ImGui::SameLine(0, 0);
    if (std::exchange(wantsKeyboard, false)) ImGui::SetKeyboardFocusHere();
    ImGui::SetNextItemWidth(-DebugGui::WidthOfButton("Run"));
    const bool isEntered = DebugGui::TextField("##command", guiCommand, "Enter command here");
    if (DebugGui::Button("Run") || isEntered) {
      HandleCommand(std::exchange(guiCommand, {}));
      wantsKeyboard = true;
    }
  } else if (DebugGui::Button("Run Command", controlHeight)) {
    keyboard = ScreenKeyboard::Open({.placeholder = "Enter command here"});
  }
  const float height = hasKeyboard ? 0 : controlHeight;
  if (DebugGui::Button("Run Script", height)) RunScript();
  if (DebugGui::Button("Command Tree", height)) guiEnableCommandTree = true;
  if (DebugGui::Button(hasKeyboard ? "Script UI" : "UI Tree", height)) guiEnableUITree = true;
  if (DebugGui::Button("FPS")) HandleCommand("fps on");
}

void LogPanelGui::DrawToggles() {
  DebugGui::StartRow();
  DebugGui::Toggle("Big Font?", guiBigFont, controlHeight);
  DebugGui::Toggle("Capture?", guiEnableCapture, controlHeight);
  DebugGui::Toggle("Show stack trace?", guiEnableStackTrace, controlHeight);
  if (logPanel->IsCaptureEnabled()) DebugGui::Toggle("Open on error?", guiEnableOpenOnError, controlHeight);
  DebugGui::Toggle("Auto Scroll?", guiAutoScroll, controlHeight);
  if (guiEnableCapture != logPanel->IsCaptureEnabled()) logPanel->UpdateLogCapture(guiEnableCapture);
  logPanel->shouldOpenOnError = guiEnableOpenOnError;
}

void LogPanelGui::DrawMessages() {
  ImGui::BeginChild("messages");
  int number = 0;
  for (const LogPanel::LogMessage& message : logPanel->Messages()) {
    if (message.logType != logTabs[guiLogLevel].level) continue;
    std::string body = Format("{0}: {1}", {logTabs[guiLogLevel].name, message.message});
    if (guiEnableStackTrace || message.logType == LogLevel::Exception) body += "\n" + message.stackTrace;
    ImGui::PushID(++number);
    if (MessageButton(body)) Device::SetClipboard(body);
    ImGui::PopID();
  }
  if (guiAutoScroll) ImGui::SetScrollHereY(1);
  ImGui::EndChild();
}

// The window closes for the script and reopens on an error.
void LogPanelGui::RunScript() {
  DebugUtils::Log("Running script");
  HandleCommand("log off");
  HandleCommand("getscript");
  guiEnableCapture = guiEnableOpenOnError = true;
  guiCommand.clear();
}
