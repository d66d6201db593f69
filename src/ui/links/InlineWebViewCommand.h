#pragma once
#include "core/commands/TypedBaseCommand.h"

// Shows a web page within the game: in a dialog until the player closes it, or on the full screen.
class InlineWebViewCommand final : public TypedBaseCommand<InlineWebViewCommand> {
 public:
  enum class DisplayMode { Dialog, FullScreen };
  // A dialog has `borderOffset` as its left and top margin, and `screenSize` as its size, both as fractions of the
  // screen.
  static Ref<InlineWebViewCommand> Create(BaseCommand* parent, const std::string& url,
                                          DisplayMode displayMode = DisplayMode::Dialog, float borderOffset = 0.1F,
                                          float screenSize = 0.8F);

 private:
  Routine RunInternal() override;

  std::string url;
  DisplayMode displayMode = DisplayMode::Dialog;
  float borderOffset = 0, screenSize = 0;
};
