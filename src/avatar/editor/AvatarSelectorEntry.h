/*
 * Declares a selectable tile that keeps the body part and option it was filled with, so that
 * whoever handles a click can read the choice back from it.
 */
#pragma once
#include "avatar/AvatarData.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "ui/widgets/DynamicToggle.h"

// One option of the avatar, as a tile with its picture.
class AvatarSelectorEntry final : public TemplateParts {
 public:
  using BodyPart = AvatarCustomizationConfig::BodyPart;

  Part<DynamicToggle> toggle{this, "toggle"};
  BodyPart bodyPart = BodyPart::Face;
  // Set by Init. SetSelected dereferences it, so it must be filled before the comparison.
  AvatarData::Choice optionValue;

  void Init(const AvatarData& data, const AvatarData::Choice& value, BodyPart part, bool isMale);

 private:
  void SetOption(const AvatarData::Choice& value, const std::string& spriteName);
  void SetSelected(const AvatarData& data);

  Part<Label> selection{this, "selection"};
  Part<Sprite> selectionImage{this, "selectionImage"};
};
