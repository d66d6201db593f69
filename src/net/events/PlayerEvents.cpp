/*
 * Fills the events about a player's account, purchases and inbox from XML, and builds breadcrumbs
 * for some of them. Single values are bound by attribute name, while messages and gear are read as
 * lists of child elements. Power-ups are different: their XML is stored as text when the event is
 * read and parsed only when PowerUpItems is called.
 */
#include "net/events/PlayerEvents.h"

#include "engine/data/Format.h"

void EquippedBallSetChangedEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("BallId", ballId);
  f.Attribute("BallCount", ballCount);
  f.Attribute("BallDegradation", ballDegradation);
  f.Attribute("BallRevision", ballRevision);
}

// Both values are read, but the breadcrumb below reports only the credits.
void CreditBalanceChangedEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("Credits", credits);
  f.Attribute("HasEnoughCreditsForChallenge", hasEnoughCreditsForChallenge);
}

void CoinBalanceChangedEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("Coins", coins);
}

// The entries are elements named "e" within NewLevelMessages. Tier messages and gear use the same
// layout under other list names.
void NewLevelMessageEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.List("NewLevelMessages", "e", newLevelMessages);
}

void NewTierMessageEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.List("NewTierMessages", "e", newTierMessages);
}

// Only stores the text. Errors in the XML inside it show up later, in PowerUpItems.
void PowerUpChangedEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("PowerUps", powerUpString);
}

// No breadcrumb override goes with this event, so nothing here adds the age or the region to the
// error reports.
void UserInfoChangeEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("Age", age);
  f.Attribute("AgeStatus", AsNumber{ageStatus});
  f.Attribute("Region", region);
  f.Attribute("Subregion", subRegion);
}

void GearPurchaseEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.List("GearPacks", "e", gearPacks);
}

void GearItemPurchaseEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.List("GearItems", "e", gearItems);
}

// Does not call BaseEvent::Fields, because this is one entry of the list and not an event.
void GearItemPurchaseEvent::GearItemPurchaseData::Fields(XmlFields& f) {
  f.Attribute("GearCode", gearCode);
  f.Attribute("Level", level);
  f.Attribute("Count", count);
}

void NewItemInboxItemEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("count", itemInboxItemCount);
  // The entity is created only if the message has such an element; otherwise the optional is left
  // as it was, which is empty in a new event. emplace builds a fresh entity before its fields are
  // read.
  if (XmlFields entity = f.Find("gameEntity")) serverGameEntity.emplace().Fields(entity);
}

void ItemInboxItemDeletedEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("count", itemInboxItemCount);
  f.Attribute("gameEntityId", gameEntityId);
}

void TieredSpenderProgressEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("PreviousSpent", previousSpent);
  f.Attribute("TotalSpent", totalSpent);
  f.Attribute("RedeemedTier", redeemedTier);
  f.Attribute("RedeemableTier", redeemableTier);
}

void AchievementUpdateEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("AchievementId", achievementId);
  f.Attribute("LevelProgress", levelProgress);
  f.Attribute("LevelRedeemed", levelRedeemed);
}

// The new value is taken as text whatever kind of flag it belongs to, so interpreting it is left
// to the handler.
void SharedFlagUpdateEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("FlagId", flagId);
  f.Attribute("FlagName", flagName);
  f.Attribute("NewValue", newValue);
}

std::string EquippedBallSetChangedEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" ballid={0}, ballCount={1}, ballDegradation={2}, ballRevision={3}",
                                            {ballId, ballCount, ballDegradation, ballRevision});
}
std::string CreditBalanceChangedEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" credits={0}", {credits});
}
std::string CoinBalanceChangedEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" coins={0}", {coins});
}
std::string PowerUpChangedEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" powerUp={0}", {powerUpString});
}
std::string ItemInboxItemDeletedEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" count={0}, gameEntityId={1}", {itemInboxItemCount, gameEntityId});
}
std::string TieredSpenderProgressEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" prevSpent={0}, totSpent={1}, redeemedTier={2}, redeemableTier={3}",
                                            {previousSpent, totalSpent, redeemedTier, redeemableTier});
}

// Parses the stored text anew on each call and returns a separate list, so callers that need the
// items repeatedly should keep the result.
std::vector<PowerUpItemData> PowerUpChangedEvent::PowerUpItems() const {
  std::vector<PowerUpItemData> items;
  // Without power-ups there is nothing to parse, and the caller gets an empty list.
  if (powerUpString.empty()) return items;
  // An XML document must have exactly one root element, but the text may hold several side by
  // side. The added PowerUpDefs element encloses them.
  const XmlDocument document("<PowerUpDefs>" + powerUpString + "</PowerUpDefs>");
  // The null list name means that the items sit directly under the root, without an element around
  // them as in the lists above. The document is a named variable so that it outlives the reading.
  XmlFields(document).List(nullptr, "powerUpDef", items);
  return items;
}
