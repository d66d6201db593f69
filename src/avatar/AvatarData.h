#pragma once
#include "avatar/AvatarCustomizationConfig.h"

// What a player has chosen for their figure. A choice is the very value of the configuration, which it keeps alive;
// it is absent where the configuration offers none.
struct AvatarData {
  using Choice = std::shared_ptr<const AvatarCustomizationConfig::OptionValue>;
  Choice hand, skin, face, hair, hairColor, gender;

  static std::string IdOf(const Choice& choice) { return choice ? choice->id : std::string(); }

  // Absent for the body parts that apparel covers.
  static Choice AvatarData::* MemberFor(AvatarCustomizationConfig::BodyPart part) {
    using enum AvatarCustomizationConfig::BodyPart;
    switch (part) {
      case Hand: return &AvatarData::hand;
      case Skin: return &AvatarData::skin;
      case Face: return &AvatarData::face;
      case Hair: return &AvatarData::hair;
      case HairColor: return &AvatarData::hairColor;
      case Gender: return &AvatarData::gender;
      default: return nullptr;
    }
  }
};
