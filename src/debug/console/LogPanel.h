#pragma once
#include <deque>
#include <string>

#include "core/commands/CommandHook.h"
#include "engine/object/Component.h"
#include "engine/object/Log.h"

class LogPanelGui;
class NoClickPanel;

// The developer console. It opens with the back-quote key, when five fingers leave the screen at once, or by touching a
// handset that lies face down. This class keeps the last lines of the log; `LogPanelGui` shows them.
class LogPanel final : public Component {
 public:
  struct LogMessage {
    LogLevel logType;
    std::string message, stackTrace;
  };
  static constexpr std::size_t maxMessageCount = 100;
  static LogPanel* Create(GameObject* parent);

  bool shouldOpenOnError = false;

  void ForceToggle();
  bool IsOpen() const;
  const std::deque<LogMessage>& Messages() const { return messageQueue; }  // the oldest first
  bool IsCaptureEnabled() const { return isCaptureEnabled; }
  void UpdateLogCapture(bool isOn);

 private:
  void Created() override;
  void Update() override;
  void Destroyed() override;
  void OnMessage(std::string_view message, const std::any& argument) override;
  void HandleOnCommand(const CommandHook::Words& words);
  void HandleLog(const LogLine& line);

  std::deque<LogMessage> messageQueue;
  Ref<LogPanelGui> logPanelGui;
  Ref<NoClickPanel> noClickPanel;  // while the window is open
  bool isCaptureEnabled = false, hasOpenedItself = false;
  bool hasNewError = false;  // opens the window, but not while a script runs
};
