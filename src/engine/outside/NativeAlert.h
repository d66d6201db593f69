#pragma once
#include <string>

#include "engine/outside/OutsideClient.h"

// The system's dialog with two buttons. Callers wait for one of the events, so the stand-in cancels at once.
class NativeAlert : public OutsideClient<NativeAlert> {
 public:
  struct Question {
    std::string title, message, positiveButton, negativeButton;
  };

  Event<void(const std::string& buttonText)> onButtonClicked;
  Event<void()> onCancelled;

  virtual void SetTheme(int /*themeResource*/) {}
  virtual void Show(const Question& question);
};
