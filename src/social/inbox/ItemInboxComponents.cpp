/*
 * Ties the fields of the inbox components to the names of their XML attributes, elements and
 * lists, and lets three of the components choose their own view. Fields works on the component's
 * own element. Render hands the component or its entity to the matching method of the view and
 * returns true, which tells the caller not to use the default view.
 */
#include "social/inbox/ItemInboxComponents.h"

void ItemInboxMessageComponentData::Fields(XmlFields& f) {
  // The call is qualified because it means the base's version: the content's attributes sit on the
  // same element as the component's own.
  ItemInboxContent::Fields(f);
  f.Attribute("Name", componentName);
  f.List("Attachments", "e", attachments);
}
bool ItemInboxMessageComponentData::Render(IItemInboxView& view, const ItemInboxServerGameEntity& entity) const {
  view.RenderAdminMessage(entity);
  return true;
}

void ItemInboxCountryClubMessageData::Fields(XmlFields& f) {
  f.Attribute("CCMessageType", ccMessageType);
  f.Attribute("ClubName", clubName);
  f.Attribute("ClubId", clubId);
}
bool ItemInboxCountryClubMessageData::Render(IItemInboxView& view, const ItemInboxServerGameEntity& entity) const {
  view.RenderCountryClubMessage(entity, *this);
  return true;
}

void ItemInboxGiftReceivedComponentData::Fields(XmlFields& f) {
  f.Element("from", from);
  f.Attribute("gameObjectId", gameObjectId);
  f.Attribute("personalMessage", personalMessage);
  f.Attribute("count", count);
}

void ItemInboxPromotionEarnedComponentData::Fields(XmlFields& f) {
  f.Attribute("exists", exists);
  f.Element("promotion", promotion);
}

void ItemInboxShootoutPrizeComponentData::Fields(XmlFields& f) {
  f.Attribute("rank", rank);
  f.Attribute("item_id", itemId);
  f.Attribute("item_count", itemCount);
  f.Attribute("coins", coins);
  f.Attribute("credits", credits);
  f.List("packs", "e", packs);
  f.List("items", "e", rewards);
}
void ItemInboxShootoutPrizeComponentData::Pack::Fields(XmlFields& f) {
  f.Attribute("count", count);
  f.Attribute("color", color);
}
bool ItemInboxShootoutPrizeComponentData::Render(IItemInboxView& view, const ItemInboxServerGameEntity&) const {
  // The prize itself holds the data to show, so the entity isn't passed on.
  view.RenderItemContainer(*this);
  return true;
}

void ItemInboxPackComponentData::Fields(XmlFields& f) {
  f.Attribute("count", count);
  f.Attribute("packColor", packColor);
}
void ItemInboxSponsorPackComponentData::Fields(XmlFields& f) {
  // Without this call the count and colour of the pack would keep their defaults.
  ItemInboxPackComponentData::Fields(f);
  f.Attribute("sponsor", sponsor);
}
