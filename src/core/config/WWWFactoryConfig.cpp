#include "core/config/WWWFactoryConfig.h"

#include "engine/data/XmlFields.h"

void WWWFactoryConfig::Authorization::Fields(XmlFields& f) {
  f.Attribute("host", host);
  f.Attribute("port", port);
  f.Attribute("protocol", protocol);
  f.Attribute("realm", realm);
  f.Attribute("user", user);
  f.Attribute("password", password);
}
void WWWFactoryConfig::Rewrite::Fields(XmlFields& f) {
  f.Attribute("oldPrefix", oldPrefix);
  f.Attribute("newPrefix", newPrefix);
  f.Attribute("ignoreCase", ignoreCase);
}
void WWWFactoryConfig::Fields(XmlFields& f) {
  f.List("authorizations", "authorization", authorizations);
  f.List("rewrites", "rewrite", rewrites);
}
