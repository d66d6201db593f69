#pragma once
#include "avatar/AvatarData.h"

// What players can choose for their figure, and what the signed-in one has chosen.
namespace AvatarLogic {
using Choice = AvatarData::Choice;
using BodyPart = AvatarCustomizationConfig::BodyPart;

// The player's, or the first one when the configuration doesn't know theirs.
Choice CurrentOption(BodyPart part);
AvatarData GetLocalAvatarData();

Choice MaleAvatarOption();
Choice FemaleAvatarOption();
Choice RightHandedOption();
Choice LeftHandedOption();
bool IsMaleAvatar(const Choice& gender);
bool IsLeftHanded(const Choice& hand);

// As the rocker controls name them: `Back` goes to the following value.
enum class Direction { Back, Forward };
// One step, round and round; one more when that value is for the other gender.
Choice GetNextOption(BodyPart part, const Choice& current, Direction direction);
std::vector<Choice> GetOptionValuesForBodyPart(BodyPart part);  // those for the player's gender
std::string OptionsIconName(const std::string& pattern, bool isMale);

inline bool HasSkinChanged(const AvatarData& edited, const AvatarData& old) { return edited.skin != old.skin; }
inline bool HasFaceChanged(const AvatarData& edited, const AvatarData& old) { return edited.face != old.face; }
inline bool HasHairChanged(const AvatarData& edited, const AvatarData& old) { return edited.hair != old.hair; }
inline bool HasHairColorChanged(const AvatarData& edited, const AvatarData& old) {
  return edited.hairColor != old.hairColor;
}
bool HasGenderChanged(const AvatarData& edited, const AvatarData& old);
bool HasHandChanged(const AvatarData& edited, const AvatarData& old);

void HandleAvatarChange(const AvatarData& data);  // the player takes its gender
void ValidateAvatarData(AvatarData& data);        // replaces what doesn't suit the gender in it

std::vector<AvatarCustomizationConfig::WearableSet> GetAllWearableSets();
std::vector<std::string> GetAllWearableSetsIds();
const AvatarCustomizationConfig::WearableSet* GetWearableSet(std::string_view id);
}  // namespace AvatarLogic
