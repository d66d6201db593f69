#pragma once
#include <string>

#include "debug/console/ScreenTree.h"
#include "engine/device/ScreenKeyboard.h"
#include "engine/object/Component.h"

class LogPanel;

// The console's window: the log by level, a line for commands, and what is on the screen. It shows while it is enabled.
class LogPanelGui final : public Component {
 public:
  Weak<LogPanel> logPanel;
  bool hasKeyboard = false;  // false: commands need the on-screen keyboard

  void HandleCommand(const std::string& line);
  void ApplyBandAid();  // sets the default options for this type of build

 private:
  void Created() override { ApplyBandAid(); }
  void Enabled() override;
  void Disabled() override;
  void Update() override;
  void Draw();
  void DrawMain();
  void DrawCommandLine();
  void DrawToggles();
  void DrawMessages();
  void DrawCommandTree();
  void DrawUITree();
  void RunScript();

  int guiLogLevel = 0;
  bool guiEnableCapture = true, guiEnableStackTrace = true, guiEnableOpenOnError = true, guiAutoScroll = false;
  bool guiEnableCommandTree = false, guiEnableUITree = false;
  ScreenTree::Shown guiUITreeShow;
  bool guiBigFont = true;
  bool wantsKeyboard = false;  // focuses the command line
  std::string guiCommand;
  Ref<ScreenKeyboard> keyboard;
};
