/*
 * Maps the inbox's plain records to their XML names, and turns a reward into an attachment so that
 * both can be displayed alike. Derived records run the Fields of their base first, because the
 * shared attributes are on the same element.
 */
#include "social/inbox/ItemInboxRecords.h"

#include "net/records/WireForms.h"

// The switch has no default, so that a compiler can warn about a reward type that isn't handled.
// The return after it covers values outside the enumeration.
static AttachmentType AttachmentFor(Reward::Type type) {
  switch (type) {
    case Reward::Type::AddCredits: return AttachmentType::AddCredits;
    case Reward::Type::AddCoins: return AttachmentType::AddCoins;
    case Reward::Type::AddSpins: return AttachmentType::AddSpins;
    case Reward::Type::AddScratchers: return AttachmentType::AddScratchers;
    case Reward::Type::AddApparelPack: return AttachmentType::AddApparelPack;
    case Reward::Type::AddMysteryBox: return AttachmentType::AddMysteryBox;
    // Gear and gear of a certain level are displayed the same way, so the distinction is lost
    // here.
    case Reward::Type::AddGear:
    case Reward::Type::AddGearLevel: return AttachmentType::AddGear;
    case Reward::Type::Invalid:  // a kind that is newer than this client
    // Subscriptions are shown as plain items, like rewards of an invalid type.
    case Reward::Type::AddSubscription:
    case Reward::Type::AddItem: return AttachmentType::AddItem;
  }
  return AttachmentType::AddItem;
}
// Copies just what a display needs: a reward of 50 coins becomes an AddCoins attachment with
// quantity 50.
ItemInboxAttachment ItemInboxAttachment::Of(const Reward& reward) {
  return {.type = AttachmentFor(reward.type), .code = reward.code, .quantity = reward.quantity};
}

void ItemInboxAttachment::Fields(XmlFields& f) {
  f.Attribute("Type", type);
  f.Attribute("Code", code);
  f.Attribute("Quantity", quantity);
}

void ItemInboxMessageAttachment::Fields(XmlFields& f) {
  ItemInboxAttachment::Fields(f);
  f.List("GearPacks", "e", gearPacks);
}

void ItemInboxMiniProfile::Fields(XmlFields& f) {
  f.Attribute("userName", userName);
  f.Attribute("userId", userId);
  f.Attribute("imageUrl", imageUrl);
  f.Attribute("averageScore", averageScore);
  f.Attribute("tierCode", tierCode);
  f.Attribute("country", country);
  f.Attribute("experienceLevel", experienceLevel);
}

void ItemInboxShootoutPrize::Fields(XmlFields& f) {
  f.Attribute("Rank", rank);
  f.Attribute("Credits", credits);
  f.Attribute("Coins", coins);
  f.Element("ball", ball);
  f.List("packs", "e", packs);
  f.List("prizes", "e", prizes);
}

// The wire names differ from the fields: "itemId" goes to the code and "itemCount" to the
// quantity.
void ItemInboxShootoutPrize::Ball::Fields(XmlFields& f) {
  f.Attribute("itemId", code);
  f.Attribute("itemCount", quantity);
}

void ItemInboxContent::Fields(XmlFields& f) {
  f.Attribute("Subject", subject);
  f.Attribute("Content", content);
  f.Attribute("LinkText", linkText);
  f.Attribute("LinkPath", linkPath);
  f.Attribute("Type", itemInboxType);
  // Both spellings of the word count as true.
  f.Attribute("IsDeletable", TrueFor(isDeletable, {"True", "true"}));
  f.Attribute("ExpirationDate", expirationDate);
}
