/*
 * Fills a tile from one option and switches its toggle on if the avatar already has that option.
 * Init is the way in, and the option passed to it must not be null.
 */
#include "avatar/editor/AvatarSelectorEntry.h"

#include "avatar/AvatarLogicOptions.h"
#include "core/strings/StringTable.h"
#include "ui/look/ColorLogic.h"

// The order matters: SetOption reads `bodyPart` to decide on mirroring, and SetSelected compares
// with the `optionValue` that SetOption stores.
void AvatarSelectorEntry::Init(const AvatarData& data, const AvatarData::Choice& value, BodyPart part, bool isMale) {
  bodyPart = part;
  SetOption(value, AvatarLogic::OptionsIconName(value->spriteName, isMale));
  SetSelected(data);
}

void AvatarSelectorEntry::SetOption(const AvatarData::Choice& value, const std::string& spriteName) {
  optionValue = value;
  selection->SetText(StringTable::GetString(value->name));
  selectionImage->SetName(spriteName);
  selectionImage->SetColor(ColorLogic::OptionIdToColor(value->id));
  selectionImage->SetMirrored(bodyPart == BodyPart::Hand && value->id == "right");
}

void AvatarSelectorEntry::SetSelected(const AvatarData& data) {
  const auto chosen = AvatarData::MemberFor(bodyPart);
  if (chosen && AvatarData::IdOf(data.*chosen) == optionValue->id) toggle->Set();
}
