#include "debug/console/LogPanel.h"

#include "core/logging/DebugUtils.h"
#include "debug/console/DebugInput.h"
#include "debug/console/LogPanelGui.h"
#include "debug/console/ScreenTree.h"
#include "debug/scripts/AutoScriptRunner.h"
#include "engine/data/Text.h"
#include "engine/device/Orientation.h"
#include "engine/input/Input.h"
#include "ui/NoClickPanel.h"
#include "ui/PanelFactory.h"
#include "ui/PanelLogic.h"

LogPanel* LogPanel::Create(GameObject* parent) { return GameObject::Create("LogPanel", parent)->Add<LogPanel>(); }

void LogPanel::Created() {
  logPanelGui = gameObject->AddPrepared<LogPanelGui>([this](LogPanelGui& window) {
    window.logPanel = this;
    window.SetEnabled(false);
  });
  CommandHook::onCommand->Add(this, &LogPanel::HandleOnCommand);
  // Scripts need an uncovered screen.
  AutoScriptRunner::onRunBegins->Add(this, [this] { logPanelGui->SetEnabled(false); });
  UpdateLogCapture(true);  // so that the messages before an error are available
}
void LogPanel::Destroyed() { PanelLogic::DestroyPanel(noClickPanel); }

bool LogPanel::IsOpen() const { return logPanelGui->IsEnabled(); }
void LogPanel::ForceToggle() {
  logPanelGui->SetEnabled(!IsOpen());
  hasOpenedItself = false;
}
void LogPanel::OnMessage(std::string_view message, const std::any&) {
  if (message == "ForceToggle") ForceToggle();
}

static bool IsAskedForByTouch() {
  const auto& touches = Input::Touches();
  if (Orientation::LiesFaceDown() && !touches.empty() && touches.front().phase == Touch::Phase::Began) return true;
  return std::ranges::count_if(touches, [](const Touch& touch) { return touch.phase >= Touch::Phase::Ended; }) > 4;
}

void LogPanel::Update() {
  const bool byKey = Input::WasPressed(KeyCode::BackQuote) && (IsOpen() || !DebugInput::IsTyping());
  if (byKey || IsAskedForByTouch()) {
    logPanelGui->hasKeyboard = byKey;
    ForceToggle();
  }
  if (hasNewError && !AutoScriptRunner::IsRunning()) {
    hasNewError = false;
    hasOpenedItself |= !IsOpen();
    logPanelGui->SetEnabled(true);
  }
  // An open window blocks clicks on the game behind it, unless it has opened by itself because of an error.
  const bool takesClicks = IsOpen() && !hasOpenedItself;
  if (takesClicks == bool(noClickPanel)) return;
  PanelLogic::DestroyPanel(noClickPanel);
  noClickPanel = nullptr;
  if (!takesClicks || !PanelFactory::Instance()) return;
  noClickPanel = NoClickPanel::CreateTransparent();
  constexpr int aboveAllDialogs = 1000;
  noClickPanel->OffsetDepth(aboveAllDialogs);
}

void LogPanel::UpdateLogCapture(bool isOn) {
  OnLogLine().RemoveAll(this);
  if (isOn) OnLogLine().Add(this, &LogPanel::HandleLog);
  isCaptureEnabled = isOn;
}
void LogPanel::HandleLog(const LogLine& line) {
  if (line.level == LogLevel::Debug) return;  // breadcrumbs would fill the whole queue
  while (messageQueue.size() >= maxMessageCount) messageQueue.pop_front();
  messageQueue.push_back({line.level, line.text, line.stack});
  hasNewError |= shouldOpenOnError && line.level >= LogLevel::Error;
}

void LogPanel::HandleOnCommand(const CommandHook::Words& words) {
  if (ToLower(words[0]) != "panels") return;
  UpdateLogCapture(true);
  for (const std::string& name : ScreenTree::PanelNames()) DebugUtils::Log(name);
}
