/*
 * Each initialiser switches on its own picture, leaves the others as they are and then writes the
 * amount, either as given or built from a count and a unit.
 */
#include "events/SpoilsEntry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"

void SpoilsEntry::InitCredits(std::int64_t credits) {
  creditsIcon->SetActive(true);
  SetAmount(credits, StringTable::GetExpandedString("Generic.Credits"));
}
void SpoilsEntry::InitCredits(const std::string& message) {
  creditsIcon->SetActive(true);
  SetAmount(message);
}
void SpoilsEntry::InitCoins(std::int64_t coins) {
  coinsIcon->SetActive(true);
  SetAmount(coins, StringTable::GetExpandedString("Generic.Coins"));
}
void SpoilsEntry::InitWithInAppTextureResource(std::int64_t count, const std::string& unit,
                                               const std::string& resourcePath) {
  texture->SetPicture(resourcePath);
  texture->gameObject->SetActive(true);
  SetAmount(count, unit);
}
void SpoilsEntry::SetAmount(std::int64_t count, const std::string& unit) {
  // The plus is fixed, so the count must not be negative: 500 and "coins" give "+500 coins".
  SetAmount(Format("+{0} {1}", {ToText(count, "N0"), unit}));
}
