#pragma once
#include "engine/ui/TextureWidget.h"
#include "ui/BasePanel.h"

class Label;
class TextureWidget;

// Draws a label's text from a small picture of distances, by the shader for such fonts, to compare it with the text as
// the game draws it: exactly, in every size.
class FontTest final : public BasePanel {
 private:
  void Started() override;

  Part<Label> label{this, "label"};
  Part<TextureWidget> letters{this, "letters"};
};
Ref<FontTest> CreateFontTest();
