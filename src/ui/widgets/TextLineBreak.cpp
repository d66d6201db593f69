/*
 * Cuts pieces of fixed length off the front of a text, counted in UTF-32 so that no code point is
 * split.
 */
#include "ui/widgets/TextLineBreak.h"

#include "engine/data/Utf8.h"

void TextLineBreak::Started() {
  std::u32string rest = FromUtf8(chatTextLabel->Text());
  std::u32string lines;
  while (!rest.empty() && chatTextLabel->ContentSize(0).x >= float(maxWidth)) {
    lines += rest.substr(0, maxCharacterAmount) + U'\n';
    rest.erase(0, maxCharacterAmount);
    // The label measures its own text, so it must hold the rest before the next check.
    chatTextLabel->SetText(ToUtf8(rest));
  }
  chatTextLabel->SetText(ToUtf8(lines + rest));
  if (*postLeftRightPivot == "left") chatTextLabel->SetPivot(Pivot::Left);
  if (*postLeftRightPivot == "right") chatTextLabel->SetPivot(Pivot::Right);
}
