/*
 * Ties a promotion, its items and their game objects to XML names, each level handing its children
 * to a list of "e" elements.
 */
#include "net/records/Promotion.h"

void Promotion::Fields(XmlFields& f) {
  f.Attribute("name", name);
  f.Attribute("items", items);
  f.List("detailedItems", "e", detailedItems);
}

void Promotion::PromotionItem::Fields(XmlFields& f) { f.List("gameObjects", "e", gameObjects); }

void Promotion::PromotionItem::GameObject::Fields(XmlFields& f) { f.Attribute("id", id); }
