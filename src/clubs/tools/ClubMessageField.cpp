/*
 * Prepares a multi-line text input and its label for a club message, taking both the input's limit
 * and the number in the label from one constant so that they agree.
 */
#include "clubs/tools/ClubMessageField.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/TextInput.h"

namespace ClubMessageField {
void Init(TextInput& input, Label& charMaxLabel, const std::string& message, const char* placeholderKey) {
  input.limit = longest;
  input.manyLines = true;
  input.SetPlaceholder(StringTable::GetExpandedString(placeholderKey));
  input.SetValue(message);
  charMaxLabel.SetText(Format(StringTable::GetExpandedString("Tournaments.CharsMax"), {longest}));
}
}  // namespace ClubMessageField
