/*
 * Binds the XML elements of brands and their models to the fields of the two types. The element
 * names are the store's format, so a field can be renamed freely but its text cannot.
 */
#include "shop/catalogue/Brand.h"

void Brand::Fields(XmlFields& f) {
  f.Element("ID", id);
  f.Element("BrandCode", brandCode);
  f.Element("Name", name);
  f.Element("PathName", pathName);
  f.Element("Description", description);
  f.Element("Logo", logo);
  f.Element("LogoSmall", logoSmall);
  f.Element("LogoHeader", logoHeader);
  f.Element("LogoIcon", logoIcon);
  f.Element("IsEnabled", isEnabled);
  f.Element("IsHidden", isHidden);
  f.Element("SortOrder", sortOrder);
}

// A model names its brand by id and may also carry the whole brand as a nested element.
void BrandModel::Fields(XmlFields& f) {
  f.Element("ID", id);
  f.Element("BrandModelCode", brandModelCode);
  f.Element("BrandID", brandId);
  f.Element("Brand", brand);
  f.Element("Name", name);
  f.Element("Description", description);
  f.Element("Logo", logo);
  f.Element("LogoSmall", logoSmall);
  f.Element("LogoBrand", logoBrand);
  f.Element("IsEnabled", isEnabled);
  f.Element("SortOrder", sortOrder);
}
