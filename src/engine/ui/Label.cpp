#include "engine/ui/Label.h"

void Label::SetText(std::string to) {
  if (to == text) return;
  text = std::move(to);
  MarkLayout();
  MarkChanged();
}
std::string Label::ProcessedText() { return text; }
Vector2 Label::PrintedSize() { return ContentSize(0); }
int Label::LineCount() { return 1; }
void Label::SetFontSize(int units) { fontSize = units; }
void Label::SetLineLimit(int lines) { lineLimit = lines; }
void Label::SetLetterSpacing(float units) { letterSpacing = units; }
void Label::SetAlignment(Align to) { align = to; }
void Label::SetFitting(Fit to) { fit = to; }
Vector2 Label::ContentSize(float /*atWidth*/) {
  return {float(text.size()) * float(fontSize) * 0.55f, float(fontSize) * 1.3f};
}
