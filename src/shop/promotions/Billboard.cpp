/*
 * Maps each member of a billboard to its XML element, with one "string" element for each brand
 * code; a new member needs a line here to be carried over.
 */
#include "shop/promotions/Billboard.h"

void Billboard::Fields(XmlFields& f) {
  f.Element("ID", id);
  f.Element("Name", name);
  f.Element("Title", title);
  f.Element("Text", text);
  f.Element("ImageURL", imageUrl);
  f.Element("LinkURL", linkUrl);
  f.Element("LinkText", linkText);
  f.Element("LinkType", linkType);
  f.Element("Category", category);
  f.List("BrandCodes", "string", brandCodes);
  f.Element("Item", item);
  f.Element("SecondsRemaining", secondsRemaining);
  f.Element("ReferenceDate", referenceDate);
}
