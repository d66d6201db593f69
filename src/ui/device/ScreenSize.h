#pragma once

// How large the screen was when somebody last asked. For layouts that follow it.
class ScreenSize {
 public:
  bool HasChanged();  // also true the first time

 private:
  int lastWidth = 0, lastHeight = 0;
};
