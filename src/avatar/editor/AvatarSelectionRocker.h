#pragma once
#include "avatar/AvatarCustomizationConfig.h"
#include "options/selectors/SettingsRocker.h"

// A rocker that steps through the options of one body part. Nothing in the game uses it yet.
class AvatarSelectionRocker final : public SettingsRocker {
 public:
  using BodyPart = AvatarCustomizationConfig::BodyPart;

  BodyPart GetBodyPart() const { return FindEnum<BodyPart>(*bodyPart).value_or(BodyPart::Face); }

 private:
  Value<std::string> bodyPart{this, "bodyPart", "Face"};
};
