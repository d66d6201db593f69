/*
 * Sets the placeholder of the text field on its object once, at the start, with a fixed text for
 * unknown keys.
 */
#include "ui/text/LocalizedInputDefaultValue.h"

#include "core/strings/StringTable.h"
#include "engine/ui/controls/TextInput.h"
#include "ui/text/LocalizeText.h"

void LocalizedInputDefaultValue::Started() {
  auto* input = gameObject->Find<TextInput>();
  if (!input) return;
  const bool isKnown = StringTable::HasStringKey(stringTableId);
  input->SetPlaceholder(isKnown ? StringTable::GetExpandedString(stringTableId) : LocalizeText::MissingStringId);
}
