/*
 * Shows one gain as a text with at most one icon: credits, coins or a picture. Each public method
 * sets the amount and then leaves the choice of icon to `ShowIcon`, which also clears the icon of
 * an earlier call, so an entry can be filled again.
 */
#include "events/coins/SpoilsEntry.h"

#include "core/strings/StringTable.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "engine/files/Resources.h"

// For example, 500 with the unit "Coins" gives "+500 Coins".
static std::string Gain(std::int64_t count, const std::string& unit) { return Format("+{0} {1}", {count, unit}); }

void SpoilsEntry::ShowIcon(const GameObject* shown) {
  for (GameObject* icon : {static_cast<GameObject*>(creditsIcon), static_cast<GameObject*>(coinsIcon),
                           texture ? static_cast<GameObject*>(texture->gameObject) : nullptr}) {
    // With null for `shown`, no icon matches and all are hidden.
    if (icon) icon->SetActive(icon == shown);
  }
}

void SpoilsEntry::InitCredits(std::int64_t count) {
  InitCredits(Gain(count, StringTable::GetExpandedString("Generic.Credits")));
}
void SpoilsEntry::InitCredits(const std::string& message) {
  SetAmount(message);
  ShowIcon(creditsIcon);
}
void SpoilsEntry::InitCoins(std::int64_t count) {
  InitCoins(Gain(count, StringTable::GetExpandedString("Generic.Coins")));
}
void SpoilsEntry::InitCoins(const std::string& message) {
  SetAmount(message);
  ShowIcon(coinsIcon);
}

void SpoilsEntry::InitWithInAppTextureResource(std::int64_t count, const std::string& unit, const std::string& path) {
  SetAmount(Gain(count, unit));
  // If the widget or the picture is missing, the amount stands without an icon.
  const bool hasPicture = texture && Resources::FindPath(path, Resources::Kind::Picture);
  if (hasPicture) texture->SetPicture(path);
  ShowIcon(hasPicture ? static_cast<GameObject*>(texture->gameObject) : nullptr);
}
void SpoilsEntry::InitWithStreamedTextureResource(std::int64_t count, const std::string& unit,
                                                  const std::string& address) {
  SetAmount(Gain(count, unit));
  ShowIcon(texture ? static_cast<GameObject*>(texture->gameObject) : nullptr);
  if (texture) ImageLoader::Load(this, address, texture);
}
