#pragma once
#include <array>

#include "avatar/AvatarCamera.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/terms/WearableSlot.h"

// One of the five kinds of apparel, each of which has a tab in the wardrobe.
struct ApparelCategory {
  WearableSlot slot;
  const char* name;     // the slot's name in gear definitions
  const char* seenKey;  // of the setting with the number of pieces already seen
  AvatarCamera::CameraPosition camera;
};

inline constexpr std::array<ApparelCategory, 5> apparelCategories{{
    {WearableSlot::Hat, "Headwear", PlayerPrefsKey::headWearCount, AvatarCamera::CameraPosition::Face},
    {WearableSlot::Gloves, "Glove", PlayerPrefsKey::gloveCount, AvatarCamera::CameraPosition::Glove},
    {WearableSlot::Feet, "Footwear", PlayerPrefsKey::footWearCount, AvatarCamera::CameraPosition::Shoe},
    {WearableSlot::Torso, "Shirt", PlayerPrefsKey::shirtCount, AvatarCamera::CameraPosition::Shirt},
    {WearableSlot::Pants, "Pants", PlayerPrefsKey::pantsCount, AvatarCamera::CameraPosition::Pants},
}};
