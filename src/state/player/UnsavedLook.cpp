/*
 * Keeps each half of a look as one text in the settings, with a line per member, and puts it back
 * by position. `MembersOf` sets the order for both `Note` and `RestoreTo`, so reordering its
 * members would put texts that are already stored into the wrong ones.
 */
#include "state/player/UnsavedLook.h"

#include <algorithm>

#include "engine/data/Text.h"
#include "engine/files/Settings.h"
#include "state/player/PlayerLogic.h"

namespace UnsavedLook {
// The user id in the key keeps one player's look from being put on another who signs in on the
// same device.
static std::string KeyOf(Half half, const Player& player) {
  return std::string("look.unsent.") + (half == Figure ? "figure." : "clothes.") + player.userId;
}

static void AddOutfit(std::vector<std::string*>& members, PlayerEquippedGear& gear) {
  for (std::string* member :
       {&gear.headwearCode, &gear.headwearAssetId, &gear.shirtCode, &gear.shirtAssetId, &gear.pantsCode,
        &gear.pantsAssetId, &gear.gloveCode, &gear.gloveAssetId, &gear.footwearCode, &gear.footwearAssetId}) {
    members.push_back(member);
  }
}
// The pointers lead into `player` and are valid only as long as it is. The appearance outfit must
// stay last: if 10 texts were stored without it and there are now 20 members, the first 10 still
// match.
static std::vector<std::string*> MembersOf(Player& player, Half half) {
  PlayerModel& model = player.playerModel;
  if (half == Figure) {
    return {&player.avatarAssetId, &player.mobileAvatarAssetId, &player.avatarGender, &model.skinToneCode,
            &model.faceCode,       &model.hairStyleCode,        &model.hairColorCode};
  }
  std::vector<std::string*> members;
  AddOutfit(members, player.playerEquippedGear);
  if (player.apparelAppearanceEnabled) AddOutfit(members, player.playerAppearanceGear);
  return members;
}

void Note(Half half, Player& player) {
  std::vector<std::string> texts;
  for (const std::string* member : MembersOf(player, half)) texts.push_back(*member);
  Settings::SetText(KeyOf(half, player), Join(texts, "\n"));
  Settings::Save();
}
bool Has(Half half) {
  const auto& player = PlayerLogic::CurrentPlayer();
  return player && Settings::Has(KeyOf(half, *player));
}
void Forget(Half half) {
  // Also returns without a signed-in player, which makes the dereference below possible.
  if (!Has(half)) return;
  Settings::Remove(KeyOf(half, *PlayerLogic::CurrentPlayer()));
  Settings::Save();
}
void RestoreTo(Player& player) {
  for (const Half half : {Figure, Clothes}) {
    if (!Settings::Has(KeyOf(half, player))) continue;
    const std::vector<std::string> texts = Split(Settings::Text(KeyOf(half, player)), "\n");
    const std::vector<std::string*> members = MembersOf(player, half);
    // The stored texts don't include a second outfit that was bought later.
    for (std::size_t i = 0; i < std::min(texts.size(), members.size()); ++i) *members[i] = texts[i];
  }
}
}  // namespace UnsavedLook
