#pragma once
#include "core/commands/TypedBaseCommand.h"

// Shows a page of the web. It opens in the browser, and a dialog stays until the player is back.
class InlineWebViewCommand final : public TypedBaseCommand<InlineWebViewCommand> {
 public:
  enum class DisplayMode { Dialog, FullScreen };  // full screen: without a dialog
  static Ref<InlineWebViewCommand> Create(BaseCommand* parent, const std::string& url,
                                          DisplayMode displayMode = DisplayMode::Dialog);

 private:
  Routine RunInternal() override;

  std::string url;
  DisplayMode displayMode = DisplayMode::Dialog;
};
