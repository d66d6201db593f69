#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/draw/Color.h"

class BackdropCoverPanel;

// Covers the backdrop with a plain colour as long as a screen that has requested one exists. The latest request decides
// the colour.
class BackdropCoverCommand final : public TypedBaseCommand<BackdropCoverCommand> {
 public:
  static void CreateAndRun(BaseCommand* screen, const Color& color);

 private:
  void OnRun() override;
  void Update() override;
  void ShowFor(BaseCommand* screen, const Color& color);

  struct Screen {
    Weak<BaseCommand> command;
    Color color;
  };
  std::vector<Screen> screens;
  Ref<BackdropCoverPanel> backdropCoverPanel;
};
