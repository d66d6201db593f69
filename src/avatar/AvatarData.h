#pragma once
#include "avatar/AvatarCustomizationConfig.h"

// A player's choices for their figure. Each choice points into the configuration and keeps it alive. Null if the
// configuration has no such option.
struct AvatarData {
  using Choice = std::shared_ptr<const AvatarCustomizationConfig::OptionValue>;
  Choice hand, skin, face, hair, hairColor, gender;

  static std::string IdOf(const Choice& choice) { return choice ? choice->id : std::string(); }

  // Null for the body parts that apparel covers.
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
