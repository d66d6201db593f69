#pragma once
#include "avatar/AvatarData.h"

// The options for a player's figure, and the choices of the signed-in player.
namespace AvatarLogic {
using Choice = AvatarData::Choice;
using BodyPart = AvatarCustomizationConfig::BodyPart;

// The player's choice, or the first option if the configuration doesn't have it.
Choice CurrentOption(BodyPart part);
AvatarData GetLocalAvatarData();

Choice MaleAvatarOption();
Choice FemaleAvatarOption();
Choice RightHandedOption();
Choice LeftHandedOption();
bool IsMaleAvatar(const Choice& gender);
bool IsLeftHanded(const Choice& hand);

// Named after the rocker controls: `Back` goes to the next value.
enum class Direction { Back, Forward };
// Returns the neighbouring option, wrapping around and skipping one for the other gender.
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

void HandleAvatarChange(const AvatarData& data);  // sets the player's gender
void ValidateAvatarData(AvatarData& data);        // replaces choices that don't suit its gender

std::vector<AvatarCustomizationConfig::WearableSet> GetAllWearableSets();
std::vector<std::string> GetAllWearableSetsIds();
const AvatarCustomizationConfig::WearableSet* GetWearableSet(std::string_view id);
}  // namespace AvatarLogic
