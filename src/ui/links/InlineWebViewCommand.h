#pragma once
#include "core/commands/TypedBaseCommand.h"

// Shows a page of the web within the game: in a frame, until the player closes it, or all over the screen.
class InlineWebViewCommand final : public TypedBaseCommand<InlineWebViewCommand> {
 public:
  enum class DisplayMode { Dialog, FullScreen };
  // Of a dialog, as shares of the screen: where it begins from the left and the top, and how large it is.
  static Ref<InlineWebViewCommand> Create(BaseCommand* parent, const std::string& url,
                                          DisplayMode displayMode = DisplayMode::Dialog, float borderOffset = 0.1F,
                                          float screenSize = 0.8F);

 private:
  Routine RunInternal() override;

  std::string url;
  DisplayMode displayMode = DisplayMode::Dialog;
  float borderOffset = 0, screenSize = 0;
};
