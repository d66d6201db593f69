#pragma once
#include "engine/ui/TextureWidget.h"
#include "ui/BasePanel.h"

class Label;
class TextureWidget;

// Draws a label's text with a distance-field font shader, to compare it with the game's usual text rendering.
class FontTest final : public BasePanel {
 private:
  void Started() override;

  Part<Label> label{this, "label"};
  Part<TextureWidget> letters{this, "letters"};
};
Ref<FontTest> CreateFontTest();
