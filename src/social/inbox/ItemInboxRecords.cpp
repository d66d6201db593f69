#include "social/inbox/ItemInboxRecords.h"

#include "net/records/WireForms.h"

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
  f.Attribute("IsDeletable", TrueFor(isDeletable, {"True", "true"}));
  f.Attribute("ExpirationDate", expirationDate);
}
