#pragma once
#include <string>

#include "engine/ui/Widget.h"

class Font;

// Text. "[RRGGBB]" colours what follows, up to the next mark.
class Label final : public Widget {
 public:
  static constexpr bool fromTemplate = true;

  const std::string& Text() const { return text; }
  void SetText(std::string to);
  std::string ProcessedText();  // as shown: wrapped, and cut to the line limit
  Vector2 PrintedSize();
  int LineCount();

  int FontSize() const { return fontSize; }
  void SetFontSize(int units);
  int LineLimit() const { return lineLimit; }  // 0: none
  void SetLineLimit(int lines);
  float LetterSpacing() const { return letterSpacing; }
  void SetLetterSpacing(float units);

  enum class Align { Left, Center, Right };
  Align Alignment() const { return align; }
  void SetAlignment(Align to);

  // What happens to text that is too long for the box.
  enum class Fit { Shrink, Cut, Grow };
  Fit Fitting() const { return fit; }
  void SetFitting(Fit to);

  Vector2 ContentSize(float atWidth) override;

 private:
  std::string text;
  int fontSize = 22, lineLimit = 0;
  float letterSpacing = 0;
  Align align = Align::Left;
  Fit fit = Fit::Shrink;
};
