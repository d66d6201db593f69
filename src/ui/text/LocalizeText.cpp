/*
 * Puts a text of the string table on the label of its object. The first display, an update of the
 * table and an "OnLocalize" message all lead to OnLocalize, which looks up the text, adapts its
 * wording and passes it to SetValue. GiveTo decides whether an object gets this component or the
 * one for text fields.
 */
#include "ui/text/LocalizeText.h"

#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/object/Log.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/TextInput.h"
#include "ui/text/LocalizedInputDefaultValue.h"

void LocalizeText::GiveTo(GameObject* object, const std::string& key) {
  if (object->Find<TextInput>()) {
    object->AddPrepared<LocalizedInputDefaultValue>(
        [&](LocalizedInputDefaultValue& hint) { hint.stringTableId = key; });
  } else {
    object->AddPrepared<LocalizeText>([&](LocalizeText& text) { text.stringId = key; });
  }
}

void LocalizeText::Created() {
  StringTable::OnStringTableUpdated().Add(this, &LocalizeText::OnLocalize);
  if (StringTable::AreStringsLoaded()) OnLocalize();  // until then the label keeps the template's text
}
void LocalizeText::OnMessage(std::string_view message, const std::any& /*argument*/) {
  if (message == "OnLocalize") OnLocalize();
}

void LocalizeText::OnLocalize() {
  if (!IsEnabled()) return;
  if (stringId.empty()) return SetValue(MissingStringId);
  std::string text = StringTable::GetExpandedString(stringId);
  // The lookup answers an unknown key with the key itself, so a text that equals its own key is
  // reported as unknown too.
  if (text == stringId) {
    Log(LogLevel::Error, "There is no text \"" + stringId + "\" for the label " + gameObject->name, "panels");
    return SetValue(UnknownStringId);
  }
  switch (formatting) {
    case TapOrClickFormatting::None: break;
    case TapOrClickFormatting::PresentTense: text = ZuzuStrings::TapOrClick(text); break;
    case TapOrClickFormatting::PastTense: text = ZuzuStrings::TappedOrClicked(text); break;
    case TapOrClickFormatting::Continuous: text = ZuzuStrings::TappingOrClicking(text); break;
  }
  SetValue(text);
}
void LocalizeText::SetValue(const std::string& text) {
  // An empty text leaves the label as it is instead of clearing it.
  if (text.empty()) return;
  if (auto* label = gameObject->Find<Label>()) label->SetText(text);
}
