#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/draw/Color.h"

class BackdropCoverPanel;

// Covers the backdrop with a plain colour, for as long as the screen wants that asked for it.
class BackdropCoverCommand final : public TypedBaseCommand<BackdropCoverCommand> {
 public:
  static BackdropCoverCommand* CreateAndRun(const Color& color);  // the one there is changes its colour
  static BackdropCoverCommand* Instance();
  static void DestroyInstance();

  void SetBackgroundColor(const Color& color);

 private:
  void OnRun() override;

  Color currentColor;
  Ref<BackdropCoverPanel> backdropCoverPanel;
};
