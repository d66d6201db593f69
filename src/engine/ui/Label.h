#pragma once
#include <string>

#include "engine/draw/TextLayout.h"
#include "engine/ui/Widget.h"

// Shows text literally. With marks="yes" in the template, "[RRGGBB]" colours the text up to the next mark; never use
// that for text from players or servers.
class Label final : public Widget {
 public:
  static constexpr bool fromTemplate = true;

  const std::string& Text() const { return text; }
  void SetText(std::string to);
  const std::string& ProcessedText() { return Shown().Shown(); }  // wrapped, and cut to what fits
  Vector2 PrintedSize() { return Shown().Size(); }
  int LineCount() { return Shown().LineCount(); }
  bool IsCut() { return Shown().IsCut(); }

  int FontSize() const { return int(style.size); }
  float SmallestFontSize() const { return room.fit == Fit::Shrink ? std::min(room.leastSize, style.size) : style.size; }
  void SetFontSize(int units);
  int LineLimit() const { return room.lines; }  // 0: none
  void SetLineLimit(int lines);
  float LetterSpacing() const { return style.letterSpacing; }
  void SetStruck(bool on);  // strikes the text through, such as an old price

  using Align = TextRoom::Align;
  void SetAlignment(Align to);
  void SetVerticalAlignment(float at);  // of text in a higher box: 0 below, 1 at the top

  // What happens to text that is too long for the box: it gets smaller and is then cut, it is cut at once, or the box
  // grows.
  using Fit = TextRoom::Fit;
  Fit Fitting() const { return room.fit; }
  void SetFitting(Fit to);

  void SetStyle(const TextStyle& to, float leastSize);  // also sets the widget's colour
  const TextLayout& Shown();                            // as it is drawn
  float TopOfText();                                    // in the label's space

  Vector2 ContentSize(float atWidth) override;
  void Draw(UiCanvas& canvas) override;

 private:
  void Change();

  std::string text;
  TextStyle style;
  TextRoom room{.fit = Fit::Shrink};
  float verticalAt = 0.5f;  // where the text stands in a box that is higher
  bool struck = false;

  TextLayout shown;
  std::optional<Vector2> shownFor;  // the size of the box
  Vector2 natural{0, 0};            // the size of the text at the width `naturalFor`
  float naturalFor = -1;
};
