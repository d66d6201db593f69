/*
 * Binds a menu node to XML, with its children nested recursively.
 */
#include "shop/catalogue/MenuItem.h"

void MenuItem::Fields(XmlFields& f) {
  f.Element("Name", name);
  f.Element("Path", path);
  f.Element("Depth", depth);
  f.List("Children", "MenuItem", children);
}
