#include "data/update/VersionConfig.h"

#include "engine/data/Text.h"
#include "engine/data/XmlFields.h"

void VersionConfig::AppStoreUpdateUrl::Fields(XmlFields& f) {
  f.Attribute("name", name);
  f.Attribute("url", url);
}
void VersionConfig::Fields(XmlFields& f) {
  f.Attribute("updateType", updateType);
  f.Attribute("appStoreUpdateUrl", appStoreUpdateUrl);
  f.Attribute("epoch", epoch);
  f.List("appStoreUpdateUrlList", "appStoreUpdateUrl", appStoreUpdateUrlList);
}
std::string VersionConfig::GetAppStoreUpdateUrl(std::string_view store) const {
  for (const AppStoreUpdateUrl& entry : appStoreUpdateUrlList) {
    if (EqualsIgnoringCase(entry.name, store)) return entry.url;
  }
  return appStoreUpdateUrl;
}
