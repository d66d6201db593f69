/*
 * Fills one entry with a reward. Init first hides all icons, then picks one by the type of the
 * reward and, for some types, by its code, and Show turns that icon on and writes the text.
 */
#include "progression/EarnedRewardsEntry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "social/inbox/ItemInboxRecords.h"

void EarnedRewardsEntry::PlayStarBurst() {
  // The template may come without this effect.
  if (starBurst) starBurst->Play();
}

void EarnedRewardsEntry::Show(const Ref<GameObject>& icon, const char* key, const std::string& quantity) {
  icon->SetActive(true);
  // A null key leaves the label untouched, for callers that write it themselves.
  if (key) prizeDescription->SetText(StringTable::GetFormattedString(key, quantity));
}

static const char* KeyOfPacks(const std::string& code) {
  // Looks for the word anywhere in the code, in any case, and the first match wins: "GOLD_5" gives
  // the gold text.
  if (ContainsIgnoringCase(code, "silver")) return "GoalsAchievements.Prize.SilverPacks";
  if (ContainsIgnoringCase(code, "gold")) return "GoalsAchievements.Prize.GoldPacks";
  if (ContainsIgnoringCase(code, "platinum")) return "GoalsAchievements.Prize.PlatinumPacks";
  return nullptr;
}

void EarnedRewardsEntry::Init(const ItemInboxMessageAttachment& reward) {
  // Lets an entry be filled again: without this, the icon of the previous reward would stay beside
  // the new one.
  for (const auto* icon : {&coinIcon, &creditIcon, &xpIcon, &ccPassIcon, &dynamicTextureIcon, &dynamicPackIcon}) {
    (*icon)->SetActive(false);
  }
  const std::string quantity = ToText(reward.quantity, "N0");
  switch (reward.type) {
    case AttachmentType::AddCoins: return Show(coinIcon, "GoalsAchievements.Prize.Coins", quantity);
    case AttachmentType::AddCredits: return Show(creditIcon, "GoalsAchievements.Prize.Credits", quantity);
    case AttachmentType::AddXp: return Show(xpIcon, "XP", quantity);
    case AttachmentType::AddApparelPack: return Show(dynamicPackIcon, KeyOfPacks(reward.code), quantity);
    case AttachmentType::AddItem:
    case AttachmentType::AddGear:
      // This ticket arrives as an ordinary item or gear, so only its code tells that it needs the
      // pass icon.
      if (reward.code == "JEX_TICKET") return Show(ccPassIcon, "GoalsAchievements.Prize.CCPasses", quantity);
      Show(dynamicTextureIcon, nullptr, quantity);
      return prizeDescription->SetText(quantity);  // followed by its name, once items have names
    // Other types show no icon and an empty label.
    default: return prizeDescription->SetText("");
  }
}
